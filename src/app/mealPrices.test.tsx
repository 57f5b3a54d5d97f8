/*
 * Checks that one dish is priced in the same words in all five places that show it. A helper
 * builds the dish as a search hit, a product and a cart line, renders the places side by side,
 * then lets the plan, the proteins and the remote config arrive through the store. The tests
 * compare the texts for dishes and plans of either kind, follow them while the box fills up, and
 * look at a customer without a plan.
 */
import { fireEvent, screen, within } from '@testing-library/react-native';
import { View } from 'react-native';

import { ProductCardMD } from '@/components/products/ProductCardMD';
import { OptionChoices } from '@/screens/my-menu/proteins/SheetChoices';
import { WeeklySummaryProductCard } from '@/screens/my-menu/summary/WeeklySummaryProductCard';
import { LinePrice } from '@/screens/cart/CartItem/LinePrice';
import { ProductDetailPriceRow } from '@/screens/product-detail/sections/ProductDetailPriceRow';
import { mapSearchItemToV3Product } from '@/state/products/mappers';
import { setRemoteConfigParams } from '@/state/remoteConfig/actions';
import { aCartLine } from '@/testing/aCart';
import { anApiPlan, aSubscribedPlan, plansArrive } from '@/testing/aPlan';
import { aProductHit, aProtein, proteinsArrive } from '@/testing/aProduct';
import { WEEK, type Box } from '@/testing/mockCarts';
import { showWithCarts } from '@/testing/showWithCarts';

// With a token and a user id, the code under test finds a signed-in customer.
jest.mock('@/services/identity', () => ({
  identity: { getIdToken: async () => 'token', currentUser: () => ({ uid: 'ann' }) },
}));

const PLANS = {
  'meal kits': { tag: 'family_4_3', price: '9.99' },
  'ready meals': { tag: 'heatneat_1_8', price: '12.99' },
};

/** Dollars a serving, as the bill charges it, and what the protein in the box adds to that. */
type Dish = { isReady?: boolean; price: number; surcharge?: number };

/** The dish in every place that tells its price. */
async function showEverywhere(
  { isReady = false, price, surcharge = 0 }: Dish,
  plan: keyof typeof PLANS | 'none',
  box: Box = {},
) {
  // Without a plan the product is still mapped with the meal kit tag; what is left out is the
  // subscription, further down. Otherwise the same tag joins the dish's plan price, the
  // subscription and the plan that arrives.
  const { tag, price: price_per_portion } = PLANS[plan === 'none' ? 'meal kits' : plan];
  const servings = isReady ? 1 : 4;
  // The protein's price is in cents while the dish's is in dollars: a surcharge of 2.5 becomes
  // 250. Without a surcharge the dish has no proteins to choose from.
  const hit = aProductHit({
    type: isReady ? 'H&E' : 'RTC',
    portions: [servings],
    QC: { price, plan_prices: isReady ? {} : { [tag]: price } },
    proteins: surcharge
      ? [aProtein(), aProtein({ sku: 'PR-SALMON', price: 100 * surcharge, isPrimary: false })]
      : [],
  });
  const product = mapSearchItemToV3Product(hit, 'en', servings, 'QC', tag);
  if (!product) throw new Error('It is sold in Quebec');
  // The line's total covers all servings, its display price just one: 9.99 with a surcharge of 2.5
  // gives 12.49 a serving and 49.96 for four.
  const line = aCartLine({
    product_type: isReady ? 'product' : 'recipe',
    discounted_price: ((price + surcharge) * servings).toFixed(2),
    product: {
      price: { displayPrice: price + surcharge },
      quantity: { code: 'servings', quantity: 1 },
      package_quantity: { quantity: servings },
      product_detail_info: { type: hit.type },
    },
  });

  const subscription = {
    id: 90,
    subscription_type: 'SCHEDULED',
    state: 'ACTIVE',
    product: aSubscribedPlan(tag),
  } as const;
  const places = {
    card: <ProductCardMD product={product} />,
    page: <ProductDetailPriceRow product={product} surcharge={surcharge} isV3Week />,
    sheet: (
      <OptionChoices
        product={product}
        deliveryDate={WEEK}
        pressed={{ press: jest.fn() }}
        isAdded={false}
        onAdded={jest.fn()}
      />
    ),
    box: <WeeklySummaryProductCard line={line} deliveryDate={WEEK} />,
    cart: <LinePrice item={line} quantity={1} />,
  };
  // A surcharge only counts once its protein is chosen, so the dish is put into the box with the
  // salmon, under its own sku.
  const { dispatch } = await showWithCarts(
    Object.entries(places).map(([name, place]) => (
      <View key={name} testID={name}>
        {place}
      </View>
    )),
    surcharge ? { ...box, [product.sku]: [1, 'PR-SALMON'] } : box,
    { user: plan === 'none' ? { subscriptions: [] } : { subscriptions: [subscription] } },
  );
  // The expected differences are measured against this price per portion, not against the base
  // price or the total, which are both 1.
  await dispatch(
    plansArrive([anApiPlan(tag, { pricing: { base_price: '1', total: '1', price_per_portion } })]),
  );
  await dispatch(proteinsArrive());
  await dispatch(setRemoteConfigParams({ incremental_price_per_serving: { _value: '1' } }));
  // The order is that of the keys in places: card, page, sheet, box, cart. The tests take them
  // apart by position.
  return Object.keys(places).map((name) => screen.getByTestId(name));
}

