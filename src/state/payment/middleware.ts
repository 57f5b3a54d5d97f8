import translate from '@/i18n';
import { toast } from '@/services/toast';
import type { AppMiddleware } from '../contract';
import { applyPendingProfileUpdate, PAYMENT_ORIGIN } from './applyPendingProfileUpdate';
import { removeLocalStorageDataByUserId } from './pendingProfileUpdate';

export const paymentMiddleware: AppMiddleware = (store) => (next) => (action) => {
  // The reducers forget the user, so read it first.
  const leaving = action.type === 'login/CLEAR' && store.getState().userReducer.user?.id;
  next(action);

  if (leaving) void removeLocalStorageDataByUserId(leaving);
  if (action.type === 'paymentInfo/SET' && action.isAddressValidation) {
    applyPendingProfileUpdate(store);
  }
  if (action.type === 'user/USER_ADDRESS_SAVE' && action.eventOrigin === PAYMENT_ORIGIN) {
    toast.show({
      type: 'success',
      position: 'top',
      text: translate('deliveryAddress.alert.title'),
    });
  }
};
