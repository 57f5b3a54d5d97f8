import translate from '@/i18n';
import { toast } from '@/services/toast';
import type { StoreAccess } from '../contract';
import { followSession } from '../login/followSession';
import { saveProfileWithDate } from '../upsell/saveProfileWithDate';

export const PAYMENT_ORIGIN = 'paymentMiddleware';

async function apply(store: StoreAccess): Promise<boolean> {
  const { userReducer, paymentReducer } = store.getState();
  const userId = userReducer.user?.id;
  const update = paymentReducer.pendingProfileUpdate;
  if (!userId || !update) return true;
  const hasSignedOut = followSession(store);
  const { isSaved, savedPart } = await saveProfileWithDate(store, userId, update, {
    addressId: userReducer.address?.id,
    eventOrigin: PAYMENT_ORIGIN,
  });
  if (!isSaved && !hasSignedOut()) {
    const text = translate(savedPart ? `failure.${savedPart}` : 'paymentForm.changeNotSaved');
    toast.show({ type: 'error', position: 'top', text });
  }
  return isSaved;
}

let latest = Promise.resolve(true);

/** Sends the change that was waiting for the card. It goes on waiting until all of it is saved. */
export function applyPendingProfileUpdate(store: StoreAccess): void {
  latest = apply(store);
}

/** Waits for the last change, and tells whether it was saved. */
export const whenProfileUpdated = (): Promise<boolean> => latest;
