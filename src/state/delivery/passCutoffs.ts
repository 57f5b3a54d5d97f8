import { cutoffOf, getClosingTime } from '@/formatting/cutoffs';
import { getWeekNumberFromDate } from '@/formatting/weeks';
import { TIME_LIMIT } from '@/utilities/withTimeout';
import { reactAfter, type AppMiddleware } from '../contract';
import { setCutoffPassed } from './actions';
import { selectUserDeliveryDates } from './selectors';
import { isFlexSubscriber } from './subscriber';
import { getAllDeliveryDatesFromUser } from './weeks/fromUser';
import { selectWeekState, willBeSent } from './weekState';

interface OpenWeek {
  deliveryDate: string;
  closesAt: number;
}

/** A timer of more than 24 days would go off at once. */
const LONGEST_WAIT = 24 * 3_600_000;

/**
 * Closes each week at its cut-off, by the phone's clock: the service is asked again only minutes later.
 * That clock may be wrong, so a week that the service has called open since then stays open.
 */
export const passCutoffs: AppMiddleware = (store) => {
  const { dispatch, getState } = store;
  let toldAt = 0;
  let timer: ReturnType<typeof setTimeout> | undefined;

  function openWeeks(): OpenWeek[] {
    const state = getState();
    // Without a subscription there is a week for the sake of the menu, and no box.
    if (!isFlexSubscriber(state.userReducer.user)) return [];
    return selectUserDeliveryDates(state)
      .filter((week) => !week.isPastCutoff)
      .map(({ deliveryDate, last_call_date: lastDay }) => ({
        deliveryDate,
        closesAt: getClosingTime(cutoffOf(deliveryDate, lastDay)),
      }))
      .filter(({ closesAt }) => closesAt > toldAt);
  }

  function close(isOver = ({ closesAt }: OpenWeek) => closesAt <= Date.now()): void {
    const state = getState();
    const dates = openWeeks()
      .filter(isOver)
      .map(({ deliveryDate }) => deliveryDate);
    const isSent = (date: string) => willBeSent(selectWeekState(state, date));
    if (dates.length > 0) dispatch(setCutoffPassed(dates, dates.filter(isSent)));
    waitForNext();
  }

  function waitForNext(): void {
    clearTimeout(timer);
    const next = Math.min(...openWeeks().map(({ closesAt }) => closesAt));
    if (next < Infinity) timer = setTimeout(close, Math.min(next - Date.now(), LONGEST_WAIT));
  }

  const beTold = () => {
    // The answer may have been on its way for so long, and a cut-off have passed meanwhile.
    toldAt = Date.now() - TIME_LIMIT;
    waitForNext();
  };

  return reactAfter({
    'persist/REHYDRATE': () => close(),
    'delivery/SET_FROM_USER': beTold,
    'delivery/SET_FROM_USER_KEEP_SELECTED_DATE': beTold,
    // The app asks for the dates when it comes back. While it was away, a sleeping phone ran no timer.
    'user/DELIVER_DATES_FETCHING': () => close(),
    // The phone's clock may be slow. A box that comes on another day from now on stays within its week.
    'user/SET_DELIVERY_DATES': ({ user }) => {
      if (!isFlexSubscriber(user)) return;
      // The service may list them in any order.
      const first = Math.min(
        ...getAllDeliveryDatesFromUser(user).userDeliveryDates.map(({ deliveryDate }) =>
          getWeekNumberFromDate(deliveryDate),
        ),
      );
      close(({ deliveryDate }) => getWeekNumberFromDate(deliveryDate) < first);
    },
    'login/CLEAR': waitForNext,
  })(store);
};
