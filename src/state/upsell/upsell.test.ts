/*
 * Drives the upsell slice through a test store: a test dispatches actions in a chosen order and
 * then looks at the slice, at the selectors or at the list of recorded actions. In the price tests
 * no request goes out; a helper takes the newest recorded request and dispatches that request's
 * own success or error action. Where a lost answer or a real purchase matters, the store gets the
 * fetch middleware and a mocked API instead. Many tests change nothing but the order of arrival,
 * because user record, price list, cards and past subscription may come in different orders.
 * Choices are checked per purchase, sign-up or reactivation.
 */
import { navigationRef } from '@/navigation/navigationRef';
import { toast } from '@/services/toast';
import { fetchMiddleware } from '@/store/fetchMiddleware';
import { aCoupon } from '@/testing/aCoupon';
import { anApiPlan, aPlan, aPriceList, aSubscribedPlan, plansArrive } from '@/testing/aPlan';
import { aStore } from '@/testing/aStore';
import { aGuest, anAddress, aSubscriber, aUser } from '@/testing/aUser';
import { mockApi } from '@/testing/mockApi';
import { ask } from '../ask';
import { setContentfulContent } from '../cms/actions';
import { cmsMiddleware } from '../cms/middleware';
import type { AppAction, FetchRequest, RootState } from '../contract';
import { clear as clearCoupons, setCoupon } from '../coupon/actions';
import { couponMiddleware } from '../coupon/middleware';
import { saveUserAddress, setUser, setUserDeliveryDate, setUserError } from '../user/actions';
import { userMiddleware } from '../user/middleware';
import type { SubscriptionModel } from '../user/types';
import * as upsell from './actions';
import type { Purchase } from './choices';
import { selectFirstDate } from './firstDate';
import { upsellMiddleware } from './middleware';
import { selectOwnPlan } from './ownPlan';
import { selectSelectedPlan } from './selectedPlan';
import { selectCurrentPlan, selectIsPastAwaited, selectPlanPricePerPortion } from './selectors';
import { subscribe } from './subscribe';
import { selectSubscriptionBody } from './subscriptionBody';

// Jest hoists this call above the imports, so a module that imports the prompt gets this stub,
// which resolves at once and asks for no permission.
jest.mock('../user/notifications/promptForNotifications', () => ({
  checkAndPromptForNotificationPermission: () => Promise.resolve(),
}));

/**
 * The failure that tests hand to a request's error action.
 */
const OFFLINE = { message: 'Network request failed' };
/**
 * A tag reads family, servings, recipes: classic_4_3 is four servings of three recipes. Tags of
 * one family stand side by side, because a test flattens the grouped plans and expects this very
 * order back.
 */
const TAGS = ['classic_2_3', 'classic_2_4', 'classic_4_3', 'family_4_3', 'heatneat_1_6'];

/**
 * The state stays ACTIVE even where a test hands this over as a past subscription; there it is the
 * action carrying it that makes it past.
 */
const subscriptionTo = (tag: string): SubscriptionModel => ({
  id: 90,
  state: 'ACTIVE',
  subscription_type: 'SCHEDULED',
  product: aSubscribedPlan(tag),
});

/**
 * Keeps the order of dispatch, so the last entry is the newest request. The check for `fetch` also
 * narrows the action's type.
 */
const requestsIn = (actions: readonly AppAction[], type: string): FetchRequest[] =>
  actions.flatMap((action) => (action.type === type && 'fetch' in action ? [action.fetch] : []));

