import type { AppMiddleware } from '../contract';
import { setDeliveryFromUserKeepSelectedDate } from './actions';
import { findWeek } from './weeks/findWeek';

/**
 * Each time the customer's record is loaded, the first week is selected. If the customer has chosen another
 * week before that, this selects it again. Otherwise a press on "Skip" could skip the wrong box.
 */
export const keepChosenWeek: AppMiddleware = ({ dispatch, getState }) => {
  let chosen: string | undefined;
  return (next) => (action) => {
    next(action);
    if (action.type === 'login/CLEAR') chosen = undefined;
    if (action.type === 'delivery/SET_DELIVERY_DATE') chosen = action.deliveryDate;
    if (action.type !== 'delivery/SET_FROM_USER' || !chosen) return;
    const { deliveryDate, userDeliveryDates } = getState().deliveryReducer;
    if (deliveryDate !== chosen && findWeek(userDeliveryDates, chosen)) {
      dispatch(setDeliveryFromUserKeepSelectedDate(action.user, chosen));
    }
  };
};
