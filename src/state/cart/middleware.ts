import translate from '@/i18n';
import { device } from '@/services/device';
import { getErrorFromResponse, mayHaveArrived } from '../apiErrors';
import { reactAfter, type AppAction, type AppMiddleware, type StoreAccess } from '../contract';
import { getCouponError } from '../coupon/texts';
import { fetchUpcomingDeliveries, setDeliveryStatusFromCart } from '../delivery/actions';
import { expiryClear } from '../expiry/actions';
import { LONGEST_LAG } from '../lags';
import { countTowardsReview } from '../user/appReview';
import { dayOf, isCartEntityOf } from './actions';
import { complain } from '../complaints';
import { readNote } from './changes/swapNote';
import { createWeekBox, type WeekBox } from './changes/weekBox';
import { invalidateAllCarts } from './invalidateAllCarts';
import { selectCartIdByDeliveryDate } from './selectors';

/** Carries out the changes of the carts, and tells the rest of the app what follows from them. */
export const cartMiddleware: AppMiddleware = (store) => {
  let boxes = new Map<string, WeekBox>();
  let resumed: typeof boxes | undefined;
  let ordersLater: ReturnType<typeof setTimeout> | undefined;

  function boxOf(deliveryDate: string): WeekBox {
    const date = dayOf(deliveryDate);
    const ofThisCustomer = boxes;
    // The presses of a customer who has signed out are not sent in the name of the next one.
    const dispatch = (action: AppAction) => {
      if (boxes === ofThisCustomer) store.dispatch(action);
    };
    const box = boxes.get(date) ?? createWeekBox({ ...store, dispatch }, date);
    boxes.set(date, box);
    return box;
  }

  function forgetCustomer() {
    const left = boxes;
    boxes = new Map();
    clearTimeout(ordersLater);
    for (const { queue } of left.values()) queue.abandon();
  }

  /** Once for each customer, before they can begin a swap: theirs would have a note too. */
  function resumeSwaps() {
    const ofThisCustomer = boxes;
    const { user } = store.getState().userReducer;
    if (!user?.id || resumed === boxes) return;
    resumed = boxes;
    for (const { id } of user.carts ?? []) {
      if (!id) continue;
      void readNote(id).then((note) => {
        if (note && boxes === ofThisCustomer) boxOf(note.after.deliveryDate).resumeSwap(note);
      });
    }
  }

  function readAgain(deliveryDate: string) {
    const cartId = selectCartIdByDeliveryDate(store.getState(), dayOf(deliveryDate));
    if (cartId) void boxOf(deliveryDate).service.read({ cartId, deliveryDate });
  }

  /** Home doesn't ask for the orders when it is opened, and those that come at once may lack the last presses. */
  function readOrders(userId: number) {
    store.dispatch(fetchUpcomingDeliveries({ userId }));
    clearTimeout(ordersLater);
    const again = () => store.dispatch(fetchUpcomingDeliveries({ userId, isQuiet: true }));
    ordersLater = setTimeout(again, LONGEST_LAG);
  }

  // The app may be swiped away next, on an iPhone without having been more than inactive.
  device.onAppStateChange((appState) => {
    if (appState !== 'active') boxes.forEach(({ queue }) => queue.sendAhead());
  });

  return reactAfter({
    'user/SET': resumeSwaps,
    'cart/CHANGE_QUANTITY': (press) =>
      void boxOf(press.params.deliveryDate).press(press, press.onOutcome),
    'cart/SEND_CHANGES': () => boxes.forEach(({ queue }) => queue.work()),
    'cart/SWAP': (swap) => void boxOf(swap.addParams.deliveryDate).swap(swap, swap.onOutcome),
    'cart/ADD_TO_CART_FETCHING': () => countTowardsReview(store, 'cartCounter'),
    'cart/UPDATE_CART_SUCCESS': ({ params }) => {
      invalidateAllCarts(store, params.deliveryDate);
      const { queue, service } = boxOf(params.deliveryDate);
      queue.readAfterChanges(() => {
        void service.read(params);
        const userId = store.getState().userReducer.user?.id;
        if (userId) readOrders(userId);
      });
    },
    'cart/SET': (answer) => {
      if (answer.isCoupon) invalidateAllCarts(store, dayOf(answer.deliveryDate));
      // A read that overtook the coupon's answer may not have had the coupon yet.
      if (!tellTheWeek(store, answer) && answer.isCoupon) readAgain(answer.deliveryDate);
      boxes.get(dayOf(answer.deliveryDate))?.finishSwap();
    },
    'cart/SET_CART_ITEM_SUCCESS': (answer) => {
      tellTheWeek(store, answer);
      boxes.get(dayOf(answer.deliveryDate))?.finishSwap();
    },
    'cart/ERROR': ({ deliveryDate, isCoupon, error }) => {
      invalidateCart(store, deliveryDate);
      if (!isCoupon) return;
      const code = !mayHaveArrived(error) && getErrorFromResponse(error);
      complain(code ? getCouponError(code) : translate('cartChange.failed'));
      readAgain(deliveryDate);
    },
    'cart/DELETE_CART': ({ deliveryDate }) => {
      if (deliveryDate) invalidateCart(store, deliveryDate);
    },
    'cart/CLEAR': forgetCustomer,
    'login/CLEAR': forgetCustomer,
  })(store);
};

/** The week takes its status from its cart, unless a newer one has come. Gives whether it did. */
function tellTheWeek(
  { dispatch, getState }: StoreAccess,
  { deliveryDate, askedAt }: { deliveryDate: string; askedAt: number },
): boolean {
  const date = dayOf(deliveryDate);
  const { cart, readAt } = getState().cartReducer[date] ?? {};
  if (readAt !== askedAt) return false;
  dispatch(setDeliveryStatusFromCart({ cart, deliveryDate: cart?.delivery_date ?? date }));
  return true;
}

/** What we hold is no longer fresh, so the next read goes out, whoever asks for it. */
function invalidateCart({ dispatch, getState }: StoreAccess, deliveryDate: string) {
  for (const entityName of Object.keys(getState().expiryReducer)) {
    if (isCartEntityOf(dayOf(deliveryDate), entityName)) dispatch(expiryClear({ entityName }));
  }
}
