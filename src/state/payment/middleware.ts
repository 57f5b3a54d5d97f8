import translate from '@/i18n';
import { toast } from '@/services/toast';
import type { AppMiddleware, StoreAccess } from '../contract';
import { setPendingProfileUpdate } from './actions';
import { applyPendingProfileUpdate, PAYMENT_ORIGIN } from './applyPendingProfileUpdate';
import {
  getLocalStorageDataByUserId,
  removeLocalStorageDataByUserId,
  setLocalStorageDataByUserId,
} from './pendingProfileUpdate';

const customerIn = ({ getState }: StoreAccess) => getState().userReducer.user?.id;

const showSaved = () =>
  toast.show({ type: 'success', position: 'top', text: translate('deliveryAddress.alert.title') });

async function takeStoredUpdate(store: StoreAccess, userId: number): Promise<void> {
  const update = await getLocalStorageDataByUserId(userId);
  if (update && customerIn(store) === userId) store.dispatch(setPendingProfileUpdate(update));
}

export const paymentMiddleware: AppMiddleware = (store) => (next) => (action) => {
  const before = customerIn(store);
  next(action);
  const userId = customerIn(store);
  if (!userId) return;
  // At a start, and after a log-in.
  if (userId !== before) void takeStoredUpdate(store, userId);

  switch (action.type) {
    case 'paymentInfo/SET_PENDING_PROFILE_UPDATE':
      if (action.update) void setLocalStorageDataByUserId(userId, action.update);
      else void removeLocalStorageDataByUserId(userId);
      break;
    case 'login/CLEAR':
      void removeLocalStorageDataByUserId(userId);
      break;
    case 'paymentInfo/SET':
      if (action.isAddressValidation) applyPendingProfileUpdate(store);
      break;
    case 'user/USER_ADDRESS_SAVE':
      if (action.eventOrigin === PAYMENT_ORIGIN) showSaved();
  }
};
