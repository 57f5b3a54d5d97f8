/*
 * Drives the product page through a real navigator and store, for a week of the current catalogue
 * and for an older one. No server is involved: the store records the actions, and the helpers from
 * `openPage` take the requests out of them and dispatch the success or failure action each request
 * carries. Tests therefore decide when a product, its variants or a cart arrives, and in which
 * order. Much of what they check is which protein stands selected as the box, the customer's own
 * choice and the avoided allergens change.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ProductDetailParams } from '@/navigation/routes';
import { IMAGE_BASE_URL, imageDomainWithoutSlash } from '@/services/images';
import { setCart } from '@/state/cart/actions';
import { setPending } from '@/state/cart/changes/actions';
import type { CartLineProduct } from '@/state/cart/types';
import type { AppAction, FetchAction } from '@/state/contract';
import {
  setCutoffPassed,
  setDeliveryDate,
  setDeliveryFromUser,
  skipWeekSuccess,
  unskipWeekSuccess,
} from '@/state/delivery/actions';
import type { ProductDetailRecord } from '@/state/productDetail/types';
import type { ProductHit } from '@/state/products/model';
import { setRemoteConfigParams } from '@/state/remoteConfig/actions';
import { addAppliedFilter } from '@/state/search/actions';
import type { AllergenKey } from '@/state/search/allergens/groups';
import { setUser } from '@/state/user/actions';
import { aCart, aCartLine } from '@/testing/aCart';
import { plansArrive } from '@/testing/aPlan';
import { aProductHit, aProtein, proteinsArrive } from '@/testing/aProduct';
import { AppAround, Screen } from '@/testing/AppAround';
import { aStore } from '@/testing/aStore';
import { aSubscriber, aUser } from '@/testing/aUser';
import { aUserCart } from '@/testing/aWeek';
import { ProductDetailScreen } from './ProductDetailScreen';
import { RecipeScreen } from './RecipeScreen';

/**
 * The two weeks lie on either side of the change of catalogue: the first table below expects
 * `/api/product/` for January 7 and `/api/v2/product/` for January 14.
 */
const OLDER_WEEK = '2024-01-07';
const WEEK = '2024-01-14';
const SKU = 'MK-STEW';

beforeEach(() => jest.useFakeTimers());

/** The boxes of both weeks are empty, unless they are `unread`. */
async function openPage(
  params: ProductDetailParams = {},
  { user = aSubscriber(), unread = false } = {},
) {
  // Everything up to the render goes straight to the store, as nothing is mounted yet. Later
  // actions must pass through `dispatch`, whose `act` lets the page redraw before the next
  // expectation.
  const store = aStore();
  const dispatch = (action: AppAction) => act(async () => store.dispatch(action));
  // Only these two weeks have a cart with the user. January 21 and February 4, which some tests
  // use, have none.
  const record = { ...user, carts: [aUserCart(OLDER_WEEK), aUserCart(WEEK)] };
  store.dispatch(setRemoteConfigParams({ use_algolia_v3_index: { _value: '471' } }));
  for (const action of [setUser(record), setDeliveryFromUser(record), setDeliveryDate(WEEK)]) {
    store.dispatch(action);
  }
  // An unread week gets no cart here, so the page has to ask for it. That is what the test of the
  // unread box relies on.
  for (const deliveryDate of unread ? [] : [OLDER_WEEK, WEEK]) {
    store.dispatch(setCart(aCart(), { deliveryDate }));
  }
  store.dispatch(plansArrive());
  store.dispatch(proteinsArrive());
  await render(
    <AppAround store={store}>
      <Screen
        name="ProductDetail"
        component={ProductDetailScreen}
        initialParams={{ productSKU: SKU, productType: 'recipe', ...params }}
      />
      <Screen name="Recipe" component={RecipeScreen} />
    </AppAround>,
  );

  // Collects the requests of one kind, oldest first, from all actions so far. Requests already
  // answered or failed stay in the list, so its length tells how often the page has asked.
  const asked = (type: FetchAction['type'] = 'productDetail/FETCHING') =>
    store.actions.flatMap((action) =>
      'fetch' in action && action.type === type ? action.fetch : [],
    );
  // Answers the newest request of the kind, and may answer the same one twice. It throws if there
  // is none or if the request does not accept the data, so a wrong fixture cannot pass for a page
  // that shows nothing.
  async function answer(data: unknown, type?: FetchAction['type']) {
    const request = asked(type).at(-1);
    if (!request?.expects({ data })) throw new Error('Nobody asked for such an answer');
    await dispatch(request.nextAction({ data }, request.nextActionParams));
  }
  /** The first request of the kind fails, however many have followed. */
  async function fail(type?: FetchAction['type']) {
    const [request] = asked(type);
    // Unlike `answer`, this does nothing when no such request was made.
    if (request) await dispatch(request.errorAction({ message: 'Off' }, request.nextActionParams));
  }
  // Replaces the whole cart of the week by a single line. To hold another product is thus also the
  // way to take the dish out of the box, as the tests do with `MK-SOUP`.
  const holds = (product: Partial<CartLineProduct>, deliveryDate = WEEK) =>
    dispatch(setCart(aCart({ items: [aCartLine({ product })] }), { deliveryDate }));
  const avoids = (value: AllergenKey) =>
    dispatch(
      addAppliedFilter({ id: value, label: value, type: 'allergens', itemType: 'item', value }),
    );
  return { asked, answer, fail, holds, avoids, dispatch };
}

