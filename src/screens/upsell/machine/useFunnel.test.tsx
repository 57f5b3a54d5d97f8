/*
 * Drives the funnel hook through a small probe component on a test screen, with a store that
 * records its actions and runs the upsell middleware. The tests press "Continue", "Back" or
 * "Close" by calling what the last render returned, and dispatch the answers of the service
 * themselves, so they decide in which order things arrive. They then check the place in the
 * funnel, the store, or the parameters of the requests that were sent. Seven presses lead a
 * meal-kit visitor through the whole questionnaire: guests land on the account step, customers on
 * delivery.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { allowFunctionsInRoutes } from '@/navigation/allowFunctionsInRoutes';
import type { AppAction } from '@/state/contract';
import { setCoupon, setDefaultCoupon } from '@/state/coupon/actions';
import { selectCouponInForce } from '@/state/coupon/selectors';
import { setValidForHeatEat } from '@/state/delivery/actions';
import { setProductsByCategoryCodeV2Errors } from '@/state/productsV2/actions';
import * as upsell from '@/state/upsell/actions';
import { upsellMiddleware } from '@/state/upsell/middleware';
import { selectIsEligibleForReactivation } from '@/state/upsell/selectors';
import { selectSignupPlan } from '@/state/upsell/signupPlan';
import { setUser, setUserAnonymous, setUserError } from '@/state/user/actions';
import { aCoupon } from '@/testing/aCoupon';
import { anApiPlan, aPriceList, aSubscribedPlan, plansArrive } from '@/testing/aPlan';
import { aGuest, aUser } from '@/testing/aUser';
import { openScreen } from '@/testing/openScreen';
import { ModalCloseButton } from '@/components/kit/buttons/ModalCloseButton';
import { usePreviewProducts } from '../preview/usePreviewProducts';
import { chooseParentPlan } from './chooseParentPlan';
import { useFunnel, type Funnel } from './useFunnel';

// The funnel hands functions such as `setParentPlan` to DeliveryConfirmation in its route params.
allowFunctionsInRoutes();

/**
 * The hook goes by `isAnonymous` alone: only an explicit false makes a visitor a customer.
 */
const GUEST = [setUserAnonymous(true), setUser(aGuest())];
const CUSTOMER = [setUserAnonymous(false), setUser(aUser())];
const PLANS = plansArrive(['classic_2_3', 'family_4_3', 'vegetarian_2_3', 'heatneat_1_8']);
const CANCELLED = upsell.setPastSubscriptionInfo({
  id: 1,
  state: 'CANCELLED',
  product: aSubscribedPlan('family_4_3'),
});

/**
 * Keeps the arguments of each render, so that `latest` can read the most recent one.
 */
const seen = jest.fn<void, [Funnel, ReturnType<typeof usePreviewProducts>]>();

/**
 * Draws nothing of the funnel itself. The close button is there for `closes`, which needs
 * something to press.
 */
function Probe() {
  const funnel = useFunnel();
  seen(funnel, usePreviewProducts(funnel.place.parentPlan));
  return <ModalCloseButton />;
}

/**
 * Call this again after each `act`: the functions it returns belong to one render and remember the
 * place of that render. Some tests keep an old one on purpose, to play a late callback.
 */
function latest() {
  if (!seen.mock.lastCall) throw new Error('Nothing was drawn.');
  const [funnel, preview] = seen.mock.lastCall;
  return { ...funnel, preview };
}

/**
 * The returned helpers share one store. DeliveryConfirmation is registered as a destination
 * because "Continue" opens it when ready-to-eat isn't confirmed for the area.
 */
async function open(...after: AppAction[]) {
  const store = await openScreen('Upsell', Probe, {
    after,
    leadsTo: ['DeliveryConfirmation'],
    middlewares: [upsellMiddleware],
  });
  // Gives the parameters of each recorded request whose URL contains the path, in the order of
  // sending. The length is therefore the number of requests, and an empty list means that none was
  // sent.
  const asked = (path: string) =>
    store.actions.flatMap((action) =>
      'fetch' in action && action.fetch.url.includes(path) ? [action.fetch.params] : [],
    );
  // `void` drops the result of the dispatch, since `act` would wait for a returned promise.
  const happens = (action: AppAction) => act(() => void store.dispatch(action));
  return { store, asked, happens, selected: () => selectSignupPlan(store.getState()) };
}

