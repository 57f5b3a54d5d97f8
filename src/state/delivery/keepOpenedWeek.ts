import { writeDate } from '@/formatting/dates';
import { closeWeekPages, isWeekPageOpen } from '@/navigation/weekPages';
import type { AppMiddleware } from '../contract';
import { keepClosedWeek, leaveClosedWeek } from './actions';
import { selectDeliveryDate, selectUserDeliveryDates, selectWeek } from './selectors';

/**
 * After its cut-off, the service no longer lists a week, and the app selects the next one. On a page that was
 * opened for the closed week this would be wrong: the customer's last changes would seem lost, and new ones
 * would go into next week's box. So the closed week stays selected until they leave such pages.
 */
export const keepOpenedWeek: AppMiddleware = ({ dispatch, getState }) => {
  const selectedWeek = () => selectWeek(getState(), selectDeliveryDate(getState()));
  const isAnyKept = () => selectUserDeliveryDates(getState()).some(({ isUnlisted }) => isUnlisted);
  return (next) => (action) => {
    const before = action.type === 'delivery/SET_FROM_USER' ? selectedWeek() : undefined;
    next(action);
    if (before?.isPastCutoff && !selectWeek(getState(), before.deliveryDate)) {
      const isToCome = before.deliveryDate >= writeDate(new Date(), 'yyyy-MM-dd');
      if (isToCome && isWeekPageOpen()) dispatch(keepClosedWeek(before));
      else closeWeekPages();
    }
    if (action.type === 'navigation/SET_SCREEN' && isAnyKept() && !isWeekPageOpen()) {
      dispatch(leaveClosedWeek());
      closeWeekPages();
    }
  };
};
