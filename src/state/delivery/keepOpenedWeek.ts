import { writeDate } from '@/formatting/dates';
import { closeWeekPages, isWeekPageOpen } from '@/navigation/weekPages';
import type { AppMiddleware } from '../contract';
import { keepClosedWeek, leaveClosedWeek } from './actions';
import { selectDeliveryDate, selectUserDeliveryDates, selectWeek } from './selectors';

/**
 * Once a week has closed the service lists it no more, and the next one is selected. A customer who is on a
 * page that was opened for that week stays with it: what they have just added would seem to be lost, and what
 * they add now come a week later. They go on when they are back on a page that is for no week, and names the
 * next one.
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