/**
 * Each press has its own `act` and reads the funnel anew. Several presses on one render would all
 * start from the same question and advance by one page only.
 */
async function continues(times: number) {
  for (let press = 0; press < times; press++) await act(() => latest().goToNextGetToKnowYou());
}

const closes = () => fireEvent.press(screen.getByRole('button', { name: 'Close' }));

test('plans are recommended for the answers, at the prices of the coupon in force', async () => {
  const { asked } = await open(
    ...GUEST,
    setDefaultCoupon(aCoupon({ code: 'HELLO' })),
    setCoupon(aCoupon({ code: 'CAMPAIGN' })),
    upsell.updateNumberOfServings(['servings_2']),
    upsell.updateSelectedOptions('quick'),
    upsell.updateSelectedOptions('light'),
  );
  // Four presses answer STEP_0 to STEP_3. The default coupon is requested on the first of them,
  // the recommendations only on leaving STEP_4, with the fifth.
  await continues(4);
  expect(asked('/coupon/default')).toEqual([{ cart_origin: 'CURATED' }]);
  expect(asked('/recommended')).toEqual([]);
  await continues(1);
  // The preferences are joined by group and not by the order of the answers: the servings were
  // given first but come last.
  expect(asked('/recommended')).toMatchObject([
    { province_code: 'QC', coupon_code: 'CAMPAIGN', preferences: 'quick,light,servings_2' },
  ]);
});

test('they are priced anew when the coupon has changed, one request at a time', async () => {
  const { asked, happens } = await open(...CUSTOMER, setDefaultCoupon(aCoupon({ code: 'HELLO' })));
  const arrive = () => happens(upsell.setRecommendedPlans({ plan: {} }));
  await continues(5);
  // The first request is still running, and while it is, nothing counts as outdated. The new
  // coupon has to wait for the answer.
  await happens(setCoupon(aCoupon({ code: 'BANNER' })));
  expect(asked('/recommended')).toHaveLength(1);
  // The first answer reveals that HELLO is outdated, which sends the request for BANNER. The
  // second answer matches the coupon, so nothing follows it.
  await arrive();
  await arrive();
  // Now on delivery, where no cards are shown, so LATER causes no request until "Back" returns to
  // STEP_6.
  await continues(2);
  await happens(setCoupon(aCoupon({ code: 'LATER' })));
  await act(() => latest().handleBack());
  await arrive();
  expect(asked('/recommended')).toMatchObject([
    { coupon_code: 'HELLO' },
    { coupon_code: 'BANNER' },
    { coupon_code: 'LATER' },
  ]);
});

test('a newcomer whose sign-in as a guest takes its time is asked for an account', async () => {
  // Nothing has set `isAnonymous` yet, and unknown counts as guest.
  await open(PLANS);
  await continues(7);
  expect(latest()).toMatchObject({ isGuest: true, place: { step: 'createAccount' } });
});

test('"Try again" for the meals also loads the record, which contains the next week', async () => {
  const { asked } = await open(setUserAnonymous(true), setUserError(new Error('off line')));
  expect(latest().preview.hasFailed).toBe(true);
  await act(() => latest().reloadPreviewProducts());
  expect(asked('/api/user')).toHaveLength(1);
  // Without the record no search is sent yet, but the preview must already show as loading instead
  // of failed.
  expect(asked('/search/')).toEqual([]);
  expect(latest().preview.isLoading).toBe(true);
});

// The first two columns only fill in the title; the last two are the input and the expected code.
test.each([
  ['a switch to meal kits', 'gives way to the default one', false, 'HELLO'],
  ['a switch to meal kits', 'stays if they typed it', true, 'READYMEAL40'],
  ['closing', 'gives way to the default one', false, 'HELLO'],
  ['closing', 'stays if they typed it', true, 'READYMEAL40'],
])('after %s the ready-to-eat code %s', async (end, _, isEntered, expected) => {
  const campaign = setCoupon(aCoupon({ code: 'READYMEAL40' }), undefined, { isEntered });
  const { store, happens } = await open(...GUEST, PLANS, campaign);
  // Closing unmounts the hook, whose cleanup runs `resetFunnel`. Both ways end in
  // `withdrawReadyToEatCode`, which leaves a typed code alone.
  if (end === 'closing') await closes();
  else await act(() => chooseParentPlan(store, 'Ready-to-cook'));
  await happens(setDefaultCoupon(aCoupon({ code: 'HELLO' })));
  expect(store.getState().couponReducer.latestCouponApplied.code).toBe(expected);
});

