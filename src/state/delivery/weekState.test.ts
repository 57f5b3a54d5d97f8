/*
 * Checks which state a week gets, and which change it allows, when its record, order, cart and
 * notice agree or contradict each other. Each case builds a fresh store through the real actions,
 * puts the cart into the resulting state by hand, and passes that state to the two selectors. The
 * cases pin down which source wins.
 */
import type { DeliveryNotice } from '@/services/content';
import { aCart, cartsWith } from '@/testing/aCart';
import { aStore } from '@/testing/aStore';
import { aSubscriber } from '@/testing/aUser';
import { anOrder, aUserCart } from '@/testing/aWeek';
import type { ApiCart } from '../cart/types';
import { setContentfulContent } from '../cms/actions';
import { setUser } from '../user/actions';
import {
  setDeliveryFromUser,
  setFutureSkippedDeliveries,
  setUpcomingDeliveries,
  fetchUpcomingDeliveries,
} from './actions';
import { selectWeekChange, selectWeekState } from './weekState';

const [WEEK, FAR] = ['2024-05-06', '2024-05-20'];

interface Known {
  /** As the customer's record names it. */
  status?: string;
  /** The status of the week's order; "awaited" while the orders are on their way. */
  order?: string;
  cart?: ApiCart;
  notice?: DeliveryNotice;
}

function know({ status = 'ACTIVE', order, cart, notice }: Known) {
  const { dispatch, getState } = aStore();
  const user = aSubscriber({ carts: [aUserCart(WEEK, { status })] });
  dispatch(setUser(user));
  dispatch(setDeliveryFromUser(user));
  dispatch(setFutureSkippedDeliveries([{ delivery_date: FAR }]));
  // Only the request is started here, so no orders are held. With no cart either, the state stays
  // undefined, yet the change is "skip" because an unknown state takes the rules of "scheduled".
  if (order === 'awaited') dispatch(fetchUpcomingDeliveries({ userId: 7 }));
  else if (order) dispatch(setUpcomingDeliveries([anOrder({ status: order })]));
  const items = [{ startDate: WEEK, endDate: FAR, provinces: ['QC'], ...notice }];
  dispatch(
    setContentfulContent(
      { data: { notificationMessagingSystemCollection: { items } } },
      { contentType: 'notificationMessagingSystem', source: 'index' },
    ),
  );
  return { ...getState(), cartReducer: cart ? cartsWith({ [WEEK]: cart }) : {} };
}

const holding = (subtotal: string, percent?: number, more: ApiCart = {}) =>
  aCart({
    item_count: 1,
    subtotal,
    requirements: { cart_minumum: '45.00', progression: { percent } },
    ...more,
  });

// The sources are ranked. An order en route beats a cart of 9.00, a skip on the week beats its
// "ACTIVE" order, and a cart that was read beats an order that still says "INCOMPLETE". A
// "CANCELLED" order doesn't make an active week skipped.
test.each<[string, Known, [state: string | undefined, change: string | undefined]]>([
  ['full', { order: 'ACTIVE' }, ['scheduled', 'skip']],
  ['whose order says that it is too small', { order: 'INCOMPLETE' }, ['incomplete', 'skip']],
  ['filled since', { order: 'INCOMPLETE', cart: holding('99.00', 100) }, ['scheduled', 'skip']],
  ['that lacks recipes', { cart: holding('99.00', 66) }, ['incomplete', 'skip']],
  ['that lacks dollars', { cart: holding('9.00') }, ['incomplete', 'skip']],
  ['that holds a gift alone', { cart: holding('0.00', 0) }, ['incomplete', 'skip']],
  [
    'that has to come',
    { cart: holding('99.00', 100, { is_skippable: false }) },
    ['scheduled', undefined],
  ],
  ['nobody has told of', { order: 'awaited' }, [undefined, 'skip']],
  ['skipped', { status: 'CANCELLED', order: 'ACTIVE' }, ['skipped', 'unskip']],
  ['taken back before its order', { order: 'CANCELLED' }, ['scheduled', 'skip']],
  [
    'of a closed kitchen',
    { status: 'CANCELLED', notice: { disableUnskip: true } },
    ['closed', undefined],
  ],
  ['that has left', { order: 'ENROUTE', cart: holding('9.00') }, ['onItsWay', undefined]],
])('a box %s', (_, known, expected) => {
  const store = know(known);
  expect([selectWeekState(store, WEEK), selectWeekChange(store, WEEK)]).toEqual(expected);
});

test('weeks that have no cart yet are known by the list of the coming ones', () => {
  const stateOf = (date: string, notice?: DeliveryNotice) =>
    selectWeekState(know({ notice }), date);
  // Only the first week has a cart. The 13th and the 20th are one and two weeks later, within the
  // four weeks added to the list, and only the 20th was skipped.
  expect([stateOf('2024-05-13'), stateOf(FAR)]).toEqual(['scheduled', 'skipped']);
  // The notice covers this date too, but can't close a week that has no cart.
  expect(stateOf(FAR, { disableUnskip: true })).toBe('skipped');
  expect(stateOf('2025-01-06')).toBeUndefined();
});
