import translate from '@/i18n';
import { toast } from '@/services/toast';
import type { AppMiddleware } from '../contract';
import { fetchUserCard } from './actions';
import { applyPendingProfileUpdate, PAYMENT_ORIGIN } from './applyPendingProfileUpdate';
import { removeLocalStorageDataByUserId } from './pendingProfileUpdate';
import { selectIsCardUnread } from './selectors';

export const paymentMiddleware: AppMiddleware = (store) => (next) => (action) => {
  // Afterwards nobody knows any more who has left.
  const leaving = action.type === 'login/CLEAR' && store.getState().userReducer.user?.id;
  next(action);

  if (leaving) void removeLocalStorageDataByUserId(leaving);
  // Asked for at every return to the app: without a card on file no discount is held out.
  if (action.type === 'user/SET_DELIVERY_DATES' && selectIsCardUnread(store.getState())) {
    const { id } = action.user;
    if (id) store.dispatch(fetchUserCard(id));
  }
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