describe('plan prices', () => {
  // Dispatching this twice with the same province stands for reading an unchanged user record
  // again.
  const subscriberIn = (province_code: string, tag = 'family_4_3') =>
    setUser(
      aSubscriber({
        addresses: [anAddress({ province_code })],
        subscriptions: [subscriptionTo(tag)],
      }),
    );

  // Builds a store without the fetch middleware, so a request for prices stays open until the test
  // calls `answer` or `fail`. This lets a test put a move, a coupon or new cards between question
  // and answer.
  function shop() {
    const store = aStore(couponMiddleware, userMiddleware, upsellMiddleware, cmsMiddleware);
    const requests = () => requestsIn(store.actions, 'upsell/PLAN_PRICES_FETCHING');
    // Throws when nothing was asked, so that a test can't answer a request that the middleware
    // failed to make.
    const latest = () => {
      const request = requests().at(-1);
      if (!request) throw new Error('No prices were asked for');
      return request;
    };
    return {
      ...store,
      // Writes a request as its parameter values in one string: a province alone gives "ON", a
      // province with a coupon "ON SAVE20". The trim removes the gap that an empty value leaves at
      // either end.
      asked: () =>
        requests().map(({ params }) =>
          Object.values(params ?? {})
            .join(' ')
            .trim(),
        ),
      // Gives the plans of all five tags the same price and passes the request's own parameters
      // back with them, as an answer needs to tell what it was asked for.
      answer(price_per_portion = '11.49') {
        const plans = TAGS.map((tag) => anApiPlan(tag, { pricing: { price_per_portion } }));
        store.dispatch(latest().nextAction(aPriceList(...plans), latest().nextActionParams));
      },
      // A failed request stays in the list, so a second call without a new request would fail the
      // same one again.
      fail: () => store.dispatch(latest().errorAction(OFFLINE, latest().nextActionParams)),
    };
  }

  // The province alone doesn't decide whether prices are still good. An unchanged record asks
  // nothing, while a new postal code within BC leads to a second request for BC.
  test('are read once, and again after a move and for the next customer', () => {
    const { dispatch, getState, asked, answer } = shop();
    dispatch(subscriberIn('ON'));
    answer('9.99');
    dispatch(subscriberIn('ON'));
    expect(asked()).toEqual(['ON']);
    dispatch(subscriberIn('BC'));
    answer('9.99');
    // In the country of the same province a fee is added.
    dispatch(saveUserAddress(anAddress({ province_code: 'BC', postal_code: 'V0A 1B0' })));
    dispatch(subscriberIn('BC'));
    answer('10.99');
    expect(selectPlanPricePerPortion(getState())).toBe(10.99);

    // The next customer lives in BC too, yet sees no price: 10.99 belonged to the one before, and
    // the fourth request is still open here.
    dispatch({ type: 'login/CLEAR' });
    dispatch(subscriberIn('BC'));
    expect(selectPlanPricePerPortion(getState())).toBeUndefined();
    expect(asked()).toEqual(['ON', 'BC', 'BC', 'BC']);
  });

  // Saving an address asks for no prices by itself. The state turns to FETCHING with the old 9.99
  // still readable, and the request follows when the user record is read again.
  test('wait after a move for a record that has the new address, and nobody buys meanwhile', () => {
    const { dispatch, getState, asked, answer } = shop();
    const moveTo = (postal_code: string) =>
      dispatch(saveUserAddress(anAddress({ province_code: 'BC', postal_code })));
    const shown = () => [selectOwnPlan(getState()).state, selectPlanPricePerPortion(getState())];
    dispatch(subscriberIn('BC'));
    answer('9.99');
    moveTo('V0A 1B0');
    expect([asked(), ...shown()]).toEqual([['BC'], 'FETCHING', 9.99]);
    dispatch(subscriberIn('BC'));
    answer('10.99');
    dispatch(subscriberIn('BC'));
    expect([asked(), ...shown()]).toEqual([['BC', 'BC'], 'SUCCESS', 10.99]);

    // A failed read of the record must not leave the customer waiting: once prices are answered,
    // the state is SUCCESS again.
    moveTo('V5K 0A1');
    dispatch(setUserError(OFFLINE));
    answer('9.99');
    expect(shown()).toEqual(['SUCCESS', 9.99]);
    dispatch(subscriberIn('BC'));
    // Here the address is saved after the record was read and has an empty province code, and no
    // further record follows. The state must still get back to SUCCESS.
    dispatch(saveUserAddress(anAddress({ province_code: '', postal_code: 'V0A 1B0' })));
    answer('10.99');
    expect(shown()).toEqual(['SUCCESS', 10.99]);
  });

  // Reading the delivery dates asks nothing while the address is unchanged, so the list stays at
  // one request. After the move further requests follow, four by the end, and the state remains
  // SUCCESS while they run and when one fails.
  test('that were read right after a move are checked once, and stay on the page if that fails', () => {
    const { dispatch, getState, asked, answer, fail } = shop();
    // Sends the stored user back unchanged, as an answer to the read of delivery dates would.
    const readTheRest = () => dispatch(setUserDeliveryDate(getState().userReducer.user ?? {}));
    dispatch(subscriberIn('BC'));
    answer('9.99');
    readTheRest();
    expect(asked()).toEqual(['BC']);

    dispatch(saveUserAddress(anAddress({ province_code: 'BC', postal_code: 'V0A 1B0' })));
    dispatch(subscriberIn('BC'));
    answer('9.99');
    readTheRest();
    expect(selectOwnPlan(getState()).state).toBe('SUCCESS');
    fail();
    expect(selectOwnPlan(getState()).state).toBe('SUCCESS');

    readTheRest();
    // A spy calls through until it gets a return value, so the argument still reads the real time.
    // From then on the clock stands five seconds ahead, until it is restored below.
    const later = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 5_000);
    answer('10.99');
    readTheRest();
    later.mockRestore();
    expect(selectPlanPricePerPortion(getState())).toBe(10.99);
    expect(asked()).toEqual(['BC', 'BC', 'BC', 'BC']);
  });

  // A change during a request does not start a second one beside it. The coupon set while "ON" is
  // open leads to "ON SAVE20" once "ON" is answered, and the cards that come during that one lead
  // to a third request.
  test('catch up with a coupon or with cards that came while they were being read', () => {
    const { dispatch, getState, asked, answer } = shop();
    dispatch({ type: 'login/SET_AUTHORIZATION', isAuthorized: true, params: {} });
    dispatch(subscriberIn('ON'));
    dispatch(setCoupon(aCoupon()));
    expect(asked()).toEqual(['ON']);
    answer();
    // One card, for a family that the price list doesn't have.
    const plansContainerCollection = { items: [{ planType: 'value' }] };
    dispatch(
      setContentfulContent(
        { data: { planPageCollection: { items: [{ plansContainerCollection }] } } },
        { contentType: 'planCardCollection', source: 'index' },
      ),
    );
    // The first call ends the request that was open when the cards came, the second ends the
    // repeated one.
    answer();
    answer();
    expect(asked()).toEqual(['ON', 'ON SAVE20', 'ON SAVE20']);
    // No card offers the subscriber's family: a coupon's prices keep it all the same.
    const codes = getState().upsellReducer.plans.map(({ code }) => code);
    // The price list has classic as well; it has no card, is not the subscriber's family, and is
    // left out.
    expect(codes).toEqual(['value', 'heatneat', 'family']);

    dispatch(clearCoupons());
    expect(asked().at(-1)).toBe('ON');
  });

  // The failed request for BC keeps the family known from ON, with state ERROR. Nothing is asked
  // again by itself, or an offline phone would ask without end; the next user record brings the
  // third request.
  test('that fail leave the plans, are not asked for in a circle, and come with the next user', () => {
    const { dispatch, getState, asked, answer, fail } = shop();
    dispatch(subscriberIn('ON'));
    answer();
    dispatch(subscriberIn('BC'));
    fail();
    expect(selectOwnPlan(getState())).toMatchObject({ state: 'ERROR', code: 'family' });
    expect(asked()).toEqual(['ON', 'BC']);
    dispatch(subscriberIn('BC'));
    expect(asked()).toEqual(['ON', 'BC', 'BC']);
  });

  // The coupon's prices failed, and the chosen plan comes with a price of its own. Clearing the
  // coupon must still ask for plain "ON" again, although the same question was answered before.
  test('that failed are read again when the coupon goes, also after a recommended plan was chosen', () => {
    const { dispatch, getState, asked, answer, fail } = shop();
    dispatch({ type: 'login/SET_AUTHORIZATION', isAuthorized: true, params: {} });
    dispatch(setUser(aUser({ addresses: [anAddress({ province_code: 'ON' })] })));
    answer('11.49');
    dispatch(setCoupon(aCoupon()));
    fail();
    dispatch(upsell.setSelectedPlan({ plans: [anApiPlan('classic_2_4')] }, FROM_CARD));
    dispatch(clearCoupons());
    expect(asked()).toEqual(['ON', 'ON SAVE20', 'ON']);
    answer('11.49');
    expect(selectOwnPlan(getState()).plan?.pricing.pricePerPortion).toBe('11.49');
  });

  // The guest's answer selects classic. When the subscriber's record and prices follow, the
  // selection has to move to their own family_4_3.
  test('select the plan of the customer who logs in, not the one that a guest was shown', () => {
    const { dispatch, getState, answer } = shop();
    dispatch(setUser(aGuest()));
    answer();
    expect(selectOwnPlan(getState()).code).toBe('classic');
    dispatch(subscriberIn('QC'));
    answer('0.00');
    expect(selectOwnPlan(getState()).plan?.planTag).toBe('family_4_3');
    expect(selectCurrentPlan(getState()).parentPlan.code).toBe('family');
    // A price of 0.00 counts as no price, so nothing is shown as free.
    expect(selectPlanPricePerPortion(getState())).toBeUndefined();
  });
});

