/*
 * Checks what the box selectors conclude from a whole root state: how far the contents of a week's
 * box are known, whether it is closed, and which protein, variant or sold-out mark a dish then
 * gets. `aState` lays carts, weeks, orders and a user over the state of a fresh store, and each
 * case changes only the parts that matter to it. Most answers about proteins depend on the
 * knowledge cases that come first.
 */
import { aCart, aCartLine, cartsWith } from '@/testing/aCart';
import { aProtein } from '@/testing/aProduct';
import { aStore } from '@/testing/aStore';
import { aSubscriber, aUser } from '@/testing/aUser';
import { anOrder, aUserCart, aWeek } from '@/testing/aWeek';
import { WEEK } from '@/testing/mockCarts';
import { setCartError } from '../cart/actions';
import type { CartLineProduct, CartProtein } from '../cart/types';
import type { RootState } from '../contract';
import { cartReducer } from '../cart/reducer';
import { selectBoxKnowledge, selectIsBoxClosed, selectIsSoldOut } from './knowledge';
import { selectProteinInBox, selectProteinNameInBox, selectVariantInBox } from './proteins';

const chicken = aProtein({ sku: 'PR-CHICKEN', isPrimary: true });
const shrimp = aProtein({ sku: 'PR-SHRIMP', isPrimary: false });
const without = aProtein({ sku: 'PR-NONE', type: 'vegetarian', isPrimary: false });
/**
 * The usual protein is not the first, so a fallback to `options[0]` would give shrimp and be
 * noticed.
 */
const OPTIONS = [shrimp, chicken, without];
/** The service may list them in any order: the one that is opened is not the first. */
const VARIANTS = [{ sku: 'STEW-BEEF' }, { sku: 'STEW' }, { sku: 'STEW-TURKEY' }];

/**
 * A listed cart gives the selectors an id to read, which is what makes a box 'unread' and not
 * 'ordered' or empty.
 */
const LISTED = [aUserCart(WEEK, { delivery_date: WEEK })];

/** A subscriber with one week, whose cart is listed and was not read. */
function aState({
  carts = {},
  week = aWeek({ deliveryDate: WEEK }),
  orders = [],
  user = aSubscriber({ carts: LISTED }),
}: {
  carts?: RootState['cartReducer'];
  /**
   * Null means no week at all; undefined would bring the default week back.
   */
  week?: ReturnType<typeof aWeek> | null;
  orders?: ReturnType<typeof anOrder>[];
  user?: ReturnType<typeof aUser>;
} = {}): RootState {
  const state = aStore().getState();
  return {
    ...state,
    cartReducer: carts,
    userReducer: { ...state.userReducer, user },
    deliveryReducer: {
      ...state.deliveryReducer,
      userDeliveryDates: week ? [week] : [],
      upcomingDeliveries: { orders, state: 'DEFAULT' },
    },
  };
}
/**
 * Called without products it gives a cart that was read and is empty, which is not the same as
 * having no cart in the slice.
 */
const holding = (...products: Partial<CartLineProduct>[]) =>
  cartsWith({ [WEEK]: aCart({ items: products.map((product) => aCartLine({ product })) }) });
/**
 * Comes from the real reducer, so the read state is the one that a failed read leaves behind.
 */
const failed = cartReducer({}, setCartError({ message: 'Off' }, { deliveryDate: WEEK }));
const onItsWay = [anOrder({ delivery_date: WEEK, status: 'ENROUTE' })];
/**
 * Nothing is left to read, and a date before 2024-05-20 counts as past once its week is gone.
 */
const withoutCarts = aSubscriber({ carts: [], earliest_delivery_date: '2024-05-20' });

// The last two columns are the knowledge and whether the box is closed. They are independent: a
// held cart stays 'known' after the box has left, though nobody can change it. The skipped week
// and the missing subscription are 'known' despite an unread cart, because no box counts as an
// empty one. Both 'ordered' rows need a user without carts, or there would still be something to
// read.
test.each<[string, RootState, string, boolean]>([
  ['not read yet', aState(), 'unread', false],
  ['that could not be read', aState({ carts: failed }), 'failed', false],
  ['that is held', aState({ carts: holding({ sku: 'STEW' }) }), 'known', false],
  [
    'of a skipped week',
    aState({ week: aWeek({ deliveryDate: WEEK, status: 'skipped' }) }),
    'known',
    false,
  ],
  [
    'of somebody without a subscription',
    aState({ user: aUser({ carts: LISTED }) }),
    'known',
    false,
  ],
  ['on its way', aState({ week: null, orders: onItsWay, user: withoutCarts }), 'ordered', true],
  ['on its way, and still held', aState({ orders: onItsWay, carts: holding() }), 'known', true],
  ['long delivered', aState({ week: null, user: withoutCarts }), 'ordered', true],
])('a box %s', (_, state, knowledge, isClosed) => {
  expect(selectBoxKnowledge(state, WEEK)).toBe(knowledge);
  expect(selectIsBoxClosed(state, WEEK)).toBe(isClosed);
});