const price = () => screen.getByTestId('product-detail__price');
const protein = (name: RegExp) => screen.getByRole('radio', { name });
/**
 * The bar may rightly be absent, so this gives null, while `price` and `protein` throw when they
 * find nothing.
 */
const bar = () => screen.queryByTestId('product-detail__button');
/**
 * The source is turned into text, so a test can look for an address without knowing the shape of
 * the object around it.
 */
const addressesOf = (testID: string) =>
  screen.getAllByTestId(testID).map(({ props }) => JSON.stringify(props.source));

// The product's own week goes before the week passed along with it, and the selected week serves
// when neither is given. The last row expects the slash of a SKU to be encoded, so that it stays
// one segment of the path.
test.each([
  [{ productDeliveryDate: OLDER_WEEK }, `/api/product/${SKU}`, OLDER_WEEK],
  [{ productDeliveryDate: WEEK, deliveryDate: OLDER_WEEK }, `/api/v2/product/${SKU}`, WEEK],
  [{ productSKU: '../user' }, '/api/v2/product/..%2Fuser', WEEK],
])('opened with %j the page asks %p, once', async (params, path, deliveryDate) => {
  const { asked } = await openPage(params);
  // `toMatchObject` also compares the length of an array, so a second request would fail here.
  expect(asked()).toMatchObject([
    {
      url: expect.stringContaining(path),
      params: {
        deliveryDate,
        type: 'recipe',
        plan: 'family_4_4',
        province: 'QC',
        membershipCode: 'flex',
      },
    },
  ]);
  expect(screen.getByTestId('product-detail-skeleton')).toBeOnTheScreen();
  expect(bar()).toBeNull();
});

test.each([
  [WEEK, 1],
  ['2024-01-21', 0],
])(
  'the page of a dish of %s leads to the cart %i times: only if that is its own',
  async (date, times) => {
    await openPage({ productDeliveryDate: date });
    expect(screen.queryAllByTestId('cart-button')).toHaveLength(times);
  },
);

