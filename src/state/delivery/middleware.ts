import translate from '@/i18n';
import { toast } from '@/services/toast';
import { getErrorFromResponse, isApiResponse } from '../apiErrors';
import { ask } from '../ask';
import { selectIsBoxClosed } from '../box/knowledge';
import { deleteCart, fetchCart, syncCartForItem } from '../cart/actions';
import { complain, complaintOf } from '../complaints';
import { invalidateAllCarts } from '../cart/invalidateAllCarts';
import { selectIsCartSkippable } from '../cart/selectors';
import { fetchCategories } from '../categories/actions';
import {
  reactAfter,
  type ActionOf,
  type AppMiddleware,
  type Failure,
  type StoreAccess,
} from '../contract';
import { ERROR_CODES } from '../errorCodes';
import { fetchUserCarts, setUserPlanForCatalog } from '../user/actions';
import { countTowardsReview } from '../user/appReview';
import { fetchLatest } from '../user/fetchLatest';
import type { ApiUser } from '../user/types';
import {
  fetchFutureSkippedDeliveries,
  fetchUpcomingDeliveries,
  setDeliveryFromUser,
  setDeliveryFromUserKeepSelectedDate,
  type WeekRequest,
} from './actions';
import { keepBoxAddresses } from './boxAddresses';
import {
  catchUpOnCarts,
  catchUpOnDay,
  catchUpOnFutureWeeks,
  catchUpOnOrders,
  forgetPastWeeks,
} from './catchUp';
import { getFacilityLabel } from './getFacilityLabel';
import { keepChosenWeek } from './keepChosenWeek';
import { keepOpenedWeek } from './keepOpenedWeek';
import { passCutoffs } from './passCutoffs';
import { requestSearchKeys } from './requestSearchKeys';
import { selectWeek } from './selectors';
import { getUserPlanInfo, isFlexSubscriber } from './subscriber';
import { findWeek } from './weeks/findWeek';
import { getAllDeliveryDatesFromUser } from './weeks/fromUser';

function readSelectedWeek({ dispatch, getState }: StoreAccess, isPassThrough: boolean): void {
  const { user } = getState().userReducer;
  const { deliveryDate, cartId, userDeliveryDates } = getState().deliveryReducer;
  const plan = getUserPlanInfo(user);
  if (deliveryDate && !findWeek(userDeliveryDates, deliveryDate)?.isUnlisted) {
    const facility = getFacilityLabel(deliveryDate, userDeliveryDates) ?? user?.facility_label;
    if (cartId) dispatch(fetchCart({ cartId, deliveryDate, facility }, { isPassThrough }));
    dispatch(fetchCategories({ deliveryDate, plan }));
  }
  if (isFlexSubscriber(user)) dispatch(setUserPlanForCatalog(plan));
}

function boxRequestOf({ getState }: StoreAccess, deliveryDate: string) {
  const { id: cartId, facility } = selectWeek(getState(), deliveryDate) ?? {};
  if (!cartId) return undefined;
  const request = { cartId, deliveryDate, facility: facility?.facility_label };
  return fetchCart(request, { isPassThrough: true });
}

function readChangedWeek({ params }: { params: WeekRequest }, store: StoreAccess): void {
  const { dispatch, getState } = store;
  const { user_id: userId, delivery_date: deliveryDate } = params;
  void ask(store, fetchUserCarts({ userId, deliveryDate })).then(({ ok }) => {
    // Without the weeks nobody asks for the box, and nobody would be told that it can't be read.
    const request = ok ? undefined : boxRequestOf(store, deliveryDate);
    if (request) dispatch(request);
  });
  dispatch(fetchFutureSkippedDeliveries({ userId, isQuiet: true }));
  countTowardsReview(store, 'skipUnskipCounter');
  dispatch(fetchUpcomingDeliveries({ userId }));
  dispatch(fetchCategories({ deliveryDate, plan: getUserPlanInfo(getState().userReducer.user) }));
  // The changed week's own cart may be a new one: it is read once the service has told its id.
  invalidateAllCarts(store, deliveryDate);
}

/**
 * Another plan fills the boxes with other dishes, so the held carts are out of date. The cart of a box that
 * has left stays: nothing else tells its proteins.
 */
function forgetBoxes(_: unknown, { dispatch, getState }: StoreAccess): void {
  const state = getState();
  for (const date of Object.keys(state.cartReducer)) {
    if (!selectIsBoxClosed(state, date)) dispatch(deleteCart(date));
  }
}

function readFutureWeeks(_: unknown, { dispatch, getState }: StoreAccess): void {
  const { user, isAnonymous } = getState().userReducer;
  if (!user?.id || isAnonymous) return;
  dispatch(fetchFutureSkippedDeliveries({ userId: user.id, isQuiet: true }));
}

