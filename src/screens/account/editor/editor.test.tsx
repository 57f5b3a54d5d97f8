/*
 * Runs the editor against a mocked API and checks which PATCH calls a customer's presses lead to,
 * in which order, and what the customer is told. Most checks compare the whole list of changes, so
 * a call too many fails a test just like a missing one. The helpers at the top share subscription
 * 90, one postal code and one list of delivery dates, and have to agree on them. Two tests check
 * the rules for rescheduling directly, without a screen.
 */
import { useNavigation, type NavigationProp } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen } from '@testing-library/react-native';

import { goToMain } from '@/navigation/goToMain';
import type { RootParams } from '@/navigation/routes';
import { toast } from '@/services/toast';
import type { AppAction } from '@/state/contract';
import { setCutoffPassed, setDeliveryFromUser } from '@/state/delivery/actions';
import { selectPlan, setSubscription } from '@/state/upsell/actions';
import { setAvailableCycleDates, setUser } from '@/state/user/actions';
import { fetchMiddleware } from '@/store/fetchMiddleware';
import { anApiPlan, aSubscribedPlan, plansArrive } from '@/testing/aPlan';
import { aStore } from '@/testing/aStore';
import { anAddress, aSubscriber, aUser } from '@/testing/aUser';
import { aUserCart } from '@/testing/aWeek';
import { openScreen } from '@/testing/openScreen';
import { holdReplies, mockApi } from '@/testing/mockApi';
import { readyMealsAreSoldIn } from '@/testing/readyMeals';
import { EditFlexSubscriptionScreen } from './EditFlexSubscriptionScreen';
import { findReschedule, selectNextDelivery } from './findReschedule';

jest.mock('@/services/analytics/logAnalytics');
jest.mock('@/services/crashReporter');
// Going Home is visible only as a call of this mock, so the editor stays on the screen and can
// still be checked.
jest.mock('@/navigation/goToMain');

/**
 * A tag holds the family, the servings and the meals. classic_4_3 is three meals for four people:
 * 12 servings at $11.49, or $137.88 a week.
 */
const PLANS = ['classic_2_2', 'classic_2_3', 'classic_4_3', 'heatneat_1_6', 'heatneat_1_8'];
const PROBLEM = 'A problem occurred, please try again';
const SAVED = { body: { id: 90 } };
const THURSDAY = 'PATCH /subscription/90/delivery-day/THURSDAY';
const planCall = (tag: string) => `PATCH /subscription/90/plan/${anApiPlan(tag).id}`;

/**
 * The Thursday of week 19, then the Monday and the Thursday of week 20. The first Thursday on
 * offer therefore comes before the first Monday.
 */
const CYCLES = [
  { delivery_date: '2024-05-09', week_number_date: '19' },
  { delivery_date: '2024-05-13', week_number_date: '20' },
  { delivery_date: '2024-05-16', week_number_date: '20' },
];
const cartOn = (date: string) => ({ delivery_date: date, changed_delivery_date: date });

/**
 * The id must match the one in THURSDAY and planCall, and the postal code the one in play, or the
 * calls find no reply. The cart on the date in next is the box that a new day could cost.
 */
const subscriber = (tag: string, delivery_day = 'MONDAY', next = '2024-05-13') =>
  setUser(
    aSubscriber({
      default_postal_code: 'M5V2T6',
      addresses: [anAddress()],
      carts: [cartOn(next)],
      subscriptions: [
        {
          id: 90,
          subscription_type: 'SCHEDULED',
          state: 'ACTIVE',
          delivery_day,
          product: aSubscribedPlan(tag),
        },
      ],
    }),
  );
const prices = (tag: string) => plansArrive(PLANS, aSubscribedPlan(tag));

/**
 * Adds the reply for the delivery dates, which the editor asks for when it opens.
 */
function play(replies: Parameters<typeof mockApi>[0]) {
  const asked = mockApi({
    'GET /delivery/available-cycles/v2/M5V2T6': [{ body: CYCLES }],
    ...replies,
  });
  // A function and not a list, so that a test sees the changes made up to the moment it asks.
  return () => asked.map(({ call }) => call).filter((call) => call.startsWith('PATCH'));
}

const open = (...after: AppAction[]) =>
  openScreen('EditDelivery', EditFlexSubscriptionScreen, { after, middlewares: [fetchMiddleware] });

const saveButton = () => screen.getByTestId('edit-subscription__confirm');
const save = () => fireEvent.press(saveButton());
async function chooseThursday() {
  await fireEvent.press(screen.getByTestId('delivery-day-input'));
  await fireEvent.press(screen.getByText('Thursday'));
}