describe('in a current week', () => {
  const calories = (value: number) => [{ name: 'calories', value, unit: '' }];
  // Prices are in cents per serving: shrimp at 450 against chicken at 150 makes the $3.00 that the
  // tests expect.
  const chicken = aProtein({ price: 150, allergens: [], nutrients: calories(600) });
  const shrimp = aProtein({
    sku: 'PR-SHRIMP',
    name: 'Shrimp',
    price: 450,
    isPrimary: false,
    allergens: ['Shellfish', 'Milk'],
    nutrients: calories(480),
  });
  // Shrimp comes first though it is not primary. A page that simply took the first protein would
  // fail the next test.
  const withProteins = aProductHit({ proteins: [shrimp, chicken] });

  test('price, allergens and calories follow the protein', async () => {
    await (await openPage()).answer(withProteins);
    expect(protein(/Chicken/)).toBeChecked();
    expect(price()).toHaveTextContent('Included with your plan');
    expect(screen.queryByText(/Contains/)).toBeNull();

    await fireEvent.press(protein(/Shrimp/));
    expect(price()).toHaveTextContent('+ $3.00 per serving');
    // The difference is told from the selected protein: with shrimp chosen, going back to chicken
    // saves 450 - 150 cents.
    expect(protein(/Chicken/)).toHaveTextContent(/Save \$3.00 per serving/);
    expect(screen.getByText('Contains: Shellfish, Milk')).toBeOnTheScreen();
    expect(screen.getByText('480 cals')).toBeOnTheScreen();
  });

  test('the protein in the box is shown, until the customer chooses; then no cart takes that back', async () => {
    const { answer, holds } = await openPage();
    await answer(withProteins);
    await holds({ sku: SKU, protein: [{ sku: 'PR-SHRIMP' }] });
    expect(protein(/Shrimp/)).toBeChecked();
    expect(screen.queryByText('Update now')).toBeNull();

    // From here on the choice differs from the box. The same cart arriving again must not undo it,
    // and the button offers an update.
    await fireEvent.press(protein(/Chicken/));
    await holds({ sku: SKU, protein: [{ sku: 'PR-SHRIMP' }] });
    expect(protein(/Chicken/)).toBeChecked();
    expect(screen.getByText('Update now')).toBeOnTheScreen();
    // What the swap changes in the bill, and not what the dish costs.
    expect(price()).toHaveTextContent('Save $3.00 per serving');
  });

  test('a choice that has been saved gives way to the box, which another page may change', async () => {
    const { answer, holds, dispatch } = await openPage();
    await answer(withProteins);
    await holds({ sku: SKU, protein: [{ sku: 'PR-CHICKEN' }] });
    await fireEvent.press(protein(/Shrimp/));
    const line = { product: { id: SKU, public_sku: SKU, protein: [shrimp] }, quantity: 1 };
    // A swap starts and then ends with the cart still holding chicken, which is how a save that
    // failed looks to the page.
    await dispatch(setPending(WEEK, { wanted: { [SKU]: line }, swapping: [SKU] }));
    await dispatch(setPending(WEEK, { wanted: {}, swapping: [] }));
    // It could not be saved, and can be tried again.
    expect(protein(/Shrimp/)).toBeChecked();

    // The box now agrees with the choice, which settles it. When the box then changes to chicken,
    // the page has to follow and not hold on to shrimp.
    await holds({ sku: SKU, protein: [{ sku: 'PR-SHRIMP' }] });
    await holds({ sku: SKU, protein: [{ sku: 'PR-CHICKEN' }] });
    expect(protein(/Chicken/)).toBeChecked();
  });

  const thisWeek = { user_id: 7, delivery_date: WEEK };
  test.each<[string, AppAction[]]>([
    ['a skip', [skipWeekSuccess({}, thisWeek), unskipWeekSuccess({}, thisWeek)]],
    ['a look at another week', [setDeliveryDate('2024-01-21'), setDeliveryDate(WEEK)]],
  ])(
    'a dish that is taken out can be put back as it was while its page is open, but not after %s',
    async (_, actions) => {
      const { answer, holds, dispatch } = await openPage();
      await answer(withProteins);
      await holds({ sku: SKU, protein: [{ sku: 'PR-SHRIMP' }] });
      // The stew leaves the box here. The page must remember that it was there with shrimp, for
      // chicken would be selected otherwise.
      await holds({ sku: 'MK-SOUP' });
      // The content service answers again, and each protein gets a new record.
      await dispatch(proteinsArrive());
      expect(protein(/Shrimp/)).toBeChecked();

      // Both rows end in the week they began with, open and selected, so only the passage through
      // another state can have made the page forget the shrimp.
      for (const action of actions) await dispatch(action);
      await answer(withProteins);
      await holds({ sku: 'MK-SOUP' });
      expect(protein(/Chicken/)).toBeChecked();
    },
  );

  // An avoided allergen changes the selection only where another protein is free of it. Chicken
  // has no shellfish, so it takes over; both hold milk in this fixture, so nothing is gained and
  // shrimp stays.
  test.each([
    ['shellfish', 'Chicken'],
    // It holds milk with either.
    ['milk', 'Shrimp'],
  ] as const)(
    'somebody who avoids %s, and takes the dish with shrimp out, can put it back with %s',
    async (avoided, expected) => {
      const { answer, holds, avoids } = await openPage();
      await answer(aProductHit({ proteins: [shrimp, { ...chicken, allergens: ['Milk'] }] }));
      await avoids(avoided);
      await holds({ sku: SKU, protein: [{ sku: 'PR-SHRIMP' }] });
      // While the dish is in the box, the page shows what is really there, even if the customer
      // avoids it.
      expect(protein(/Shrimp/)).toBeChecked();
      await holds({ sku: 'MK-SOUP' });
      expect(protein(new RegExp(expected))).toBeChecked();
    },
  );

  test('no protein is told of before the box has been read', async () => {
    const { answer, asked, fail, holds } = await openPage(
      { showAddToCartButton: false },
      { unread: true },
    );
    await answer(withProteins);
    // The product has arrived, but the cart has not, and the placeholder has to stay: to draw
    // chicken now might contradict the box.
    expect(asked('cart/FETCHING')).toHaveLength(1);
    expect(screen.getByTestId('product-detail-skeleton')).toBeOnTheScreen();

    await fail('cart/FETCHING');
    expect(screen.getByText('We couldn’t load the protein options.')).toBeOnTheScreen();
    // With the protein unknown, the allergens of shrimp are only possible ones, hence "May
    // Contain". Calories could be 600 or 480, so none are given.
    expect(screen.getByText('May Contain: Shellfish, Milk')).toBeOnTheScreen();
    expect(screen.queryByText(/cals/)).toBeNull();
    expect(bar()).toBeNull();

    await fireEvent.press(screen.getByText('Try again'));
    // The cart arrives with the dish in it, and the swap to chicken is then offered although the
    // page was opened with `showAddToCartButton: false`.
    await holds({ sku: SKU, protein: [{ sku: 'PR-SHRIMP' }] });
    expect(protein(/Shrimp/)).toBeChecked();
    expect(screen.getByText('Contains: Shellfish, Milk')).toBeOnTheScreen();
    await fireEvent.press(protein(/Chicken/));
    expect(screen.getByText('Update now')).toBeOnTheScreen();
  });

  test('the page goes on with what was pressed in the sheet, until its box is closed', async () => {
    const { answer, dispatch } = await openPage({ pressedSku: 'PR-SHRIMP' });
    await answer(withProteins);
    expect(protein(/Shrimp/)).toBeChecked();
    // Once the cutoff has passed, the pressed protein no longer counts and the selection returns
    // to chicken. The press that follows must change nothing.
    await dispatch(setCutoffPassed([WEEK], [WEEK]));
    expect(protein(/Chicken/)).toBeChecked();
    await fireEvent.press(protein(/Shrimp/));
    expect(protein(/Chicken/)).toBeChecked();
  });

  test('a dish that is in the box without its extras shows what it holds by itself', async () => {
    const { answer, holds } = await openPage();
    await answer(aProductHit({ proteins: [shrimp], allergens: ['Soy'] }));
    expect(screen.getByTestId('protein-customizable-label')).toBeOnTheScreen();
    // A null protein means the dish is in the box plain. It selects "No meat" and leaves only the
    // dish's own soy, without the shellfish and milk of the shrimp.
    await holds({ sku: SKU, protein: null });
    expect(protein(/No meat/)).toBeChecked();
    expect(screen.getByText('Contains: Soy')).toBeOnTheScreen();
    expect(screen.queryByText('Update now')).toBeNull();
  });

  // The expected texts are those of neighbouring elements run together: `$4.00$5.002 bags` is the
  // price, the price before the sale, and the amount. The ready meal is divided by its portions,
  // 24.98 / 2 = 12.49.
  const onSale = { price: 4, price_base: 5, promo: { is_on_promo: true } };
  test.each<[string, Partial<ProductHit>, string]>([
    [
      'a ready meal for two, by the serving',
      { type: 'H&E', portions: [2], QC: { price: 24.98 } },
      '$12.49 per serving',
    ],
    [
      'a grocery on sale',
      { type: 'PL', retail_unit: 'bag', quantity: 2, QC: onSale },
      '$4.00$5.002 bags',
    ],
    ['a sample', { type: 'PL', QC: { price: 0 } }, 'FREE1 unit'],
  ])('prices %s', async (_, fields, text) => {
    await (await openPage()).answer(aProductHit(fields));
    expect(price()).toHaveTextContent(text);
  });

  test.each<[string, ProductDetailParams, Partial<ProductHit>]>([
    ['not sold in the province', {}, { QC: undefined }],
    [
      'opened only to be looked at',
      { showAddToCartButton: false, productDeliveryDate: '2024-02-04' },
      {},
    ],
    ['of a week that is over', { productDeliveryDate: '2024-02-04' }, {}],
  ])('a product that is %s cannot be added', async (_, params, fields) => {
    await (await openPage(params)).answer(aProductHit(fields));
    expect(screen.getByText('Harvest stew')).toBeOnTheScreen();
    expect(bar()).toBeNull();
  });

  test('a request of another week that fails late takes no page away', async () => {
    const { answer, fail, dispatch } = await openPage();
    await dispatch(setDeliveryDate('2024-01-21'));
    await answer(aProductHit());
    // `fail` takes the oldest request, the one for January 14, while `answer` has just served the
    // newer one for January 21. The late error must not replace the product on the screen.
    await fail();
    expect(screen.getByText('Harvest stew')).toBeOnTheScreen();
  });

  test('without a subscription there is a button, but no price', async () => {
    // `AddToCartBar` leaves the price out for a user without a scheduled subscription, but draws
    // the button all the same.
    await (await openPage({}, { user: aUser() })).answer(withProteins);
    expect(bar()).toBeOnTheScreen();
    expect(screen.queryByTestId('product-detail__price')).toBeNull();
  });

  test('the recipe is drawn as plain words', async () => {
    // The title is encoded twice and must be decoded twice: `&amp;amp;` becomes `&amp;`, then `&`.
    // In the description both real and encoded tags have to go, while the `<` of `1 < 2` is text
    // and stays. The second step is empty and must add no picture.
    const steps = [
      {
        title: { title: 'Salt &amp;amp; pepper' },
        description: '<p>Stir &lt;b&gt;well&lt;/b&gt;, <i>gently</i>: 1 < 2.<br/>Serve.</p>',
        images: [{ 'webp-x2s': '/first.webp' }],
        image: { 'webp-x2s': '/last.webp' },
      },
      { title: {}, description: null },
    ];
    await (await openPage()).answer(aProductHit({ steps }));
    await fireEvent.press(screen.getByText('Follow the recipe'));
    expect(screen.getByText('Salt & pepper')).toBeOnTheScreen();
    expect(screen.getByText('Stir well, gently: 1 < 2. Serve.')).toBeOnTheScreen();
    expect(addressesOf('recipe-screen__picture')).toEqual([
      expect.stringContaining(`${imageDomainWithoutSlash}/first.webp`),
      expect.stringContaining(`${imageDomainWithoutSlash}/last.webp`),
    ]);
  });
});

