/*
 * Renders the summary and the add-ons carousel against a store and checks what a customer reads.
 * Most tests put a box straight into the store with one helper; the loading test sends a read
 * instead and decides when and how it is answered. Timers are faked before each test, and
 * identity, crash reports and analytics are mocked.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { FlatList } from 'react-native';

import { fetchCart, setCart } from '@/state/cart/actions';
import type { CartItemModel } from '@/state/cart/types';
import { setWeeklySummaryRecommendationsV2 } from '@/state/recommendations/actions';
import { setRemoteConfigParams } from '@/state/remoteConfig/actions';
import { aCart, aCartLine } from '@/testing/aCart';
import { aProductHit } from '@/testing/aProduct';
import { WEEK } from '@/testing/mockCarts';
import { showWithCarts } from '@/testing/showWithCarts';
import { WeeklySummary } from './WeeklySummary';
import { WeeklySummaryRecommendationCarousel } from './WeeklySummaryRecommendationCarousel';

// Jest's Babel transform lifts these mocks above the imports, so the components receive them
// although they are written below.
jest.mock('@/services/identity', () => ({
  identity: { getIdToken: async () => 'token', currentUser: () => ({ uid: 'ann' }) },
}));
jest.mock('@/services/crashReporter', () => ({ crashReporter: { recordError: jest.fn() } }));
jest.mock('@/services/analytics/logAnalytics', () => ({ logAnalytics: jest.fn() }));

beforeEach(() => jest.useFakeTimers());

const holding = (...items: CartItemModel[]) => setCart(aCart({ items }), { deliveryDate: WEEK });
const read = () => fetchCart({ cartId: 506, deliveryDate: WEEK }, { isPassThrough: true });

/**
 * Two pictures, so that a test can tell whether the card took the first.
 */
const PICTURES = [{ 'webp-x2m': '/first.webp' }, { 'webp-x2m': '/second.webp' }];

/**
 * A line that is no recipe, with six pieces to a package. The quantity counts packages, so 3 of
 * them should read as 18.
 */
const apples = (quantity: number) =>
  aCartLine({
    quantity,
    product_type: 'product',
    product: {
      sku: 'APPLES',
      name: 'Apples',
      weight: { unit: 'unit' },
      package_quantity: {
        quantity: 6,
        display_quantity: 6,
        name_singular: 'Apple',
        name_plural: 'Apples',
      },
      product_detail_info: { type: 'PL', images: PICTURES },
    },
  });

// The lines go in as apples, tacos, stew, which is neither the order by kind nor the one by name.
// The stew must pass the tacos by name, and the apples come last although their name is first in
// the alphabet.
test('The box lists its recipes first, each kind by name', async () => {
  const { dispatch } = await showWithCarts(<WeeklySummary />, {});
  expect(screen.getByText('Your box is empty')).toBeOnTheScreen();
  await dispatch(
    holding(apples(1), aCartLine(), aCartLine({ product: { sku: 'STEW', name: 'Beef stew' } })),
  );
  expect(screen.getByText("What's in your box")).toBeOnTheScreen();
  expect(
    screen.getAllByText(/^(Apples|Tacos|Beef stew)$/).map(({ props }) => props.children),
  ).toEqual(['Beef stew', 'Tacos', 'Apples']);
  // The apples are sorted last, so the last picture is theirs.
  const picture = screen.getAllByTestId('product-card__picture').at(-1);
  expect(JSON.stringify(picture?.props.source)).toContain('/first.webp');
});

// The dish count takes part in the row's effect on Android alone, and the week stays the same
// here, so the expected scroll depends on the tests running as that platform.
test('The row goes back to its start when a dish is taken out, and not for another quantity', async () => {
  const { dispatch } = await showWithCarts(<WeeklySummary />, {});
  await dispatch(holding(apples(1), aCartLine()));
  // Spied on after the first box is in, so that the scrolls from mounting and filling the row are
  // not counted.
  const scroll = jest.spyOn(FlatList.prototype, 'scrollToOffset');
  await dispatch(holding(apples(2), aCartLine()));
  expect(scroll).not.toHaveBeenCalled();
  // Two lines become one. The step before changed a quantity and left the count at two.
  await dispatch(holding(apples(2)));
  expect(scroll.mock.calls).toEqual([[{ offset: 0, animated: false }]]);
});

