/*
 * Renders `DateSelector` in a prepared store and checks what its links are called, where they lead
 * and when they are absent. Most tests go through `show`, which puts together the delivery weeks,
 * the address and the user; the last one passes its own state, because it needs a guest. The clock
 * stands still at 6 May 2024, and every expected "Today" or "Tomorrow" is counted from there.
 */
import { screen, userEvent } from '@testing-library/react-native';

import type { DeliveryType } from '@/state/delivery/deliveryTypes';
import type { DeliveryState } from '@/state/delivery/reducer';
import { DEFAULT_LOCATION } from '@/state/location/defaults';
import { showInState } from '@/testing/showInState';
import { aStore } from '@/testing/aStore';
import { aGuest, aSubscriber, aUser } from '@/testing/aUser';
import { anOrder, aWeek } from '@/testing/aWeek';
import { DateSelector } from './DateSelector';

/**
 * The default slices: tests spread them and name only the fields that they change.
 */
const { userReducer, locationReducer } = aStore().getState();

/**
 * `known.weeks` is spread last, so it can replace the selected date as well as the single week
 * made from it. Each user that is built here carries the delivery moved from 20 to 21 May.
 */
const show = (
  deliveryDate?: string,
  deliveryType?: DeliveryType,
  street?: string,
  known: { user?: typeof aUser; weeks?: Partial<DeliveryState> } = {},
) =>
  showInState(DateSelector, {
    deliveryReducer: {
      deliveryDate,
      deliveryType,
      userDeliveryDates: deliveryDate ? [aWeek({ deliveryDate })] : [],
      ...known.weeks,
    },
    locationReducer: { ...locationReducer, location: { ...DEFAULT_LOCATION, postal: 'M5V 2T6' } },
    userReducer: {
      ...userReducer,
      address: { street },
      user: (known.user ?? aSubscriber)({
        carts: [{ delivery_date: '2024-05-20', changed_delivery_date: '2024-05-21' }],
      }),
    },
  });

// Months count from zero, so 4 is May. Noon keeps the day clear of midnight.
beforeEach(() => void jest.useFakeTimers({ now: new Date(2024, 4, 6, 12) }));

// "Today" is reached in two ways: from the date for `weekly`, and from the type for `sameDay`.
test.each<[string, DeliveryType | undefined, string]>([
  ['2024-05-13', 'weekly', 'Deliver Mon., May. 13'],
  ['2024-05-06', 'weekly', 'Deliver Today'],
  ['2024-05-06', 'sameDay', 'Deliver Today'],
  ['2024-05-07', 'nextDay', 'Deliver Tomorrow'],
  ['2024-05-13', 'noCapacity', 'Deliver Mon., May. 13'],
  // A delivery that the service has moved.
  ['2024-05-20', 'weekly', 'Deliver Tue., May. 21'],
  // The type comes later than the date.
  ['2024-05-13', undefined, 'Deliver Mon., May. 13'],
])('on %s (%s) the header says "%s"', async (date, type, text) => {
  await show(date, type);
  expect(screen.getByRole('link', { name: text })).toBeOnTheScreen();
});

const DATE = '2024-05-13';
/**
 * The first status belongs to 13 May and the second to 27 May; there is no date for a third.
 */
const weeksThat = (...statuses: string[]) => ({
  userDeliveryDates: statuses.map((status, place) =>
    aWeek({ deliveryDate: [DATE, '2024-05-27'][place], status }),
  ),
});
const arriving = (delivery_date: string): Partial<DeliveryState> => ({
  upcomingDeliveries: { orders: [anOrder({ delivery_date, status: 'ENROUTE' })], state: 'SUCCESS' },
});
/**
 * One day after the fixed clock, hence "Tomorrow" in the cases that use it.
 */
const hasLeft = arriving('2024-05-07');
const TWO_PAGES = ['Deliveries', 'Delivery address'];
/**
 * The second link shows the postal code because these cases pass no street.
 */
const box = (day: string) => [`Deliver ${day}`, 'to M5V 2T6'];
// 13 May is the selected date unless a case overrides it, so the expected day shows that the
// selection does not decide. With 13 May skipped the links name 27 May, and with 27 May selected
// they still name 13 May.
test.each([
  ['a week that comes', aSubscriber, weeksThat('ACTIVE', 'ACTIVE'), box('Mon., May. 13')],
  ['a skipped week', aSubscriber, weeksThat('CANCELLED', 'ACTIVE'), box('Mon., May. 27')],
  ['a box that is too small', aSubscriber, weeksThat('incomplete', 'ACTIVE'), box('Mon., May. 27')],
  [
    'a skipped week, while a box is on its way',
    aSubscriber,
    { ...weeksThat('CANCELLED', 'ACTIVE'), ...hasLeft },
    box('Tomorrow'),
  ],
  [
    'the day of a delivery, with the menu of the next week selected',
    aSubscriber,
    { ...weeksThat('ACTIVE', 'ACTIVE'), ...arriving('2024-05-06') },
    box('Today'),
  ],
  [
    'a later week that is looked at',
    aSubscriber,
    { ...weeksThat('ACTIVE', 'ACTIVE'), deliveryDate: '2024-05-27' },
    box('Mon., May. 13'),
  ],
  ['weeks that are all skipped', aSubscriber, weeksThat('CANCELLED', 'CANCELLED'), TWO_PAGES],
  ['the menu after a cancellation', aUser, weeksThat('ACTIVE'), TWO_PAGES],
  ['a box that left before the cancellation', aUser, hasLeft, box('Tomorrow')],
  ['a record that names no date', aUser, { deliveryDate: undefined }, TWO_PAGES],
])('for %s the links name the next box, or the pages alone', async (_, user, weeks, names) => {
  await show(DATE, 'weekly', undefined, { user, weeks });
  // The count makes sure that no further link stands beside the two expected ones.
  expect(screen.getAllByRole('link')).toHaveLength(2);
  for (const name of names) expect(screen.getByRole('link', { name })).toBeOnTheScreen();
});

test.each([
  ['Deliver Mon., May. 13', 'Delivery'],
  ['to 12 Maple Street', 'ChangeDeliveryAddress'],
])('"%s" opens %s in the account', async (name, route) => {
  await show('2024-05-13', 'weekly', '12 Maple Street');
  // The press waits on timers, and those are fake here: unless the library can advance them, it
  // would never finish.
  const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });
  await user.press(screen.getByRole('link', { name }));
  // The whole params are compared, so a change in how the account is opened fails here too.
  expect(screen.getByTestId('tabs')).toHaveTextContent(
    `{"screen":"AccountTab","params":{"screen":"${route}","params":{},"initial":false,"pop":true}}`,
  );
});

test('a customer without an address sees the postal code', async () => {
  await show('2024-05-13', 'weekly');
  expect(screen.getByRole('link', { name: 'to M5V 2T6' })).toBeOnTheScreen();
});

// The two cases reach the empty line differently: in the first a date is selected but is not used
// for somebody who is not anonymous, in the second there is none to use.
test.each([
  ['after signing in she does not read the date and place of the guest', false, '2024-05-13'],
  ['a guest without a date sees no line', true, undefined],
])('%s', async (_, isAnonymous, deliveryDate) => {
  await showInState(DateSelector, {
    deliveryReducer: { deliveryDate },
    userReducer: { ...userReducer, isAnonymous, user: aGuest() },
  });
  expect(screen.queryByRole('link')).toBeNull();
});