test('an order that arrives on another day is that of its week', () => {
  // The cart is kept under the week's original date. Asking for 2024-05-07 has to be led back to
  // that date first, or the shrimp would not be found.
  const week = aWeek({
    deliveryDate: WEEK,
    changed_delivery_date: '2024-05-07 00:00:00',
    isPastCutoff: true,
  });
  const carts = holding({ sku: 'STEW', protein: [{ sku: 'PR-SHRIMP' }] });
  const state = aState({ week, carts });
  expect(selectProteinInBox(state, '2024-05-07', 'STEW', OPTIONS)).toBe(shrimp);
});

test('a box that is on its way keeps its proteins when the customer cancels', () => {
  const carts = holding({ sku: 'STEW', protein: [{ sku: 'PR-SHRIMP' }] });
  // This user has no subscription, so only the order on its way shows that there is a box. Without
  // it the dish would count as not in the box and get its usual chicken.
  const state = aState({ carts, week: null, orders: onItsWay, user: aUser() });
  expect(selectProteinInBox(state, WEEK, 'STEW', OPTIONS)).toBe(shrimp);
});

// No protein, and a SKU that stands for none, both lead to the option for none, even though
// 'vegan' is not among the SKUs on offer. A real protein that the menu lacks gives undefined,
// since falling back to chicken would show the wrong allergens.
test.each<[string, readonly CartProtein[] | null, typeof chicken | undefined]>([
  ['with shrimp', [{ sku: 'PR-SHRIMP' }], shrimp],
  ['with none', null, without],
  ['with the choice that means none', [{ sku: 'vegan' }], without],
  ['with one that the menu has no more', [{ sku: 'PR-COD' }], undefined],
])('a dish in the box %s', (_, protein, expected) => {
  const state = aState({ carts: holding({ sku: 'STEW', protein }) });
  expect(selectProteinInBox(state, WEEK, 'STEW', OPTIONS)).toBe(expected);
});

test.each<[string, Partial<CartLineProduct>, string | undefined]>([
  ['with shrimp', { protein: [{ sku: 'PR-SHRIMP', name: 'Shrimp' }] }, 'Shrimp'],
  ['with one that is listed by its SKU alone', { protein: [{ sku: 'PR-TOFU' }] }, 'Firm tofu'],
  ['with none', { protein: null }, undefined],
  ['with the choice of none', { protein: [{ sku: 'vegan', name: 'No protein' }] }, undefined],
])('the protein is named of a dish %s', (_, product, name) => {
  const state = aState({ carts: holding({ sku: 'STEW', ...product }) });
  // Shrimp is missing here, so its name has to come from the cart line, while tofu has its title
  // only here. The choice of none has a name in both places and must still give undefined.
  const items = [
    { sku: 'PR-TOFU', type: 'tofu', title: 'Firm tofu' },
    { sku: 'PR-NONE', type: 'vegetarian', title: 'No protein' },
  ];
  const cmsReducer = { ...state.cmsReducer, proteinList: { proteinCollection: { items } } };
  expect(selectProteinNameInBox({ ...state, cmsReducer }, WEEK, 'STEW')).toBe(name);
});

test('a dish that is not in the box has its usual protein; of one that may be, nobody knows', () => {
  const protein = (state: RootState) => selectProteinInBox(state, WEEK, 'STEW', OPTIONS);
  expect(protein(aState({ carts: holding() }))).toBe(chicken);
  // In order: unread, failed and ordered. Only a box that is known not to hold the dish allows the
  // usual protein as an answer.
  const unknown = [aState(), aState({ carts: failed }), aState({ week: null, user: withoutCarts })];
  expect(unknown.map(protein)).toEqual([undefined, undefined, undefined]);
  // Where there is no choice, there is nothing to know.
  expect(selectProteinInBox(aState(), WEEK, 'STEW', [shrimp])).toBe(shrimp);
});

// STEW is the product that was opened. It wins when two variants are in the box, although
// STEW-BEEF comes earlier in the list; otherwise the variant in the box replaces it. An ordered
// dish stays as opened, without a look at the cart.
test.each<[string, RootState, string | undefined]>([
  ['is not in the box', aState({ carts: holding() }), 'STEW'],
  ['is in the box with turkey', aState({ carts: holding({ sku: 'STEW-TURKEY' }) }), 'STEW-TURKEY'],
  [
    'is in the box twice, once as it was opened',
    aState({ carts: holding({ sku: 'STEW-BEEF' }, { sku: 'STEW' }) }),
    'STEW',
  ],
  ['may be in a box that was not read', aState(), undefined],
  ['was ordered', aState({ week: null, user: withoutCarts }), 'STEW'],
])('an older week’s dish that %s', (_, state, sku) => {
  expect(selectVariantInBox(state, WEEK, 'STEW', VARIANTS)?.sku).toBe(sku);
});

test('what has run out is sold out only while it is in the box', () => {
  const gone = aCartLine({ is_available: false, product: { sku: 'STEW' } });
  const carts = cartsWith({ [WEEK]: aCart({ items: [gone, aCartLine()] }) });
  const isSoldOut = (state: RootState) =>
    ['STEW', 'TACOS', 'SOUP'].map((sku) => selectIsSoldOut(state, WEEK, sku));
  expect(isSoldOut(aState({ carts }))).toEqual([true, false, false]);
  // The skipped week's cart still lists the unavailable line, but without a box nothing in it can
  // be sold out.
  const week = aWeek({ deliveryDate: WEEK, status: 'skipped' });
  expect(isSoldOut(aState({ carts, week }))).toEqual([false, false, false]);
});
