import type { AppMiddleware } from '../contract';
import { setDeliveryFromUserKeepSelectedDate } from './actions';
import { findWeek } from './weeks/findWeek';

/**
 * Every load of the customer's record selects the first week. On a slow line they may have chosen another
 * one by then, and their next press, "Skip" perhaps, would be for the wrong box: that week stays.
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