test('nor does it come into force when its check ends only then', async () => {
  const readyMeals = [upsell.setParentPlan('Ready-to-eat'), setValidForHeatEat(true)];
  const { store, happens } = await open(...GUEST, PLANS, ...readyMeals);
  await continues(1);
  // Despite its type this is the check of the campaign code: ready-to-eat requests no default
  // coupon on "Continue".
  const check = store.actions.find((action) => action.type === 'coupon/DEFAULT_COUPON_FETCHING');
  await act(() => chooseParentPlan(store, 'Ready-to-cook'));
  if (!check) throw new Error('No code was checked.');
  // Delivers the answer by hand after the switch. `isWanted` looks at the plan kind at that
  // moment, finds meal kits, and the code is not applied.
  await happens(check.fetch.nextAction(aCoupon({ code: 'READYMEAL40' }), {}));
  expect(selectCouponInForce(store.getState()).code).toBe('');
});

test('a code of theirs that the ready-to-eat one took the place of comes back with the meal kits', async () => {
  const theirs = setCoupon(aCoupon({ code: 'FOURBOXES' }), undefined, { isEntered: true });
  const campaign = setCoupon(aCoupon({ code: 'READYMEAL40' }));
  // The campaign code is applied twice, and the second time must not overwrite FOURBOXES as the
  // displaced code.
  const { store, asked } = await open(...GUEST, PLANS, theirs, campaign, campaign);
  await act(() => chooseParentPlan(store, 'Ready-to-cook'));
  expect(asked('/coupon/is-valid/FOURBOXES')).toHaveLength(1);
});

test('a vegetarian leaves the questionnaire with the first card', async () => {
  const answers = [
    upsell.updateNumberOfServings(['servings_2']),
    upsell.updateNumberOfRecipes(['3']),
  ];
  const { selected, happens } = await open(...CUSTOMER, PLANS, ...answers);
  await continues(5);
  await happens(upsell.setRecommendedPlans({ plan: aPriceList('vegetarian_2_3') }));
  const card = { planId: 'vegetarian', plans: [anApiPlan('vegetarian_2_3')] };
  // Pressed on STEP_5. The next page would be STEP_6, still in MY_PLAN, so `questionAhead` moves
  // on to delivery. The hook dispatches `setSelectedPlan` only on STEP_6, so the plan has to be
  // selected without it.
  await act(() => latest().goToNextGetToKnowYou('vegetarian', [card]));
  expect(latest().place.step).toBe('delivery');
  expect(selected()?.plan?.planTag).toBe('vegetarian_2_3');
});

test('ready-to-eat begins where it was left, with its campaign code and no default one', async () => {
  const { asked } = await open(
    ...GUEST,
    PLANS,
    upsell.setParentPlan('Ready-to-eat'),
    setValidForHeatEat(true),
  );
  await continues(1);
  expect(asked('/coupon/is-valid/READYMEAL40')).toHaveLength(1);
  expect(asked('/coupon/default')).toEqual([]);
  // Both "Continue" and the effect that runs when STEP_1 opens ask for the preview, yet only one
  // request may go out.
  expect(asked('/products/3MKReadyToEat')).toHaveLength(1);
});

// READYMEAL50 gives a discount on ready-to-eat, so no offer is made. FOURBOXES gives none there,
// so the campaign code is checked.
test.each([
  ['READYMEAL50', 0],
  ['FOURBOXES', 1],
])('their own code %s meets the campaign’s offer %i times', async (code, offers) => {
  const theirs = setCoupon(aCoupon({ code }), undefined, { isEntered: true });
  const readyMeals = [upsell.setParentPlan('Ready-to-eat'), setValidForHeatEat(true)];
  const { asked } = await open(...GUEST, PLANS, theirs, ...readyMeals);
  await continues(1);
  expect(asked('/coupon/is-valid/READYMEAL40')).toHaveLength(offers);
});