// Packages come first and their contents in brackets: two meals of four servings make 8. The last
// value sets the catalogue, and with 9999 the same three packages read as apples instead of units.
// A line that has run out shows no quantity.
test.each([
  ['2 in your box (8 servings)', aCartLine({ quantity: 2 }), '0'],
  ['1 in your box (6 units)', apples(1), '0'],
  ['3 in your box (18 units)', apples(3), '0'],
  ['3 in your box (18 apples)', apples(3), '9999'],
  ['Sold Out', aCartLine({ is_available: false }), '0'],
])('A card reads "%s"', async (text, line, firstCurrentWeek) => {
  const { dispatch } = await showWithCarts(<WeeklySummary />, {});
  await dispatch(setRemoteConfigParams({ use_algolia_v3_index: { _value: firstCurrentWeek } }));
  await dispatch(holding(line));
  expect(screen.getByText(text)).toBeOnTheScreen();
});

// A mark appears where the servings differ from the plan's four. The product's own quantity is 1
// throughout, so a mark of 2 cannot have come from there.
test.each([
  ['current', 4, 0],
  ['current', 2, 1],
  ['older', 4, 0],
  ['older', 2, 1],
])(
  'For a plan of four, a meal of the %s catalogue with %i servings has %i marks',
  async (catalogue, size, marks) => {
    const { dispatch } = await showWithCarts(<WeeklySummary />, {});
    const firstCurrentWeek = catalogue === 'older' ? '9999' : '0';
    await dispatch(setRemoteConfigParams({ use_algolia_v3_index: { _value: firstCurrentWeek } }));
    const product = {
      quantity: { quantity: 1 },
      package_quantity: { quantity: size },
      product_detail_info: { portions: [{ size }] },
    };
    await dispatch(holding(aCartLine({ product })));
    expect(screen.queryAllByText(`${size} Servings`)).toHaveLength(marks);
  },
);

// The first failure finds no box and replaces the whole summary. After the retry succeeds, a
// second failure finds one, so the dishes stay and a notice is added.
test('A box that is loading or could not be loaded never reads as empty', async () => {
  const shop = await showWithCarts(<WeeklySummary />, { TACOS: 1 }, { isRead: false });
  await shop.dispatch(read());
  expect(screen.queryByText('Your box is empty')).toBeNull();
  await shop.answer('read', 'offline');
  expect(screen.getByText('We couldn’t load your box')).toBeOnTheScreen();
  await fireEvent.press(screen.getByText('Try again'));
  await shop.answer('read');

  await shop.dispatch(read());
  await shop.answer('read', 'offline');
  expect(screen.getByText('Tacos')).toBeOnTheScreen();
  expect(screen.getByText('We couldn’t refresh your box. It may have changed.')).toBeOnTheScreen();
});

test('The market says when it failed, shows nine add-ons at most, and leads to all groceries', async () => {
  const shop = await showWithCarts(<WeeklySummaryRecommendationCarousel deliveryDate={WEEK} />, {});
  // The mocked service knows carts alone.
  expect(await screen.findByText('We couldn’t load the add-ons.')).toBeOnTheScreen();
  // Three more than the carousel may show, so the cut can be seen.
  const products = Array.from({ length: 12 }, (_, index) =>
    aProductHit({ sku: `PL-${index}`, name: `Add-on ${index}` }),
  );
  const shopper = { deliveryDate: WEEK, province: 'QC', plan: 'family_4_4' };
  await shop.dispatch(setWeeklySummaryRecommendationsV2({ data: { products } }, shopper));
  expect(screen.getByText('Add-on 0')).toBeOnTheScreen();
  // Counts the data handed to the list, not the cards on screen, since a virtualized list need not
  // render every row.
  const [list] = screen.root?.queryAll(({ props }) => Array.isArray(props.data)) ?? [];
  expect(list?.props.data).toHaveLength(9);

  await fireEvent.press(screen.getByText('Shop Add-ons'));
  expect(
    screen.getByText(/MyMenuProductSelection.*"initialCategory":"3Grocery"/),
  ).toBeOnTheScreen();
});
