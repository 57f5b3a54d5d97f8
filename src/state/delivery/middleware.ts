import { toast } from '@/services/toast';
import { fetchCart } from '../cart/actions';
import { fetchCategories } from '../categories/actions';
import { reactAfter, type RootState, type StoreAccess } from '../contract';
import { fetchUserCarts, setSkipUnskipCounter, setUserPlanForCatalog } from '../user/actions';
import { MAX_SKIP_UNSKIP_FOR_APP_REVIEW, sendAppReview } from '../user/appReview';
import type { ApiUser } from '../user/types';
import {
  fetchFutureSkippedDeliveries,
  fetchUpcomingDeliveries,
  setDeliveryFromUser,
  setDeliveryFromUserKeepSelectedDate,
  type WeekRequest,
} from './actions';
import { catchUpOnCarts, catchUpOnOrders } from './catchUp';
import { getFacilityLabel } from './getFacilityLabel';
import { requestSearchKeys } from './requestSearchKeys';
import { getUserPlanInfo, isFlexSubscriber } from './subscriber';
import { findWeek } from './weeks/findWeek';
import { getAllDeliveryDatesFromUser } from './weeks/fromUser';

/** What requests for carts and categories say about the customer. */
const whereAndWhat = ({ userReducer: { user }, deliveryReducer: delivery }: RootState) => ({
  facility:
    getFacilityLabel(delivery.deliveryDate, delivery.userDeliveryDates) ?? user?.facility_label,
  postalCode: user?.default_postal_code,
  plan: getUserPlanInfo(user),
});

function readSelectedWeek({ dispatch, getState }: StoreAccess, isPassThrough: boolean): void {
  const { deliveryDate, cartId } = getState().deliveryReducer;
  const { plan, ...where } = whereAndWhat(getState());
  if (deliveryDate) {
    if (cartId) dispatch(fetchCart({ cartId, deliveryDate, ...where }, { isPassThrough }));
    dispatch(fetchCategories({ deliveryDate, plan, ...where }));
  }
  if (isFlexSubscriber(getState().userReducer.user)) dispatch(setUserPlanForCatalog(plan));
}

function countTowardsReview({ dispatch, getState }: StoreAccess): void {
  const { skipUnskipCounter, isAppReviewed } = getState().userReducer.appReview ?? {};
  const count = (Number(skipUnskipCounter) || 0) + 1;
  dispatch(setSkipUnskipCounter(count));
  if (!isAppReviewed && count === MAX_SKIP_UNSKIP_FOR_APP_REVIEW) void sendAppReview(dispatch);
}

function readChangedWeek({ params }: { params: WeekRequest }, store: StoreAccess): void {
  const { dispatch, getState } = store;
  const { user_id: userId, delivery_date: deliveryDate } = params;
  dispatch(fetchUserCarts({ userId, deliveryDate }));
  dispatch(fetchFutureSkippedDeliveries({ userId }));
  countTowardsReview(store);
  dispatch(fetchUpcomingDeliveries({ userId }));
  dispatch(fetchCategories({ deliveryDate, ...whereAndWhat(getState()) }));
}

function readFutureWeeks(_: unknown, { dispatch, getState }: StoreAccess): void {
  const { user, isAnonymous } = getState().userReducer;
  if (user?.id && !isAnonymous) dispatch(fetchFutureSkippedDeliveries({ userId: user.id }));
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
    dispatch(fetchCart(request, { isPassThrough: true }));
  }
  catchUpOnOrders(user, store);
  const selected = findWeek(userDeliveryDates, deliveryReducer.deliveryDate);
  dispatch(
    selected
      ? setDeliveryFromUserKeepSelectedDate(user, selected.deliveryDate)
      : setDeliveryFromUser(user),
  );
}

/** Who is not told believes that the week is skipped, and is charged for it. */
const tellOfFailure = (): void => toast.show({ type: 'error' });

export const deliveryMiddleware = reactAfter({
  'user/SET': (_, store) => requestSearchKeys(store),
  'user/SET_DELIVERY_DATES': refreshWeeks,
  'delivery/SET_FROM_USER': (_, store) => {
    readSelectedWeek(store, false);
    catchUpOnCarts(store);
  },
  'delivery/SET_DELIVERY_DATE': (_, store) => readSelectedWeek(store, true),

  'delivery/SKIP_WEEK_SUCCESS': readChangedWeek,
  'delivery/UNSKIP_WEEK_SUCCESS': readChangedWeek,
  'delivery/SKIP_FUTURE_DELIVERY_SUCCESS': readFutureWeeks,
  'delivery/UNSKIP_FUTURE_DELIVERY_SUCCESS': readFutureWeeks,

  'delivery/SKIP_WEEK_ERROR': tellOfFailure,
  'delivery/UNSKIP_WEEK_ERROR': tellOfFailure,
  'delivery/SKIP_FUTURE_DELIVERY_ERROR': tellOfFailure,
  'delivery/UNSKIP_FUTURE_DELIVERY_ERROR': tellOfFailure,
  'delivery/FUTURE_SKIPPED_DELIVERIES_ERROR': tellOfFailure,
});