// A dish of the plan's own kind is told by its difference: 13.99 on a plan of 9.99 reads + $4.00,
// and 10.99 on one of 12.99 reads Save $2.00. A dish of the other kind reads its full price.
test.each<[string, Dish, keyof typeof PLANS, string]>([
  ['a meal kit', { price: 9.99 }, 'meal kits', 'Included with your plan'],
  ['a dearer meal kit', { price: 13.99 }, 'meal kits', '+ $4.00 per serving'],
  [
    'a meal kit that is in the box with a dearer protein',
    { price: 9.99, surcharge: 2.5 },
    'meal kits',
    '+ $2.50 per serving',
  ],
  ['a ready meal', { isReady: true, price: 10.99 }, 'meal kits', '$10.99 per serving'],
  ['a ready meal', { isReady: true, price: 12.99 }, 'ready meals', 'Included with your plan'],
  [
    'a cheaper ready meal',
    { isReady: true, price: 10.99 },
    'ready meals',
    'Save $2.00 per serving',
  ],
  ['a meal kit', { price: 11.99 }, 'ready meals', '$11.99 per serving'],
  // As dear as the plan's own meals, it is still no part of the plan.
  ['a meal kit', { price: 12.99 }, 'ready meals', '$12.99 per serving'],
])('%s at %j, on a plan of %s, reads "%s" everywhere', async (_, dish, plan, words) => {
  // The words need only be part of the text, as a place may show more than the price.
  for (const place of await showEverywhere(dish, plan))
    expect(place).toHaveTextContent(words, { exact: false });
});

const INCLUDED = /Included with your plan/;

test('the press that fills the box changes what the next one is said to cost, at once', async () => {
  // Two meals are in the box, so this dish would be the third and still belongs to the plan.
  const places = await showEverywhere({ price: 9.99 }, 'meal kits', { A: 2 });
  for (const place of places) expect(place).toHaveTextContent(INCLUDED);

  const [card, page, sheet, box, cart] = places;
  const add = (name: RegExp) =>
    fireEvent.press(within(screen.getByTestId('card')).getByRole('button', { name }));
  // Now the dish itself takes the last place in the box. Card, page and sheet speak of the next
  // one, which would cost its full 9.99, while box and cart speak of the one already in.
  await add(/^Add to Cart/);
  for (const place of [card, page, sheet]) expect(place).toHaveTextContent(/\$9\.99 per serving/);
  // These two offer no other one.
  for (const place of [box, cart]) expect(place).toHaveTextContent(INCLUDED);

  // Once the dish is in the cart, its button has another name. The second one goes beyond the
  // plan, so box and cart turn to the full price too.
  await add(/^Add one/);
  for (const place of places) expect(place).toHaveTextContent(/\$9\.99 per serving/);
});

test('without a plan, and so without a box, no price is told', async () => {
  // Box and cart are left aside here; only the places that offer the dish are looked at.
  const [card, page, sheet] = await showEverywhere({ price: 9.99 }, 'none');
  for (const place of [card, page, sheet]) expect(place).not.toHaveTextContent(/\$|Included/);
});