beforeEach(() => {
  jest.useFakeTimers();
  // Without this, calls of goToMain from an earlier test would break the checks that it wasn't
  // called.
  jest.clearAllMocks();
});

// The columns are the new day, the next delivery, the dates on offer and the date in the question;
// undefined means that nothing is asked. From Monday the 13th to Thursday the 16th the box stays
// in week 20, so no order is lost. From Thursday the 9th to Monday the 13th it moves from week 19
// to week 20, so the customer is asked.
test.each([
  ['later in the same week', 'THURSDAY', '2024-05-13', CYCLES.slice(1), undefined],
  ['sooner, in another week', 'THURSDAY', '2024-05-13', CYCLES, undefined],
  ['in a later week', 'MONDAY', '2024-05-09', CYCLES, '2024-05-13'],
  ['after a delivery that has closed', 'MONDAY', '2024-05-07', CYCLES, '2024-05-13'],
  ['on no known date', 'MONDAY', '2024-05-09', [], undefined],
])('whether a day that first comes %s is asked about', (_, day, next, cycles, newDate) => {
  expect(findReschedule(day, cycles, next)?.newDeliveryDate).toBe(newDate);
});

test('a new day costs neither a skipped week nor a box that has left', () => {
  const { dispatch, getState } = aStore();
  const [skipped, left, open] = ['2024-05-02', '2024-05-09', '2024-05-16'] as const;
  // The first cart is cancelled and the cutoff of the second has passed, so only the third can
  // still be lost.
  const carts = [aUserCart(skipped, { status: 'CANCELLED' }), aUserCart(left), aUserCart(open)];
  const user = aSubscriber({ carts });
  dispatch(setUser(user));
  dispatch(setDeliveryFromUser(user));
  dispatch(setCutoffPassed([left], [left]));
  expect(selectNextDelivery(getState())).toBe(open);
});

// The first list is in the store when the page opens; the second arrives while it is open. Either
// way the form must show classic_4_3, not the plan looked at last or the first in the list.
test.each([
  ['another was looked at last', [prices('classic_4_3'), selectPlan('classic')], []],
  ['the list arrives late', [], [prices('classic_4_3')]],
  ['the list arrives again', [prices('classic_4_3')], [prices('classic_4_3')]],
])('the customer’s own size shows, and a new day leaves it, when %s', async (_, before, later) => {
  const changes = play({ [THURSDAY]: [SAVED], [planCall('classic_2_2')]: [SAVED] });
  const store = await open(subscriber('classic_4_3'), ...before);
  await act(() => later.forEach((action) => store.dispatch(action)));
  expect(screen.getByText('$137.88 ($11.49/serving)')).toBeVisible();
  expect(screen.getByTestId('plan-serving-card-4')).toBeChecked();
  // Nothing differs from the subscription yet. An enabled button would mean that a default had
  // been taken for a choice.
  expect(saveButton()).toBeDisabled();

  await chooseThursday();
  await save();
  expect(goToMain).toHaveBeenCalledWith({ homeScreenProps: { isDeliveryDayChanged: true } });
  expect(changes()).toEqual([THURSDAY]);
});

// A customer with classic_4_3 comes back to that size, so only the day is sent. One with
// heatneat_1_8 has no kit of their own and gets classic_2_2, the first in PLANS, which is then
// saved as a new plan.
test.each([
  ['their own again', 'classic_4_3', [THURSDAY]],
  [
    'the first size to a customer without a meal kit',
    'heatneat_1_8',
    [THURSDAY, planCall('classic_2_2')],
  ],
])('pressing what is chosen changes nothing, and meal kits are %s', async (_, own, saved) => {
  const changes = play({ [THURSDAY]: [SAVED], [planCall('classic_2_2')]: [SAVED] });
  await open(subscriber(own), readyMealsAreSoldIn('ON'), prices(own));
  // The second press on Kits lands on what is already chosen, as do the presses on the checked
  // cards below.
  for (const kind of ['Ready meals', 'Kits', 'Kits']) {
    await fireEvent.press(screen.getByText(kind));
  }
  await fireEvent.press(screen.getByTestId('meal-plan-classic'));
  for (const chosen of screen.getAllByRole('radio', { checked: true })) {
    await fireEvent.press(chosen);
  }
  await chooseThursday();
  await save();
  expect(changes()).toEqual(saved);
});

