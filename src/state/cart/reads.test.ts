/*
 * Follows a cart from its request to what the selectors and the cart's getters give, and checks
 * above all which answer counts when several are under way. Tests of the reducer alone hand it a
 * state; the rest work on a store whose service holds a request until the test names its fate. So
 * the order is dispatch, answer, then look: before the answer the entry shows FETCHING. The time
 * of asking, not of arriving, decides what stays.
 */
import { crashReporter } from '@/services/crashReporter';
import { aCart, aCartLine, cartsWith } from '@/testing/aCart';
import { asTexts } from '@/testing/asTexts';
import { NEXT_WEEK, mockCarts, turn, WEEK, type Fate } from '@/testing/mockCarts';
import { selectWeek } from '../delivery/selectors';
import { applyCoupon, deleteCart, fetchCart, setCart } from './actions';
import { cartReducer } from './reducer';
import { selectCartByDeliveryDate, selectCartCount } from './selectors';

jest.mock('@/services/identity', () => ({
  identity: { getIdToken: async () => 'token', currentUser: () => ({ uid: 'ann' }) },
}));
jest.mock('@/services/crashReporter', () => ({ crashReporter: { recordError: jest.fn() } }));

/**
 * Passes the cache by default: the cart of withTacos is fresh, and a plain read of it would send
 * nothing.
 */
const read = (isPassThrough = true) =>
  fetchCart({ cartId: 506, deliveryDate: WEEK }, { isPassThrough });

async function withTacos() {
  const mocked = await mockCarts({ TACOS: 2 });
  return { ...mocked, entry: () => mocked.store.getState().cartReducer[WEEK] };
}

test('A cart is kept under its day, with its lines by product and its summary in camel case', () => {
  const line = aCartLine({ quantity: 2, product: { id: 77 } });
  const summary = { grand_total: '12.50', fees: [{ min_basket_threshold: 70 }] };
  const state = cartReducer(
    {},
    setCart(aCart({ items: [line], summary }), { deliveryDate: `${WEEK} 00:00:00` }),
  );
  expect(state[WEEK]).toMatchObject({
    state: 'DEFAULT',
    cartCount: 2,
    items: { 77: { ...line, prelim_quantity: 2, state: 'DEFAULT' } },
    cart: {
      summary: { grandTotal: '12.50', fees: [{ minBasketThreshold: 70 }], state: 'DEFAULT' },
    },
  });
});

test.each([
  ['that date', WEEK, [NEXT_WEEK]],
  ['a date without one', '2030-01-01', [WEEK, NEXT_WEEK]],
  ['no date', undefined, [WEEK, NEXT_WEEK]],
])('Deleting the cart of %s', (_name, date, left) => {
  const state = cartsWith({ [WEEK]: aCart(), [NEXT_WEEK]: aCart() });
  expect(Object.keys(cartReducer(state, deleteCart(date)))).toEqual(left);
});

// Each fate ends as cart/ERROR, which touches the read state and the error but not the cart, so
// TACOS stays at 2 beneath the ERROR mark.
test.each<[string, Fate]>([
  ['no network', 'offline'],
  ['a message', { body: { id: 506, message: 'Cart not found' } }],
  ['nothing', { body: {} }],
  ['the cart of another week', { body: aCart({ id: 513, delivery_date: NEXT_WEEK }) }],
])('A read that brings %s leaves the last cart, and the next passes the cache', async (_, fate) => {
  const { store, service, entry, cart } = await withTacos();
  store.dispatch(read());
  expect(entry()).toMatchObject({ state: 'FETCHING', cart: { summary: { state: 'FETCHING' } } });
  await service.answer('read', fate);
  expect(entry()).toMatchObject({ state: 'ERROR', cart: { id: 506, summary: { state: 'ERROR' } } });
  expect(cart.getCartItem('TACOS')?.quantity).toBe(2);

  // This read respects the cache. It goes out because the failure cleared the expiry entries of
  // the week.
  store.dispatch(read(false));
  await service.answer('read');
  expect(entry()).toMatchObject({ state: 'DEFAULT', error: undefined });
});

// A quantity left as text would be joined and not added: 0 + '3' gives '03' in sumCartItemCount.
test('Counts that come as texts add up', async () => {
  const { store, service, cart } = await withTacos();
  const reply = aCart({ id: 506, delivery_date: WEEK, items: [aCartLine({ quantity: 3 })] });
  store.dispatch(read());
  await service.answer('read', { body: asTexts(reply) });
  expect(cart.getCartItem('TACOS')?.quantity).toBe(3);
  expect(selectCartCount(store.getState(), WEEK)).toBe(3);
});

