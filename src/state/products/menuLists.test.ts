/*
 * Runs the real middlewares and reducers for products and categories in a test store, with the
 * network played by hand. `aMenu` signs a customer in, loads the categories and records the
 * requests that follow; a test then answers or fails them in the order it likes and reads the
 * result through selectors. Prices differ by plan and province, so a single number tells whose
 * menu is being shown. The later tests use the same store for category pages, sample meals,
 * variants and recommendations.
 */
import { expiryMiddleware } from '@/store/expiryMiddleware';
import { aProductHit } from '@/testing/aProduct';
import { aStore } from '@/testing/aStore';
import { aSubscriber } from '@/testing/aUser';
import { aUserCart } from '@/testing/aWeek';
import { fetchCategories, setCategories, setCategoriesError } from '../categories/actions';
import { categoryMiddleware } from '../categories/middleware';
import { selectCategories } from '../categories/selectors';
import type { FetchAction } from '../contract';
import { fetchProductCategoryV2 } from '../product/actions';
import { selectCurrentProducts } from '../product/reducer';
import { fetchProductsByCategoryCodeV2 } from '../productsV2/actions';
import {
  fetchCartRecommendations,
  fetchWeeklySummaryRecommendationsV2,
} from '../recommendations/actions';
import { selectRecommendations } from '../recommendations/reducer';
import { setUser } from '../user/actions';
import { fetchProductVariants } from '../variants/actions';
import { fetchAllProducts } from './actions';
import { productsMiddleware } from './middleware';
import { selectCategoryProductsEntry } from './selectors';

const DATE = '2025-03-04';
const MEALS = '3MKAllMeals';
const OFFLINE = { message: 'Network request failed' };

const aCategory = (code: string, shelves: string[]) => ({
  items: [
    {
      code,
      title: code,
      subcategoriesCollection: { items: shelves.map((each) => ({ code: each })) },
    },
  ],
});
/**
 * The empty `category1` yields no category, so the groceries end up at index 0 of the selected
 * categories and the meals at index 1.
 */
const content = {
  data: {
    category0: aCategory('3Grocery', ['bakery']),
    category1: { items: [] },
    category3: aCategory(MEALS, ['classic', 'veggie', 'family']),
  },
};

/**
 * In QC a dish costs 9 on family_4_4 and 12 on classic_2_3, and in BC 10 on family_4_4. The three
 * numbers differ so that a price left over from another customer shows up.
 */
const aDish = (sku: string, ...shelves: string[]) =>
  aProductHit({
    sku,
    image: `${sku}.jpg`,
    categories_hierarchy: { L2: shelves.map((shelf) => `${MEALS} > ${shelf}`) },
    QC: { plan_prices: { family_4_4: 9, classic_2_3: 12 } },
    BC: { plan_prices: { family_4_4: 10 } },
  });
/**
 * Nothing is filed under veggie, which makes it the empty shelf in the tests below.
 */
const menu = { data: { products: [aDish('stew', 'classic', 'family'), aDish('tacos', 'family')] } };

/**
 * The product code is the part of the tag before the first underscore, "family" for "family_4_4".
 * The number of portions stays 4 whatever the tag says.
 */
function onPlan(plan_tag: string, province_code = 'QC') {
  const product = { id: 1, code: plan_tag.split('_')[0] ?? '', plan_tag, number_of_portions: 4 };
  const subscriptions = [{ state: 'ACTIVE', subscription_type: 'SCHEDULED', product }];
  return setUser(aSubscriber({ province_code, subscriptions }));
}

function aMenu(plan = 'family_4_4') {
  const sent: FetchAction[] = [];
  const store = aStore(
    expiryMiddleware,
    () => (next) => (action) => {
      // The recorder stands behind the expiry middleware, so a request held back there is not
      // counted. It has to pass the action on, or the reducers would never see the list as being
      // fetched.
      if ('fetch' in action) sent.push(action);
      next(action);
    },
    productsMiddleware,
    categoryMiddleware,
  );
  const requests = (code = MEALS) =>
    sent.filter((action) => action.type === 'products/FETCHING' && action.L1CatCode === code);
  // The default is looked up at each call, so it means the latest request for the meals at that
  // moment. Having none is an error in the test and throws, where `fail` quietly does nothing.
  const answer = (request = requests().at(-1), reply: unknown = menu) => {
    if (!request) throw new Error('Nothing was asked');
    // The success action is built from the request's own parameters, so a late answer still
    // belongs to the plan it was asked for. The expiry options go along with it.
    const { fetch, expiryOptions } = request;
    store.dispatch({ ...fetch.nextAction(reply, fetch.nextActionParams), expiryOptions });
  };
  const fail = (request = requests().at(-1)) => {
    if (request) store.dispatch(request.fetch.errorAction(OFFLINE, request.fetch.nextActionParams));
  };
  // Sends a request and answers it at once, for lists that `requests` does not pick out.
  const ask = (request: FetchAction, reply: unknown) => {
    store.dispatch(request);
    answer(request, reply);
  };
  const entry = (code = MEALS) => selectCategoryProductsEntry(store.getState(), code, DATE);
  // Reads the first meal of the first section, which is stew in these tests: 9 for a family in QC.
  // It is undefined while there are no products.
  const price = () => entry()?.categoryProducts?.subcategories[0]?.products[0]?.price.displayPrice;
  // The customer has to be known before the categories arrive, because they set off the product
  // requests, which carry her plan and province.
  store.dispatch(onPlan(plan));
  store.dispatch(setCategories(content, { deliveryDate: DATE, userPlan: plan }));
  return { ...store, requests, answer, fail, ask, entry, price };
}