/**
 * Marks a plan as chosen for the sign-up; without it the choice counts for the reactivation. The
 * first group may use this constant above its declaration, since test bodies run after the whole
 * module was evaluated.
 */
const FROM_CARD = { isGetToKnowYou: true };

/**
 * Gives undefined when the chosen family has no plan in the current list.
 */
const tagIn = (state: RootState, purchase: Purchase = 'reactivation') =>
  selectSelectedPlan(state, purchase).plan?.planTag;

/**
 * Dispatches the actions in the order given, with the upsell middleware alone. `slice` is a
 * snapshot taken after the last of them, so a test that dispatches more has to call `getState`
 * again.
 */
const after = (...actions: AppAction[]) => {
  const store = aStore(upsellMiddleware);
  actions.forEach(store.dispatch);
  return { ...store, slice: store.getState().upsellReducer };
};

describe('the slice', () => {
  // Closing the funnel empties the answers, here the goal, but not the price list, and choosing a
  // family afterwards doesn't narrow that list either.
  test('keeps every family when a plan is chosen after the funnel has closed', () => {
    const { slice } = after(
      plansArrive(TAGS),
      upsell.updateDietaryGoals('save-time'),
      upsell.clear(),
      upsell.setSelectedPlan({ code: 'classic' }),
    );
    expect(slice.plans.flatMap(({ plans }) => plans.map(({ planTag }) => planTag))).toEqual(TAGS);
    expect(slice.selectedOptions.goals).toEqual([]);
  });

  // Recipes are chosen before servings here, while the tag names servings first: three recipes and
  // four servings give classic_4_3.
  test('follows the choice of family, recipes and servings', () => {
    const { getState } = after(
      plansArrive(TAGS),
      upsell.selectPlan('classic'),
      upsell.selectRecipe(3),
      upsell.selectServing(4),
    );
    expect(tagIn(getState())).toBe('classic_4_3');
  });

  // A change of one number keeps the other. From classic_4_3, two servings give classic_2_3, and
  // then four recipes give classic_2_4.
  test('changes the size of the plan that a former subscriber had', () => {
    const { getState, dispatch } = after(
      setUser(aUser()),
      plansArrive(TAGS),
      upsell.setPastSubscriptionInfo(subscriptionTo('classic_4_3')),
      upsell.selectServing(2),
    );
    expect(tagIn(getState())).toBe('classic_2_3');
    dispatch(upsell.selectRecipe(4));
    expect(tagIn(getState())).toBe('classic_2_4');
  });

  // Preferences work as a toggle: the second "fish" removes the first and leaves quick and spicy.
  // The number of servings is replaced instead, so the later answer stands alone.
  test('takes an answer back that is given twice', () => {
    const { slice } = after(
      ...['fish', 'quick', 'spicy', 'fish'].map(upsell.updateSelectedOptions),
      upsell.updateNumberOfServings(['servings_2']),
      upsell.updateNumberOfServings(['servings_4']),
    );
    expect(slice.selectedOptions).toMatchObject({
      meal_preferences: ['quick', 'spicy'],
      dietary_prefs: [],
      numberOfServings: ['servings_4'],
    });
  });

  // The last column names the part of the slice in which the request keeps its state.
  test.each([
    ['recommendations', upsell.fetchRecommendedPlans({}), 'recommendedPlans'],
    ['a new subscription', upsell.createFlexSubscription({}), 'flex'],
    ['a change of plan', upsell.updateFlexSubscription(90, 4), 'flex'],
    ['a change of day', upsell.updateSubscriptionDeliveryDay(90, 'MONDAY'), 'flex'],
    ['a change of schedule', upsell.updateSubscriptionDeliverySchedule(90, 'MONDAY'), 'flex'],
  ] as const)('waits no longer for %s that failed', (_, request, field) => {
    // Looks through the values of the record rather than at `state` alone, since another field may
    // be marked as fetching too; after the failure none of them may still be.
    expect(Object.values(after(request).slice[field] ?? {})).toContain('FETCHING');
    const record = after(request, request.fetch.errorAction(OFFLINE, {})).slice[field];
    expect(record?.state).toBe('ERROR');
    expect(Object.values(record ?? {})).not.toContain('FETCHING');
  });

  // The answers arrive in reverse, and each carries the parameters of its own request. The late
  // one for vegetarian must leave the newer result in place.
  test('recommends for the latest answers, also when those to earlier ones come last', () => {
    const vegetarian = upsell.fetchRecommendedPlans({ preferences: 'vegetarian' });
    const all = upsell.fetchRecommendedPlans({ preferences: '' });
    const answer = ({ fetch }: typeof all, type: string) =>
      fetch.nextAction({ plan: { [type]: [] } }, fetch.nextActionParams);
    const answers = [answer(all, 'classic'), answer(vegetarian, 'vegetarian')];
    const { slice } = after(vegetarian, all, ...answers);
    expect(slice.recommendedPlans).toMatchObject({ state: 'SUCCESS', plan: { classic: [] } });
    // toMatchObject passes when extra keys are present, so the absence of the older plan needs a
    // check of its own.
    expect(slice.recommendedPlans?.plan).not.toHaveProperty('vegetarian');
  });

  test('never sends a new subscription twice', () => {
    // Checks the mark on the request, not the sending, which is the work of whoever carries the
    // request out.
    expect(upsell.createFlexSubscription({}).fetch.isIdempotent).toBe(false);
  });
});