describe('a family of four with three meals', () => {
  const KITS = [
    'classic_2_2',
    'classic_2_4',
    'classic_4_3',
    'classic_4_4',
    'family_4_2',
    'family_4_3',
    'value_2_5',
    'zipora_2_3',
  ];
  // It has her four servings but is hidden from the profile, so zipora_2_3 must be chosen instead.
  const HIDDEN = anApiPlan('zipora_4_4', { planConfig: { showInProfile: false } });
  const [classic, family, value] = ['meal-plan-classic', 'meal-plan-family', 'meal-plan-value'];

  // The columns are the presses, the plan that is then saved and the message about a changed size.
  // Without a plan she is back at her own, and only the day is sent. The family plan has her size,
  // so there is no message; the value plan comes only as five meals for two, so there is one.
  test.each([
    ['another family and her own again', [family, classic], undefined, undefined],
    ['another family', [family], 'family_4_3', undefined],
    ['another number of meals', ['plan-recipe-card-4'], 'classic_4_4', undefined],
    [
      'one that comes in other sizes',
      [value],
      'value_2_5',
      /3 meals for 4 people.* 5 meals for 2\.$/,
    ],
    ['that one, and her own again', [value, classic], undefined, undefined],
    [
      'one whose card hides what would be nearest',
      ['meal-plan-zipora'],
      'zipora_2_3',
      /3 meals for 2\.$/,
    ],
  ])('presses %s', async (_, presses, bought, news) => {
    // Each plan has a reply, so a wrong choice shows up by name in the list of changes.
    const calls = [THURSDAY, ...KITS.map(planCall)];
    const changes = play(Object.fromEntries(calls.map((call) => [call, [SAVED]])));
    const own = aSubscribedPlan('classic_4_3');
    await open(subscriber('classic_4_3'), plansArrive([...KITS, HIDDEN], own));
    for (const each of presses) await fireEvent.press(screen.getByTestId(each));
    // If no message is expected, its usual wording is searched for and must not be found.
    expect(screen.queryAllByText(news ?? /doesn’t come as/)).toHaveLength(news ? 1 : 0);
    await chooseThursday();
    await save();
    expect(changes()).toEqual(bought ? [THURSDAY, planCall(bought)] : [THURSDAY]);
  });
});

test('a new subscriber is not told that the subscription has ended', async () => {
  await open(setUser(aUser()), setSubscription({ id: 90, state: 'ACTIVE' }));
  expect(screen.queryByText('Your subscription has ended.')).toBeNull();
});

test('a new plan alone asks nothing, though the next Monday on offer is a week after her box', async () => {
  const changes = play({ [planCall('classic_2_3')]: [SAVED] });
  // Her box comes on Monday the 6th, but the first Monday on offer is the 13th. Treated as a new
  // day, that would look like a lost order.
  await open(
    subscriber('classic_4_3', 'MONDAY', '2024-05-06'),
    setAvailableCycleDates(CYCLES),
    prices('classic_4_3'),
  );
  await fireEvent.press(screen.getByTestId('plan-serving-card-2'));
  await save();
  expect(changes()).toEqual([planCall('classic_2_3')]);
  expect(goToMain).not.toHaveBeenCalled();
});

test('the plan waits until the day is saved; where it then fails, it alone is sent again', async () => {
  const plan = planCall('classic_2_3');
  // Each call fails once and then succeeds. The first save stops at the day, the second saves the
  // day but fails at the plan, and the third sends only the plan. That makes two calls of each.
  const changes = play({ [THURSDAY]: [400, SAVED], [plan]: [400, SAVED] });
  const store = await open(subscriber('classic_4_3'), prices('classic_4_3'));
  await chooseThursday();
  await fireEvent.press(screen.getByTestId('plan-serving-card-2'));
  await save();
  await screen.findByText(PROBLEM);
  expect(changes()).toEqual([THURSDAY]);

  await save();
  await screen.findByText(/^Your delivery day was changed, but your plan was not/);
  expect(goToMain).not.toHaveBeenCalled();
  expect(store.actions).toContainEqual({ type: 'upsell/FLEX_SUBSCRIPTION_SUCCESS' });

  // Puts the saved day into the store, as a newer user record would. From then on THURSDAY is the
  // own day and isn't sent again.
  await act(() => store.dispatch(subscriber('classic_4_3', 'THURSDAY')));
  await save();
  expect(changes()).toEqual([THURSDAY, THURSDAY, plan, plan]);
  expect(screen.queryByText(/try again/)).toBeNull();
});