test('the categories of a date bring their products, the customer’s own plan first', () => {
  const { dispatch, requests, answer, entry, getState } = aMenu();
  expect(requests('3Grocery')).toHaveLength(1);
  // The products are asked for under the category of the plan but filed under the parent category,
  // which is where `entry` looks for them.
  expect(requests()[0]?.fetch.params).toMatchObject({
    categoryCode: '3MKPlanFamily',
    parentCategoryCode: MEALS,
    plan: 'family',
    province: 'QC',
    deliveryDate: DATE,
    weekNumber: 530,
  });

  // Stew is filed on two shelves and shows up in both. Veggie has no dish, so it gets no group,
  // although it stays among the categories with a null picture.
  answer();
  const groups = entry()?.categoryProducts?.subcategories;
  expect(
    groups?.map(({ category, products }) => [category.code, ...products.map(({ sku }) => sku)]),
  ).toEqual([
    ['family', 'stew', 'tacos'],
    ['classic', 'stew'],
  ]);
  const pictures = () =>
    selectCategories(getState(), DATE)[1]?.subcategories.map((each) => [each.slug, each.imageSrc]);
  const found = [
    ['family', 'stew.jpg'],
    ['classic', 'stew.jpg'],
    ['veggie', null],
  ];
  expect(pictures()).toEqual(found);

  // The categories are read again an hour later, the products not if they are younger than that.
  dispatch(setCategories(content, { deliveryDate: DATE, userPlan: 'family_4_4' }));
  // The content read the second time has no pictures, so they must be found again from the
  // products already held, without a second request.
  expect([pictures(), requests().length]).toEqual([found, 1]);
});

// The last row is a plan that has no category of its own and gets the classic one.
test.each([
  ['heatneat_1_8', '3MKReadyToEat'],
  ['Zipora_2_3', '3MKPlanEasyPrep'],
  ['brandnew_2_3', '3MKPlanClassic'],
])('the plan %p gets the products of %p', (plan, category) => {
  expect(aMenu(plan).requests()[0]?.fetch.url).toMatch(new RegExp(`/products/${category}$`));
});

test('a fresh list is not asked for again, a failed one is, and neither touches the other', () => {
  const { dispatch, requests, answer, fail, entry, price } = aMenu();
  answer();
  // Only the grocery request fails, which leaves one fresh and one failed list side by side.
  fail(requests('3Grocery')[0]);
  expect([entry()?.state, entry('3Grocery')?.state]).toEqual(['DEFAULT', 'ERROR']);

  dispatch(fetchAllProducts(DATE));
  // The meals stay at one request, while the groceries go from one to two and are being fetched
  // again.
  expect([requests().length, requests('3Grocery').length]).toEqual([1, 2]);
  expect([entry()?.state, entry('3Grocery')?.state, price()]).toEqual(['DEFAULT', 'FETCHING', 9]);
});

test('a refresh that fails leaves the menu as it was', () => {
  const { dispatch, getState, answer, fail, entry, price } = aMenu();
  answer();
  // Without this the menu would still count as fresh and would not be asked for again, so there
  // would be no refresh to fail.
  dispatch({ type: 'expiry/EXPIRY_CLEAR_ALL' });
  dispatch(fetchAllProducts(DATE));
  fail();
  dispatch(fetchCategories({ deliveryDate: DATE }));
  dispatch(setCategoriesError(OFFLINE, { deliveryDate: DATE }));
  // The error is recorded beside the old products, not in place of them: the price is still 9 and
  // both categories are still there.
  expect([entry()?.state, price()]).toEqual(['ERROR', 9]);
  expect(selectCategories(getState(), DATE)).toHaveLength(2);
});