test('after a move to where ready-to-eat meals aren’t sold, the postal code is asked for again', async () => {
  // No ready-to-eat plan is among these, so the stored "valid" flag alone doesn't confirm the
  // area.
  const inVancouver = plansArrive(['classic_2_3']);
  await open(...GUEST, inVancouver, upsell.setParentPlan('Ready-to-eat'), setValidForHeatEat(true));
  await continues(1);
  expect(screen.getByText('Page DeliveryConfirmation')).toBeOnTheScreen();
});

test('the account step ends once, whether the identity or its own answer comes first', async () => {
  const { happens } = await open(...GUEST);
  await continues(7);
  const { goToNext, place } = latest();
  expect(place.step).toBe('createAccount');
  // The changed identity alone ends the step, through the effect in the hook.
  await happens(setUserAnonymous(false));
  expect(latest().place.step).toBe('delivery');
  await act(() => latest().goToNext());
  // This callback still belongs to the account step. If it weren't ignored, it would lead from
  // payment back to delivery.
  await act(goToNext);
  expect(latest().place.step).toBe('payment');
});

test('a session that ends half-way leads to the first question, not to one without answers', async () => {
  const { happens } = await open(...CUSTOMER);
  await continues(7);
  // The step lives in the store but the question in the hook, which has to reset it itself when a
  // customer stops being one.
  await happens({ type: 'login/CLEAR' });
  await happens(setUserAnonymous(true));
  expect(latest().place).toMatchObject({
    step: 'myPlan',
    signupStep: 'getting-to-know-you-step-0',
  });
});

test('nobody goes back from a subscription that is being created', async () => {
  const { happens } = await open(...CUSTOMER);
  await continues(7);
  await act(() => latest().goToNext());
  // Without this flag "Back" would lead from payment to delivery.
  await happens(upsell.setSubscribing(true));
  await act(() => latest().handleBack());
  expect(latest().place.step).toBe('payment');
});

test('the preview is read under the date that it was asked for, also when that changes', async () => {
  const { store, asked, happens } = await open(...GUEST);
  await continues(1);
  // No "Continue" follows: the changed date alone must trigger the second request. It lies 13,156
  // days later, which is 1,879 whole weeks, hence week 487 + 1,879 = 2366.
  await happens(upsell.setFirstDate('signup', '2060-05-13'));
  expect(asked('/products/3MKPlanClassic')).toMatchObject([
    { deliveryDate: '2024-05-06', weekNumber: 487, province: 'QC', parentCategoryCode: '3MKMain' },
    { deliveryDate: '2060-05-13', weekNumber: 2366 },
  ]);
  expect(latest().preview).toMatchObject({ isLoading: true, hasFailed: false });
  const request = store.actions.findLast((action) => action.type === 'productsV2/FETCHING');
  if (!request) throw new Error('No preview was asked for.');
  // The error is stored under the details of the last request, so the preview finds it only if it
  // reads under the same date.
  await happens(setProductsByCategoryCodeV2Errors({ message: '' }, request.categoryDetails));
  expect(latest().preview).toMatchObject({ isLoading: false, hasFailed: true });

  // A date before the first deliverable week isn't used; the preview returns to 2024-05-06.
  await happens(upsell.setFirstDate('signup', '2024-04-29'));
  expect(latest().preview.deliveryDate).toBe('2024-05-06');
});

test('closing forgets the answers and the step, and no late step brings them back', async () => {
  const { store } = await open(...GUEST, upsell.updateSelectedOptions('quick'));
  await continues(7);
  const { goToNext } = latest();
  await closes();
  // The kept callback comes from the account step. `isStillHere` refuses it, because the hook is
  // unmounted and the stored step is MY_PLAN again.
  await act(goToNext);
  expect(store.getState().upsellReducer).toMatchObject({
    currentStep: 'myPlan',
    selectedOptions: { meal_preferences: [] },
  });
});

describe('a former subscriber', () => {
  test('is still one after a look into the funnel', async () => {
    const { store, asked } = await open(...CUSTOMER, PLANS, CANCELLED);
    await closes();
    // Sent by `resetFunnel` after it has cleared the funnel's state; 7 is the id of the signed-in
    // user.
    expect(asked('/user/7/subscription/last-cancelled')).toHaveLength(1);
    expect(selectIsEligibleForReactivation(store.getState())).toBe(true);
  });
});