describe('in an older week', () => {
  // A record of the older catalogue, priced in dollars and not in cents. Each protein is a variant
  // with a record and SKU of its own, so a swap in these tests changes the SKU in the box, not a
  // `protein` field.
  const aRecord = (
    sku: string,
    fields: Partial<ProductDetailRecord> = {},
  ): ProductDetailRecord => ({
    id: sku,
    skus: [{ sku: `KIT-${sku}` }, { sku }],
    legacyType: 'recipe',
    name: 'Stew',
    price: { displayPrice: 11.49 },
    ...fields,
  });
  const withBeef = aRecord('MK-STEW-BEEF', { name: 'Beef stew', price: { displayPrice: 13.49 } });
  const openOlder = () => openPage({ productDeliveryDate: OLDER_WEEK });

  test('the page shows the variant in the box, then the one that is tapped', async () => {
    const { answer, holds } = await openOlder();
    await answer(aRecord(SKU));
    await answer([aRecord(SKU), withBeef], 'variants/FETCHING');
    expect(price()).toHaveTextContent('$11.49per serving');

    await holds({ sku: 'MK-STEW-BEEF' }, OLDER_WEEK);
    expect(price()).toHaveTextContent('$13.49per serving');
    await fireEvent.press(protein(/^Stew/));
    // The saving is the variant in the box less the one tapped: 13.49 - 11.49 = 2.00.
    expect(price()).toHaveTextContent('Save $2.00 per serving');
    expect(screen.getByText('Update now')).toBeOnTheScreen();

    // The tapped variant reaches the box, which settles the choice. The beef that follows is
    // therefore shown at once.
    await holds({ sku: SKU }, OLDER_WEEK);
    await holds({ sku: 'MK-STEW-BEEF' }, OLDER_WEEK);
    expect(price()).toHaveTextContent('$13.49per serving');

    // It can be put back as it was.
    await holds({ sku: 'MK-SOUP' }, OLDER_WEEK);
    expect(price()).toHaveTextContent('$13.49per serving');
  });

  // The same rule as in a current week: shrimp gives way to plain stew for those who avoid
  // shellfish, whichever of the two was opened, but not for those who avoid milk, which both
  // contain.
  test.each([
    ['shellfish', SKU, 'Stew'],
    ['shellfish', 'MK-STEW-SHRIMP', 'Stew'],
    ['milk', SKU, 'Shrimp stew'],
  ] as const)(
    'somebody who avoids %s, and takes out a dish that was opened as %s, can put back: %s',
    async (avoided, productSKU, expected) => {
      const holding = (...names: string[]) => ({
        allergens: { contains: names.map((name) => ({ name })) },
      });
      const stew = aRecord(SKU, holding('Milk'));
      const withShrimp = aRecord('MK-STEW-SHRIMP', {
        name: 'Shrimp stew',
        ...holding('Milk', 'Shrimp'),
      });
      const { answer, holds, avoids } = await openPage({
        productSKU,
        productDeliveryDate: OLDER_WEEK,
      });
      await answer(productSKU === SKU ? stew : withShrimp);
      // In whatever order they come.
      await answer([withShrimp, stew], 'variants/FETCHING');
      await avoids(avoided);
      await holds({ sku: 'MK-STEW-SHRIMP' }, OLDER_WEEK);
      expect(protein(/^Shrimp stew/)).toBeChecked();
      await holds({ sku: 'MK-SOUP' }, OLDER_WEEK);
      expect(protein(new RegExp(`^${expected}`))).toBeChecked();
    },
  );

  test('variants that failed to load are asked for again before the dish can be added', async () => {
    const { answer, asked, fail } = await openOlder();
    // The swappable ingredient tells that the dish has variants, so their absence matters: without
    // them the page can name neither the allergens for certain nor what would be added.
    const swappable = { swappable_ingredients: [{ code: 'beef' }] };
    await answer(aRecord(SKU, { ...swappable, allergens: { contains: [{ name: 'Fish' }] } }));
    await fail('variants/FETCHING');
    expect(bar()).toBeNull();
    // Another variant may be in the box.
    expect(screen.queryByText(/Contains/)).toBeNull();
    await fireEvent.press(screen.getByText('Try again'));
    // The failed request is still counted, so two means exactly one retry.
    expect(asked('variants/FETCHING')).toHaveLength(2);
    await answer([aRecord(SKU), withBeef], 'variants/FETCHING');
    expect(bar()).toBeOnTheScreen();
  });

  test('a product without a protein to choose does not miss its variants', async () => {
    const { answer, fail } = await openOlder();
    // The type makes the difference from the test above: for a plain product the failure shows no
    // notice and keeps the button.
    await answer(aRecord(SKU, { legacyType: 'product' }));
    await fail('variants/FETCHING');
    expect(screen.queryByText('Try again')).toBeNull();
    expect(bar()).toBeOnTheScreen();
  });

  test('it lists what it has names and amounts for', async () => {
    const { answer } = await openOlder();
    // Vitamin C is given but not expected in the list, nor is sodium with its amount of 0. The
    // null among the allergens has to be passed over without an error.
    await answer(
      aRecord(SKU, {
        nutrition: { calories: 520, fiber: '4 g', vitaminC: '2 mg', sodium: 0 },
        ingredients: [
          { id: 1, size: '2 tbsp', name: 'olive oil' },
          { id: 2, size: '', name: 'salt' },
        ],
        allergens: { contains: [null, { name: 'Milk' }], mayContain: [{ name: 'Peanuts' }] },
        steps: [
          {
            images: [
              { path: 'steps/', filename: 'one' },
              { path: 'steps/', url: 'https://a.example/2' },
            ],
          },
        ],
      }),
    );
    expect(screen.getByTestId('product-detail__nutrition')).toHaveTextContent(
      'Nutrition520 calsCalories520Fibres4 g',
    );
    for (const text of ['2 tbsp olive oil', 'salt', 'Contains: Milk', 'May Contain: Peanuts']) {
      expect(screen.getByText(text)).toBeOnTheScreen();
    }
    await fireEvent.press(screen.getByText('Follow the recipe'));
    // A picture given by path and file name gets the base address in front and `.jpg` behind; one
    // with a full address is used as it stands, and its path is ignored.
    expect(addressesOf('recipe-screen__picture')).toEqual([
      expect.stringContaining(`${IMAGE_BASE_URL}steps/one.jpg`),
      expect.stringContaining('https://a.example/2'),
    ]);
  });
});