// Every answer here is the same menu, so a change of price can only come from the plan or province
// it is read for.
describe('prices follow the customer', () => {
  test.each([
    ['to another plan', onPlan('classic_2_3'), 12],
    ['to another province', onPlan('family_4_4', 'BC'), 10],
  ])('%s and back, within minutes', (_, change, newPrice) => {
    const { dispatch, answer, price } = aMenu();
    answer();
    dispatch(change);
    // The old price has to go as soon as the customer changes, before the new answer is in.
    expect(price()).toBeUndefined();
    answer();
    expect(price()).toBe(newPrice);

    // Going back must bring the first price again, although that menu was loaded only moments
    // before.
    dispatch(onPlan('family_4_4'));
    answer();
    expect(price()).toBe(9);
  });

  test('also when the old plan’s answer is the last to arrive', () => {
    const { dispatch, requests, answer, price } = aMenu();
    dispatch(onPlan('classic_2_3'));
    // The second request belongs to classic_2_3 and the first to family_4_4. Answered in this
    // order, the price must stay at 12 and not turn into 9.
    answer(requests()[1]);
    answer(requests()[0]);
    expect(price()).toBe(12);
  });

  test('but a day on which she gets no box, looked at before she signed in, is left alone', () => {
    const { dispatch, requests } = aMenu('classic_2_3');
    const aBoxOn = (date: string) => setUser(aSubscriber({ carts: [aUserCart(date)] }));
    // Her only box is on another day, so the menu already loaded for DATE is not asked for again.
    dispatch(aBoxOn('2025-03-11'));
    expect(requests()).toHaveLength(1);
    dispatch(onPlan('classic_2_3'));
    dispatch(aBoxOn(DATE));
    // The last two changes of customer add two requests to the first one.
    expect(requests()).toHaveLength(3);
  });

  test('but the same record, read again, costs no request', () => {
    const { dispatch, requests, answer, price } = aMenu();
    answer();
    dispatch(onPlan('family_4_4'));
    // Setting an equal customer again neither clears the products nor sends anything.
    expect([requests().length, price()]).toEqual([1, 9]);
  });
});

describe('the other lists', () => {
  const shopper = { deliveryDate: DATE, province: 'QC', plan: 'family_4_4' };

  test('each category page keeps its own products, until the plan changes', () => {
    const { ask, dispatch, getState } = aMenu();
    const page = (categoryCode: string) =>
      fetchProductCategoryV2({ ...shopper, categoryCode, recommendationEngine: 'v3' });
    // One page is answered and the other left waiting, which shows that they don't share an entry.
    ask(page('family'), menu);
    dispatch(page('veggie'));
    expect(selectCurrentProducts(getState(), DATE, 'family')?.products).toHaveLength(2);
    expect(selectCurrentProducts(getState(), DATE, 'veggie')?.state).toBe('FETCHING');

    // A new plan makes the stored pages wrong in price, so they are dropped and not merely marked
    // as old.
    dispatch(onPlan('classic_2_3'));
    expect(selectCurrentProducts(getState(), DATE, 'family')).toBeUndefined();
  });

  test('a plan’s sample meals are listed shelf by shelf', () => {
    const { ask, getState } = aMenu();
    // Taken from the state and not from the content, because there the shelves already have the
    // plan's own one in front.
    const L2Categories = selectCategories(getState(), DATE)[1]?.subcategories;
    ask(
      fetchProductsByCategoryCodeV2({
        ...shopper,
        categoryCode: 'x',
        L1CatCode: MEALS,
        L2Categories,
      }),
      menu,
    );
    const products = getState().productsV2Reducer[MEALS]?.[DATE]?.default?.products;
    // The list is flat and keeps repeats: stew and tacos from family, then stew again from
    // classic.
    expect(products?.map(({ sku }) => sku)).toEqual(['stew', 'tacos', 'stew']);
  });

  test('the two kinds of add-ons fail apart, and leave with the customer', () => {
    const { ask, fail, dispatch, getState } = aMenu();
    ask(fetchCartRecommendations(shopper), [{ id: 1, sku: 'milk', type: 'standalone-product' }]);
    // This request is never dispatched; `fail` needs only its error action. The cart's products
    // must survive the failure of the other list.
    fail(fetchWeeklySummaryRecommendationsV2(shopper));
    expect(selectRecommendations(getState(), 'cartRecommendations', DATE)?.products).toHaveLength(
      1,
    );
    expect(selectRecommendations(getState(), 'weeklySummaryRecommendations', DATE)?.state).toBe(
      'ERROR',
    );

    // Signing out empties the whole slice, the failed list as well as the loaded one.
    dispatch({ type: 'login/CLEAR' });
    expect(getState().recommendationsReducer).toEqual({});
  });

  test.each([
    ['product/CLEAR', 'productReducer'],
    ['variants/CLEAR', 'variantsReducer'],
    ['recommendations/CLEAR', 'recommendationsReducer'],
    ['recommendations/CART_RECOMMENDATIONS_CLEAR', 'recommendationsReducer'],
  ] as const)('%s empties %s and nothing else', (type, slice) => {
    const { dispatch, getState } = aMenu();
    // Three requests, left unanswered, put an entry into each of the three slices, so that every
    // clearing action has something to remove.
    dispatch(fetchProductCategoryV2({ ...shopper, categoryCode: 'family' }));
    dispatch(fetchProductVariants({ sku: 'stew' }));
    dispatch(fetchWeeklySummaryRecommendationsV2(shopper));
    const held = getState();
    expect(held[slice]).not.toEqual({});
    dispatch({ type });
    // Comparing the whole state also catches an action that empties or changes a slice other than
    // its own.
    expect(getState()).toEqual({ ...held, [slice]: {} });
  });
});