/** The price list has every size, and the one card offers a single one. */
const pricesWithOneCard = upsell.setPlanPrices(aPriceList(...TAGS), {
  cmsPlans: {
    items: [
      {
        planType: 'classic',
        planSizeCollection: { items: [{ code: 'classic_2_4', planConfig: { isEnabled: true } }] },
      },
    ],
  },
});

describe('after a change of the subscription', () => {
  // The postal code matters: it has to turn up in the request that reads the user again.
  const customer = setUser(aUser({ addresses: [anAddress({ postal_code: 'V6B 1A1' })] }));

  // No weekday is given with the first date, so it is worked out from the date: 2026-05-12 is a
  // Tuesday.
  test('the user is read for their own address, and their record holds what was bought', () => {
    const product = { ...aSubscribedPlan('family_4_3'), code: 'FAMILY', plan_tag: 'Family_4_3' };
    const created = upsell.setSubscription(
      { id: 90, state: 'ACTIVE', product, product_id: 4 },
      { firstDate: '2026-05-12' },
    );
    const { slice, actions, getState } = after(customer, plansArrive(TAGS), created);
    expect(requestsIn(actions, 'user/FETCHING')[0]?.params).toEqual({ postal_code: 'V6B 1A1' });
    expect(slice.flex).toMatchObject({ state: 'SUCCESS', productId: 4 });
    expect(getState().userReducer).toMatchObject({
      deliveryDate: '2026-05-12',
      deliveryDay: 'Tuesday',
    });
  });

  // The reply holds nothing but an id and the one card offers classic_2_4, so the tag has to be
  // found in the full price list by the product id that was sent.
  test('the statistics name the plan that was bought, also where no card offers that size', async () => {
    mockApi({ 'POST /subscription': [{ body: { id: 90 } }] });
    const store = aStore(fetchMiddleware);
    store.dispatch(pricesWithOneCard);
    await subscribe(store, { body: { product_id: aPlan('family_4_3').id } });
    expect(store.actions).toContainEqual(
      expect.objectContaining({ type: 'upsell/FLEX_SUBSCRIPTION_SET', planTag: 'family_4_3' }),
    );
  });

  // The user record still says family_4_3 at this point. The answer to the update has to win over
  // it until the record is read again.
  test('a new plan is theirs at once, though their record is still to come', () => {
    const { getState } = after(
      setUser(aSubscriber({ subscriptions: [subscriptionTo('family_4_3')] })),
      plansArrive(TAGS),
      upsell.setSubscriptionUpdate(subscriptionTo('classic_2_4')),
    );
    expect(tagIn(getState())).toBe('classic_2_4');
  });

  // The weekday is passed on as it was given, not worked out from the date.
  test('a new day reaches the user', () => {
    const { actions } = after(
      upsell.setDeliveryDay(subscriptionTo('family_4_3'), {
        weekday: 'MONDAY',
        selectedDeliveryDate: '2026-05-11',
      }),
    );
    expect(actions).toContainEqual({
      type: 'user/SET_DELIVERY_DAY',
      deliveryDate: '2026-05-11',
      deliveryDay: 'MONDAY',
    });
  });

  // The answer to the change is lost, so the outcome is looked up in the user record. That record
  // already has Monday and frequency 2, which counts as success and leads to the same
  // confirmation.
  test('a new schedule is confirmed at Home, also when its answer was lost', async () => {
    // No navigation container is mounted here, so the reference is made to report itself ready and
    // the call to navigate is recorded instead of carried out.
    jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
    const navigate = jest.spyOn(navigationRef, 'navigate').mockImplementation(() => {});
    const shown = jest.spyOn(toast, 'show');
    const subscription = { ...subscriptionTo('family_4_3'), delivery_day: 'MONDAY' };
    const asked = mockApi({
      'PATCH /subscription/90/delivery-schedule': ['lost'],
      'GET /user': [
        { body: aSubscriber({ subscriptions: [{ ...subscription, plan_frequency_id: 2 }] }) },
      ],
    });
    const store = aStore(fetchMiddleware, upsellMiddleware);

    await ask(store, upsell.updateSubscriptionDeliverySchedule(90, 'MONDAY', 2));

    // The first recorded call is the change itself; the read of the user comes after it.
    expect(asked[0]?.body).toEqual({ delivery_day: 'MONDAY', plan_frequency_id: 2 });
    expect(store.getState().upsellReducer.flex).toMatchObject({
      state: 'SUCCESS',
      deliveryDay: 'MONDAY',
      planFrequencyId: 2,
    });
    expect(store.actions.map(({ type }) => type)).toContain('user/FETCHING');
    expect(navigate.mock.lastCall?.[0]).toBe('MainTabs');
    expect(shown).toHaveBeenCalledWith({
      type: 'success',
      text: 'Your preferences have now been updated',
    });
  });

  // The success action itself comes first and is sliced off. The order of the other two matters,
  // because a record still held in the cache would be the one from before the change.
  test('the cache is emptied before the user is read again', () => {
    const types = after(upsell.updateFlexSubscriptionSuccess()).actions.map(({ type }) => type);
    expect(types.slice(1)).toEqual(['expiry/EXPIRY_CLEAR_ALL', 'user/FETCHING']);
  });
});