describe('a customer who has left the page when the answer comes', () => {
  const Tab = createNativeStackNavigator();
  let goOn = () => {};
  function AccountTab() {
    const navigation = useNavigation<NavigationProp<RootParams>>();
    // Set on each render, so that the test can leave the page from outside the component.
    goOn = () => navigation.navigate('Cart');
    return (
      <Tab.Navigator>
        <Tab.Screen name="UserSubscriptions">{() => null}</Tab.Screen>
        <Tab.Screen name="EditFlexSubscription" component={EditFlexSubscriptionScreen} />
      </Tab.Navigator>
    );
  }

  const NOT_SAVED = 'We couldn’t save your changes. Please try again.';
  // In the last row the box comes on the 6th and the first Thursday on offer is the 9th, so the
  // change would need a question. Nobody is there to answer it, so the customer hears that nothing
  // was saved, although a good reply was ready.
  test.each([
    ['the new day', SAVED, 'Your delivery day has been changed to Thursday'],
    ['a failure', 400, NOT_SAVED],
    ['a day that would cost an order', SAVED, NOT_SAVED, '2024-05-06'],
  ])('stays there, and hears of %s', async (_, reply, text, next = '2024-05-13') => {
    const told = jest.spyOn(toast, 'show').mockClear();
    play({ [THURSDAY]: [reply] });
    await openScreen('EditDelivery', AccountTab, {
      after: [subscriber('classic_4_3', 'MONDAY', next), prices('classic_4_3')],
      params: { screen: 'EditFlexSubscription', initial: false },
      leadsTo: ['Cart'],
      middlewares: [fetchMiddleware],
    });
    await chooseThursday();
    // Holds the replies back until arrive is called, so that the customer can leave between the
    // request and the answer.
    const arrive = holdReplies();
    await save();
    await act(() => goOn());
    expect(told).not.toHaveBeenCalled();
    await act(async () => arrive());
    await act(() => jest.runOnlyPendingTimersAsync());
    // Compares all calls, so a second toast would fail the test too.
    expect(told.mock.calls).toEqual([[expect.objectContaining({ text })]]);
    expect(goToMain).not.toHaveBeenCalled();
    expect(screen.getByText('Page Cart')).toBeVisible();
  });
});

test('a number of meals that no plan has is refused, until the number is a good one', async () => {
  const changes = play({ [planCall('heatneat_1_6')]: [SAVED] });
  const fewer = () => fireEvent.press(screen.getByTestId('heatneat-counter-subtract-button'));
  await open(subscriber('heatneat_1_8'), readyMealsAreSoldIn('ON'), prices('heatneat_1_8'));
  expect(saveButton()).toBeDisabled();
  // Goes from 8 to 7. That lies between 6 and 8, but no plan in PLANS has seven meals. The next
  // press gives 6, which one has.
  await fewer();
  await save();
  expect(screen.getByText('Please select between 6 and 8 recipes')).toBeVisible();
  expect(screen.getByText(PROBLEM)).toBeVisible();
  expect(changes()).toEqual([]);

  await fewer();
  expect(screen.queryByText(PROBLEM)).toBeNull();
  await save();
  expect(changes()).toEqual([planCall('heatneat_1_6')]);
});

test('Save takes the number of meals that is being typed, unless it is refused', async () => {
  const changes = play({ [planCall('heatneat_1_6')]: [SAVED] });
  const types = (text: string) =>
    fireEvent.changeText(screen.getByTestId('heatneat-counter-input'), text);
  await open(subscriber('heatneat_1_8'), readyMealsAreSoldIn('ON'), prices('heatneat_1_8'));
  await types('40');
  // Lets the timers of the input run, so that the number has settled before Save is pressed.
  await act(() => jest.advanceTimersByTimeAsync(500));
  await save();
  expect(screen.getByText('Please select between 6 and 8 recipes')).toBeVisible();
  // Her own number.
  await types('8');
  // Eight meals are her own plan, so the earlier error goes and there is nothing to send.
  await save();
  expect(screen.queryByText(PROBLEM)).toBeNull();
  expect(changes()).toEqual([]);
  expect(saveButton()).toBeDisabled();

  await types('6');
  // No timers are run after typing, so the total must follow the text at once: 6 servings at
  // $11.49 are $68.94.
  expect(screen.getByText('$68.94 ($11.49/serving)')).toBeVisible();
  await save();
  expect(changes()).toEqual([planCall('heatneat_1_6')]);
});

test('if ready meals are no longer sold, their subscribers get no meal kit by default', async () => {
  const changes = play({ [THURSDAY]: [SAVED], [planCall('classic_2_2')]: [SAVED] });
  // The tests with a meal counter sell ready meals in ON. With QC, this customer is left out.
  await open(subscriber('heatneat_1_8'), readyMealsAreSoldIn('QC'), prices('heatneat_1_8'));
  expect(screen.queryByTestId('heatneat-counter-input')).toBeNull();
  // A checked card would mean that a kit had been chosen for her, and saving the day would then
  // change her plan too. The reply for classic_2_2 is there so that such a call would show up in
  // the changes.
  expect(screen.getByTestId('meal-plan-classic')).not.toBeChecked();
  await chooseThursday();
  await save();
  expect(changes()).toEqual([THURSDAY]);
});