test('A line without a product is left out, and the others can be changed', async () => {
  const { store, service, entry, cart } = await withTacos();
  const report = jest.mocked(crashReporter.recordError);
  report.mockClear();
  const whole = aCart({ id: 506, delivery_date: WEEK, items: [aCartLine({ quantity: 2 })] });
  // The count is 5, 3 on the line without a product and 2 of TACOS, and is kept as sent, though
  // just one line can be shown.
  const reply = {
    ...whole,
    item_count: 5,
    items: [{ id: 9, quantity: 3, product: null }, ...(whole.items ?? [])],
  };
  store.dispatch(read());
  await service.answer('read', { body: reply });
  expect(entry()).toMatchObject({ state: 'DEFAULT', cartCount: 5, cart: { lacksLines: true } });
  expect(report.mock.calls.map(([error]) => error.message)).toEqual([
    "Lines of a cart that can't be read: 9",
  ]);

  // The answer is lost, so the cart with that line tells that the change was made.
  const outcome = cart.cartAction(
    { deliveryDate: WEEK, product_id: 'TACOS', product_sku: 'TACOS' },
    { eventType: 'Increment', product: {} },
  );
  await service.answer('add', 'lost');
  const [tacos] = whole.items ?? [];
  // 2 and the one added make 3, which is what the change wanted, so the outcome is true.
  const changed = { ...reply, items: [reply.items[0], { ...tacos, quantity: 3 }] };
  await service.answer('read', { body: changed });
  expect([await outcome, cart.getCartItem('TACOS')?.quantity]).toEqual([true, 3]);
});

test('An empty cart may come without a list of its lines', async () => {
  const { store, service, entry } = await withTacos();
  store.dispatch(read());
  await service.answer('read', { body: { id: 506, delivery_date: WEEK, item_count: 0 } });
  expect(entry()).toMatchObject({ state: 'DEFAULT', cartCount: 0, cart: { items: [] } });
});

test('A date’s cart comes with the state of its request, and stays the same record meanwhile', async () => {
  const { store } = await withTacos();
  const cartOf = (date: string) => selectCartByDeliveryDate(store.getState(), date);
  const cart = cartOf(WEEK);
  expect(cart).toMatchObject({ id: 506, state: 'DEFAULT' });
  expect(cartOf('2030-01-01')).toEqual({});
  // Compared by identity: a record built anew at each call would look like a change to whoever
  // compares references.
  expect(cartOf(WEEK)).toBe(cart);
  store.dispatch(read());
  expect(cartOf(WEEK)).toMatchObject({ id: 506, state: 'FETCHING' });
});

// The sources differ, 3 in the record and 2 in the cart, so the count tells which was used. A
// failed first read leaves an entry without a cart.
test('Until a cart can be read, its count is the one in the customer’s record', async () => {
  const { store, service, cart } = await mockCarts({ TACOS: 2 }, { isRead: false });
  store.dispatch(read());
  await service.answer('read', 'offline');
  expect(cart.getCartCount()).toBe(3);
  store.dispatch(read());
  await service.answer('read');
  expect(cart.getCartCount()).toBe(2);
});

test('A fresh cart is not read again, unless it was forgotten', async () => {
  const { store, service } = await withTacos();
  store.dispatch(read(false));
  await turn();
  expect(service.asked).toEqual([]);
  // Deleting clears the expiry as well as the entry; otherwise the next read would find the cart
  // fresh and leave the week empty.
  store.dispatch(deleteCart(WEEK));
  store.dispatch(read(false));
  await turn();
  expect(service.asked).toEqual(['read 506']);
});

test('A refused coupon is told, and the cart stays', async () => {
  const { store, service, entry, told } = await withTacos();
  store.dispatch(applyCoupon(506, 'SUMMER', WEEK));
  await service.answer('coupon', {
    status: 400,
    body: { entityError: { errors: ['coupon-expired'] } },
  });
  expect([entry()?.cartCount, told[0]?.text]).toEqual([2, 'Coupon has expired.']);
  // The refusal marks the week as failed. The middleware then reads the cart again, and that
  // answer brings DEFAULT back.
  await service.answerAll();
  expect(entry()?.state).toBe('DEFAULT');
});

test.each<Fate>(['ok', 'offline'])(
  'An answer (%s) that a newer one has overtaken changes neither the cart nor its week',
  async (fate) => {
    const { store, service, entry } = await withTacos();
    store.dispatch(read());
    // Asked first and held back until arriveLate, so its askedAt is below the readAt that the
    // second read leaves.
    const arriveLate = await service.serve('read', fate);
    store.dispatch(read());
    await service.answer('read', {
      body: aCart({ id: 506, delivery_date: WEEK, status: 'CANCELLED' }),
    });
    const week = selectWeek(store.getState(), WEEK);
    expect(week?.status).toBe('skipped');
    await arriveLate();
    expect(entry()).toMatchObject({ state: 'DEFAULT', cartCount: 0 });
    // The week takes its status from the cart just when readAt equals the answer's askedAt, so the
    // late one doesn't lift the skip.
    expect(selectWeek(store.getState(), WEEK)).toEqual(week);
  },
);

test('A read from before a change does not take the change back', async () => {
  const { store, service, cart } = await withTacos();
  store.dispatch(read());
  const arriveLate = await service.serve('read');
  void cart.cartAction(
    { deliveryDate: WEEK, product_id: 'TACOS', product_sku: 'TACOS' },
    { eventType: 'Increment', product: {} },
  );
  await service.answer('add');
  await arriveLate();
  // The late answer still says 2. The add was accepted after that read was asked for, so it stays
  // in accepted and its 3 wins.
  expect(cart.getCartCount()).toBe(3);
  // A change that no read has shown yet keeps the summary FETCHING.
  expect(store.getState().cartReducer[WEEK]?.summary?.state).toBe('FETCHING');
});