describe('when the last cancelled subscription is known', () => {
  // Content that says in which single province ready meals are sold.
  const offeredIn = (province: string) =>
    setContentfulContent(
      {
        data: {
          planL1CategoryCollection: { items: [{ code: 'Ready-to-eat', provinces: [province] }] },
        },
      },
      { contentType: 'planL1CategoryCollection', source: 'index' },
    );
  // The contents asked for when a former subscriber is won back, in the order in which they are
  // requested.
  const COME_BACK = ['upsell-reactivation', 'reactivation-index', 'trustPilot-index'];

  // The columns are title, user, tag of the cancelled plan, province where ready meals are sold,
  // contents asked for, and tag selected in the end. A heatneat plan is selected when ready meals
  // are sold in QC and gives way to classic_2_3 when they are sold in ON.
  test.each([
    ['a subscriber is left alone', aSubscriber(), null, 'QC', [], 'classic_2_3'],
    ['a newcomer is invited', aUser(), null, 'QC', ['upsell-upsell'], 'classic_2_3'],
    [
      'a former subscriber is offered their plan',
      aUser(),
      'family_4_3',
      'ON',
      COME_BACK,
      'family_4_3',
    ],
    ['also one of ready meals', aUser(), 'heatneat_1_6', 'QC', COME_BACK, 'heatneat_1_6'],
    ['unless those don’t come there', aUser(), 'heatneat_1_6', 'ON', COME_BACK, 'classic_2_3'],
  ])('%s', (_, user, cancelled, province, contents, selected) => {
    const { getState, actions } = after(
      setUser(user),
      offeredIn(province),
      plansArrive(TAGS),
      upsell.setPastSubscriptionInfo(cancelled ? subscriptionTo(cancelled) : null),
    );
    // Collects the names of the requested contents in order of dispatch; actions without expiry
    // options add nothing.
    const asked = actions.flatMap((action) =>
      'expiryOptions' in action && action.expiryOptions ? [action.expiryOptions.entityName] : [],
    );
    expect(asked).toEqual(contents);
    expect(tagIn(getState())).toBe(selected);
  });

  // Four pieces of information decide the plan, and the result may not depend on which comes last.
  test.each([
    ['QC', 'heatneat_1_6'],
    ['ON', 'classic_2_3'],
  ])('where ready meals are sold in QC, %s has %s whatever comes last', (province, tag) => {
    const user = setUser(aUser({ province_code: province }));
    const cancelled = upsell.setPastSubscriptionInfo(subscriptionTo('heatneat_1_6'));
    const answers = [offeredIn('QC'), plansArrive(TAGS), cancelled, user];
    // Builds the four rotations of the list. Together with their reversals below that makes eight
    // orders, in which each of the four answers comes last twice.
    const orders = answers.map((_, first) => [...answers.slice(first), ...answers.slice(0, first)]);
    // Reverses a copy, because reverse works in place and would turn the forward orders round as
    // well.
    const selected = [...orders, ...orders.map((order) => [...order].reverse())].map((order) =>
      tagIn(after(user, ...order).getState()),
    );
    expect(new Set(selected)).toEqual(new Set([tag]));
  });

  // The request for frequencies must not set the state of the slice back to waiting, or the
  // invitation would disappear.
  test('the invitation stays, also when the frequencies are asked for once more', () => {
    const { slice } = after(
      setUser(aUser()),
      upsell.setPastSubscriptionInfo(null),
      upsell.fetchSubcriptionFrequencies(),
    );
    expect(slice.state).toBe('SUCCESS');
  });

  // The old plan is family_4_3 and is read a second time after the choice. A choice of classic
  // survives that, and so does heatneat where it is sold; with ready meals sold in ON it can't be
  // had, and the old plan comes back.
  test.each([
    ['classic', 'ON', 'classic_2_3'],
    ['heatneat', 'QC', 'heatneat_1_6'],
    ['heatneat', 'ON', 'family_4_3'],
  ])(
    'after a choice of %s, with ready meals sold in %s, it is %s when the old plan is read again',
    (code, province, tag) => {
      const cancelled = upsell.setPastSubscriptionInfo(subscriptionTo('family_4_3'));
      const { getState } = after(
        setUser(aUser()),
        offeredIn(province),
        plansArrive(TAGS),
        cancelled,
        upsell.selectPlan(code),
        cancelled,
      );
      expect(tagIn(getState())).toBe(tag);
    },
  );

  // The card lists classic_2_4 alone. The size classic_4_3 has to be found in the price list,
  // which arrived before anyone knew that it would be needed.
  test('their own size is theirs, though no card offers it and the price list came first', () => {
    const { getState } = after(
      setUser(aUser()),
      pricesWithOneCard,
      upsell.setPastSubscriptionInfo(subscriptionTo('classic_4_3')),
    );
    expect(tagIn(getState())).toBe('classic_4_3');
  });

  // The service has told of family_4_3. Then the record shows a subscription to classic_2_3, and
  // the next record shows none: that one has just ended and becomes the plan to return to, along
  // with its Thursday.
  test('it gives way to the one that they end next, before the service has told of that', () => {
    const next = { ...subscriptionTo('classic_2_3'), delivery_day: 'THURSDAY' };
    const { getState } = after(
      setUser(aUser()),
      plansArrive(TAGS),
      upsell.setPastSubscriptionInfo(subscriptionTo('family_4_3')),
      setUser(aSubscriber({ subscriptions: [next] })),
      setUser(aUser()),
    );
    expect(tagIn(getState())).toBe('classic_2_3');
    expect(selectSubscriptionBody(getState(), 'reactivation').delivery_day).toBe('THURSDAY');
  });

  // The step from a record with a subscription to one without already tells what ended, so an open
  // request for the past subscription holds nobody up.
  test('once it has ended here, nobody waits for the service to tell of it', () => {
    const { getState } = after(
      setUser(aSubscriber({ subscriptions: [subscriptionTo('family_4_3')] })),
      setUser(aUser()),
      upsell.fetchPastSubscriptionInfo(7),
    );
    expect(selectIsPastAwaited(getState())).toBe(false);
  });

  // The subscription is missing from the second record because the id went from 7 to 8, not
  // because it ended.
  test('a subscription does not pass to the next customer on this phone', () => {
    const { slice } = after(
      setUser(aSubscriber({ id: 7, subscriptions: [subscriptionTo('family_4_3')] })),
      setUser(aUser({ id: 8 })),
    );
    expect(slice.pastSubscriptionInfo).toBeNull();
  });
});

