import translate from '@/i18n';
import { toast } from '@/services/toast';
import type { StoreAccess } from '../contract';
import { followSession } from '../login/followSession';
import { saveProfileWithDate } from '../upsell/saveProfileWithDate';
import {
  getLocalStorageDataByUserId,
  removeLocalStorageDataByUserId,
} from './pendingProfileUpdate';

export const PAYMENT_ORIGIN = 'paymentMiddleware';

async function apply(store: StoreAccess): Promise<boolean> {
  const userId = store.getState().userReducer.user?.id;
  if (!userId) return false;
  const hasSignedOut = followSession(store);
  const update = await getLocalStorageDataByUserId(userId);
  if (!update) return true;
  const { user, address } = store.getState().userReducer;
  if (user?.id !== userId) return false;

  const { isSaved, savedPart } = await saveProfileWithDate(store, userId, update, {
    addressId: address?.id,
    eventOrigin: PAYMENT_ORIGIN,
  });
  if (hasSignedOut()) return false;
  if (isSaved) await removeLocalStorageDataByUserId(userId);
  else {
    const text = translate(savedPart ? `failure.${savedPart}` : 'paymentForm.changeNotSaved');
    toast.show({ type: 'error', position: 'top', text });
  }
  return isSaved;
}

/** The customer has cancelled the change. */
export function dropPendingProfileUpdate({ getState }: Pick<StoreAccess, 'getState'>): void {
  const userId = getState().userReducer.user?.id;
  if (userId) void removeLocalStorageDataByUserId(userId);
  toast.show({ type: 'info', text: translate('paymentForm.changeDropped') });
}

let latest = Promise.resolve(true);

/** Sends the change that was waiting for the card. It stays on the phone until all of it is saved. */
export function applyPendingProfileUpdate(store: StoreAccess): void {
  latest = apply(store);
}

/** Waits for the last change, and tells whether it was saved. */
export const whenProfileUpdated = (): Promise<boolean> => latest;
