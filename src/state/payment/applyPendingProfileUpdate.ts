import translate from '@/i18n';
import { toast } from '@/services/toast';
import type { StoreAccess } from '../contract';
import { followSession } from '../login/followSession';
import { saveProfile } from '../user/saveProfile';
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

  const { isSaved, savedPart } = await saveProfile(store, userId, update, {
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

/** The customer has given it up: what the service holds stays. */
export function dropPendingProfileUpdate({ getState }: Pick<StoreAccess, 'getState'>): void {
  const userId = getState().userReducer.user?.id;
  if (userId) void removeLocalStorageDataByUserId(userId);
  toast.show({ type: 'info', text: translate('paymentForm.changeDropped') });
}

let latest = Promise.resolve(true);

/** Sends the change that waited for the card. It stays on the phone until all of it is saved. */
export function applyPendingProfileUpdate(store: StoreAccess): void {
  latest = apply(store);
}

/** Whether the change that was sent last has been saved, once that is known. */
export const whenProfileUpdated = (): Promise<boolean> => latest;