describe('each purchase keeps its own choices', () => {
  // Price lists in the form in which recommended plans are answered.
  const cardsFor = (...tags: string[]) => upsell.setRecommendedPlans({ plan: aPriceList(...tags) });
  // A former subscriber with prices and an old plan, on which the choices below are made.
  const FORMER = [
    setUser(aUser()),
    plansArrive(TAGS),
    upsell.setPastSubscriptionInfo(subscriptionTo('family_4_3')),
  ];
  // The dates in 2060 lie far enough ahead not to pass while these tests are in use.
  const IN_REACTIVATION = [
    upsell.setSelectedPlan({ code: 'classic', plan: aPlan('classic_2_4') }),
    upsell.setFirstDate('reactivation', '2060-05-13'),
    upsell.setTypedCode('reactivation', 'COMEBACK30'),
  ];
  const IN_SIGNUP = [
    upsell.setParentPlan('Ready-to-cook'),
    upsell.updateNumberOfServings(['servings_2']),
    upsell.updateNumberOfRecipes(['3']),
    cardsFor('classic_2_3'),
    upsell.setSelectedPlan({ plans: [anApiPlan('classic_2_3')] }, FROM_CARD),
    upsell.setFirstDate('signup', '2060-05-14'),
    upsell.setTypedCode('signup', 'WELCOME20'),
  ];
  // Reads the three choices a purchase holds: the plan, the first date as it would be sent, and
  // the typed code.
  const standing = (state: RootState, purchase: Purchase) => [
    tagIn(state, purchase),
    selectSubscriptionBody(state, purchase).initial_cycle_date,
    state.upsellReducer.choices[purchase].typedCode,
  ];

  // The sign-up is filled in after the reactivation, so a shared field would show up as an
  // overwritten value. Clearing then empties the sign-up alone.
  test('whatever is pressed in the other, and when that one is left', () => {
    const { getState, dispatch } = after(...FORMER, ...IN_REACTIVATION, ...IN_SIGNUP);
    expect(standing(getState(), 'signup')).toEqual(['classic_2_3', '2060-05-14', 'WELCOME20']);
    expect(standing(getState(), 'reactivation')).toEqual([
      'classic_2_4',
      '2060-05-13',
      'COMEBACK30',
    ]);

    dispatch(upsell.clear());
    expect(standing(getState(), 'reactivation')).toEqual([
      'classic_2_4',
      '2060-05-13',
      'COMEBACK30',
    ]);
    expect(getState().upsellReducer.choices.signup).toEqual({ plans: [] });
  });

  // Both purchases have lost a date. Either action concerns the sign-up, so the reactivation must
  // still report 2026-05-12 of its own year, 2060, afterwards.
  test.each([
    ['another date is chosen', upsell.setFirstDate('signup', '2060-05-14')],
    ['the sign-up is closed', upsell.clear()],
  ])('a date that has closed is remembered until %s', (_, action) => {
    const { getState, dispatch } = after(
      upsell.loseFirstDate('signup', '2060-05-13'),
      upsell.loseFirstDate('reactivation', '2060-05-12'),
    );
    const lost = (purchase: Purchase) => selectFirstDate(getState(), purchase).missed;
    expect([lost('signup'), lost('reactivation')]).toEqual(['2060-05-13', '2060-05-12']);
    dispatch(action);
    expect([lost('signup'), lost('reactivation')]).toEqual([undefined, '2060-05-12']);
  });

  // Classic_2_4 had been chosen. Once the record shows a subscription, that choice is dropped and
  // the plan is the subscribed family_4_3.
  test('until they have become a subscription', () => {
    const subscriber = aSubscriber({ subscriptions: [subscriptionTo('family_4_3')] });
    const { getState } = after(...FORMER, ...IN_REACTIVATION, setUser(subscriber));
    expect(tagIn(getState())).toBe('family_4_3');
    expect(getState().upsellReducer.choices.reactivation).toEqual({ plans: [] });
  });

  // The choice is kept as family and number of recipes, not as a plan. Without heatneat in the
  // list the family stays chosen but has no plan; when the list has it again, twelve recipes lead
  // back to heatneat_1_12.
  test('ready meals that were chosen are gone with a move, and back with the next', () => {
    const { getState, dispatch } = after(
      plansArrive(['classic_2_3', 'heatneat_1_6', 'heatneat_1_12']),
      upsell.setParentPlan('Ready-to-eat'),
      upsell.updateNumberOfRecipes(['12']),
    );
    expect(tagIn(getState(), 'signup')).toBe('heatneat_1_12');
    dispatch(plansArrive(['classic_2_3']));
    expect(selectSelectedPlan(getState(), 'signup')).toMatchObject({ code: 'heatneat' });
    expect(tagIn(getState(), 'signup')).toBeUndefined();
    dispatch(plansArrive(['heatneat_1_6', 'heatneat_1_12']));
    expect(tagIn(getState(), 'signup')).toBe('heatneat_1_12');
  });
});