/** Time has passed: carts may have been changed elsewhere, and the first week may be over. */
function refreshWeeks({ user }: { user: ApiUser }, store: StoreAccess): void {
  const { dispatch, getState } = store;
  const { userReducer, deliveryReducer } = getState();
  const { userDeliveryDates } = getAllDeliveryDatesFromUser(user);
  for (const { id: cartId, delivery_date: deliveryDate, facility } of userReducer.user?.carts ??
    []) {
    if (!cartId || !findWeek(userDeliveryDates, deliveryDate)) continue;
    const request = { cartId, deliveryDate, facility: facility?.facility_label };
    // Quietly: the customer has not asked for it, and may be reading the bill.
    dispatch(syncCartForItem(request, { isPassThrough: true }));
  }
  catchUpOnOrders(user, store);
  const selected = findWeek(userDeliveryDates, deliveryReducer.deliveryDate);
  dispatch(
    selected
      ? setDeliveryFromUserKeepSelectedDate(user, selected.deliveryDate)
      : setDeliveryFromUser(user),
  );
  forgetPastWeeks(store);
}

/**
 * Without this toast the customer would believe that the week is skipped, and be charged for it. It stands at
 * the top because at the bottom it would cover the button for the next try.
 */
const tellOfFailure = (): void => toast.show({ type: 'error', position: 'top' });

/**
 * The service refuses a change when the cut-off has passed or another phone has skipped the week. Trying again
 * can't help then, so the app reads the weeks anew.
 */
function readClosedWeek({ error }: { error: Failure }, { dispatch, getState }: StoreAccess): void {
  if (getErrorFromResponse(error) === ERROR_CODES.DELIVERY_DATE_UNAVAILABLE) {
    dispatch(fetchLatest(getState()));
  }
}

function refuseWeek(
  failed: { error: Failure },
  store: StoreAccess,
  otherwise = translate('toast.error'),
): void {
  complain(complaintOf(failed.error, otherwise));
  readClosedWeek(failed, store);
}

/** A skip is refused for many reasons. That the week can't be skipped, only its cart says. */
async function refuseSkip(
  failed: ActionOf<'delivery/SKIP_WEEK_ERROR'>,
  store: StoreAccess,
): Promise<void> {
  const { error, delivery_date: deliveryDate } = failed;
  const isRefused = isApiResponse(error) && error.response.status === 409;
  const request = isRefused ? boxRequestOf(store, deliveryDate) : undefined;
  if (request) await ask(store, request);
  const isForbidden = isRefused && !selectIsCartSkippable(store.getState(), deliveryDate);
  refuseWeek(failed, store, isForbidden ? translate('skipWeek.cantBeSkipped') : undefined);
}

/** For screen readers: "Skip" and "Unskip" take each other's place without saying what has happened. */
function say(state: 'skipped' | 'scheduled', ...more: string[]): void {
  const text = [translate(`manageFutureDeliveriesScreen.delivery.${state}`), ...more].join('. ');
  toast.show({ type: 'spoken', text });
}

const reactions = reactAfter({
  'user/SET': (_, store) => requestSearchKeys(store),
  'user/SET_DELIVERY_DATES': refreshWeeks,
  'delivery/SET_FROM_USER': (_, store) => {
    readSelectedWeek(store, false);
    catchUpOnCarts(store);
    catchUpOnFutureWeeks(store);
  },
  'delivery/SET_FROM_USER_KEEP_SELECTED_DATE': (_, store) => catchUpOnFutureWeeks(store),
  'delivery/SET_UPCOMING_DELIVERIES_SUCCESS': catchUpOnDay,
  'delivery/SET_DELIVERY_DATE': (_, store) => readSelectedWeek(store, true),
  'delivery/CLOSED_WEEK_LEFT': (_, store) => readSelectedWeek(store, true),

  'upsell/FLEX_SUBSCRIPTION_UPDATE_SET': forgetBoxes,

  'delivery/SKIP_WEEK_SUCCESS': (action, store) => {
    say('skipped');
    readChangedWeek(action, store);
  },
  'delivery/UNSKIP_WEEK_SUCCESS': (action, store) => {
    say('scheduled', translate('deliveryScreen.filledAnew'));
    readChangedWeek(action, store);
  },
  'delivery/SKIP_FUTURE_DELIVERY_SUCCESS': (action, store) => {
    say('skipped');
    readFutureWeeks(action, store);
  },
  'delivery/UNSKIP_FUTURE_DELIVERY_SUCCESS': (action, store) => {
    say('scheduled');
    readFutureWeeks(action, store);
  },

  'delivery/SKIP_WEEK_ERROR': (failed, store) => void refuseSkip(failed, store),
  'delivery/UNSKIP_WEEK_ERROR': (failed, store) => refuseWeek(failed, store),
  'cart/SET_CART_ITEM_ERROR': readClosedWeek,
  'delivery/SKIP_FUTURE_DELIVERY_ERROR': tellOfFailure,
  'delivery/UNSKIP_FUTURE_DELIVERY_ERROR': tellOfFailure,
  'delivery/FUTURE_SKIPPED_DELIVERIES_ERROR': ({ hasFailedBefore, isQuiet }) => {
    if (!hasFailedBefore && !isQuiet) tellOfFailure();
  },
});

export const deliveryMiddleware: AppMiddleware = (store) => (next) =>
  reactions(store)(
    passCutoffs(store)(keepOpenedWeek(store)(keepChosenWeek(store)(keepBoxAddresses(store)(next)))),
  );
