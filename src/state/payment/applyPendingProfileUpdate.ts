import translate from '@/i18n';
import { toast } from '@/services/toast';
import { ask } from '../ask';
import type { StoreAccess } from '../contract';
import { addUserAddress, setDeliveryDay, updateUser, updateUserAddress } from '../user/actions';
import {
  getLocalStorageDataByUserId,
  removeLocalStorageDataByUserId,
} from './pendingProfileUpdate';

export const PAYMENT_ORIGIN = 'paymentMiddleware';

async function apply(store: StoreAccess): Promise<boolean> {
  const userId = store.getState().userReducer.user?.id;
  if (!userId) return false;
  const update = await getLocalStorageDataByUserId(userId);
  if (!update) return true;
  const { user, address } = store.getState().userReducer;
  if (user?.id !== userId) return false;

  if (update.deliveryDay) store.dispatch(setDeliveryDay(update.deliveryDay));
  const saveAddress = address?.id
    ? updateUserAddress(address.id, update.addressFormatted)
    : addUserAddress(update.addressFormatted);
  const answers = await Promise.all([
    update.onlyAddressUpdated ? undefined : ask(store, updateUser(userId, update.userFormatted)),
    update.onlyUserUpdated
      ? undefined
      : ask(store, { ...saveAddress, eventOrigin: PAYMENT_ORIGIN }),
  ]);
  if (answers.some((answer) => answer && !answer.ok)) {
    toast.show({ type: 'error', position: 'top', text: translate('paymentForm.changeNotSaved') });
    return false;
  }
  await removeLocalStorageDataByUserId(userId);
  return true;
}

let latest = Promise.resolve(true);

/** Sends the change that waited for the card. It stays on the phone until all of it is saved. */
export function applyPendingProfileUpdate(store: StoreAccess): void {
  latest = apply(store);
}

/** Whether the change that was sent last has been saved, once that is known. */
export const whenProfileUpdated = (): Promise<boolean> => latest;
