import { getClosingTime } from '@/formatting/cutoffs';
import { getWeekNumberFromDate } from '@/formatting/weeks';
import { TIME_LIMIT } from '@/utilities/withTimeout';
import { reactAfter, type AppMiddleware } from '../contract';
import { selectIsDiscounted } from '../coupon/selectors';
import { setCutoffPassed } from './actions';
import { selectUserDeliveryDates } from './selectors';
import { isFlexSubscriber } from './subscriber';
import { getAllDeliveryDatesFromUser } from './weeks/fromUser';
import { selectWeekState, willBeSent } from './weekState';

interface OpenWeek {
  deliveryDate: string;
  closesAt: number;
}

/** `setTimeout` fires at once when the delay is longer than 24 days. */
const LONGEST_WAIT = 24 * 3_600_000;

/**
 * Closes each week at its cut-off by the phone's clock, because the next read of the weeks may be minutes away.
 * That clock may be fast: a week that the service still lists after its cut-off stays open.
 */
export const passCutoffs: AppMiddleware = (store) => {
  const { dispatch, getState } = store;
  let toldAt = 0;
  let timer: ReturnType<typeof setTimeout> | undefined;

  function openWeeks(): OpenWeek[] {
    const state = getState();
    // Somebody without a subscription has a week to look at its menu, but no box.
    if (!isFlexSubscriber(state.userReducer.user)) return [];
    return selectUserDeliveryDates(state)
      .filter((week) => !week.isPastCutoff)
      .map(({ deliveryDate, last_call_date: lastDay }) => ({
        deliveryDate,
        closesAt: getClosingTime(deliveryDate, lastDay),
      }))
      .filter(({ closesAt }) => closesAt > toldAt);
  }

  function close(isOver = ({ closesAt }: OpenWeek) => closesAt <= Date.now()): void {
    const state = getState();
    const dates = openWeeks()
      .filter(isOver)
      .map(({ deliveryDate }) => deliveryDate);
    const isSent = (date: string) => willBeSent(selectWeekState(state, date));
    const isDiscounted = (date: string) => selectIsDiscounted(state, date);
    if (dates.length > 0) {
      dispatch(setCutoffPassed(dates, dates.filter(isSent), dates.filter(isDiscounted)));
    }
    waitForNext();
  }

  function waitForNext(): void {
    clearTimeout(timer);
    const next = Math.min(...openWeeks().map(({ closesAt }) => closesAt));
    if (next < Infinity) timer = setTimeout(close, Math.min(next - Date.now(), LONGEST_WAIT));
  }

  const beTold = () => {
    // The answer may be that old, and a cut-off may have passed since it was sent.
    toldAt = Date.now() - TIME_LIMIT;
    waitForNext();
  };

  return reactAfter({
    'persist/REHYDRATE': () => close(),
    'delivery/SET_FROM_USER': beTold,
    'delivery/SET_FROM_USER_KEEP_SELECTED_DATE': beTold,
    // This request is sent when the app comes back. Timers don't run while the phone sleeps.
    'user/DELIVER_DATES_FETCHING': () => close(),
    // The phone's clock may be slow: a week before the first listed one has closed. Week numbers are compared,
    // because a new delivery day changes the dates.
    'user/SET_DELIVERY_DATES': ({ user }) => {
      if (!isFlexSubscriber(user)) return;
      const { earliestDeliveryDate } = getAllDeliveryDatesFromUser(user);
      const first = getWeekNumberFromDate(earliestDeliveryDate.deliveryDate);
      close(({ deliveryDate }) => getWeekNumberFromDate(deliveryDate) < first);
    },
    'login/CLEAR': waitForNext,
  })(store);
};
