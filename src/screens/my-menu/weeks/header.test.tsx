/*
 * Checks the status line at the head of a delivery week, its cutoff, and whether the week can be
 * skipped there. `show` puts one week, the orders and, unless told otherwise, the user's cart into
 * the state, draws one of the two headers from it, and the test reads the text on the screen. One
 * test draws `DateSection` by itself, from props alone.
 */
import { render, screen } from '@testing-library/react-native';
import { setPhoneZone } from '@/testing/phoneForTests';
import type { DeliveryState } from '@/state/delivery/reducer';
import { toUserModel } from '@/state/user/loadedUser';
import { aSubscriber } from '@/testing/aUser';
import { anOrder, aUserCart, aWeek } from '@/testing/aWeek';
import { showInState } from '@/testing/showInState';
import { DateHeader } from './DateHeader';
import { DateSection } from '@/components/weeks/header/DateSection';
import { WeeklyHeader } from './WeeklyHeader';

const THURSDAY = '2024-05-09';
const CUTOFF = 'May 05, 11:59 p.m. EDT';
const read = (status = 'ACTIVE') =>
  ({ orders: [anOrder({ delivery_date: THURSDAY, status })], state: 'SUCCESS' }) as const;

beforeEach(() => setPhoneZone('America/Toronto'));

interface Week {
  status?: string;
  upcoming?: DeliveryState['upcomingDeliveries'];
  hasCart?: boolean;
}

function show(header: 'week' | 'date', { status = 'ACTIVE', upcoming, hasCart = true }: Week) {
  const weeks = [aWeek({ deliveryDate: THURSDAY, status })];
  // `CUTOFF` comes from the last call of May 5 in this cart. Without a cart the header still needs
  // a date: the table then expects May 4, five days before Thursday, May 9.
  const carts = hasCart ? [aUserCart(THURSDAY, { last_call_date: '2024-05-05' })] : [];
  const user = toUserModel(aSubscriber({ carts }));
  const Week = () => <WeeklyHeader selectedDeliveryDate={THURSDAY} />;
  return showInState(header === 'week' ? Week : () => <DateHeader />, {
    deliveryReducer: {
      deliveryDate: THURSDAY,
      userDeliveryDates: weeks,
      upcomingDeliveries: upcoming,
    },
    userReducer: { state: 'SUCCESS', storeCredit: '', isLoggingOut: false, user },
  });
}

test.each<[string, Week, string, boolean]>([
  ['that will come', { upcoming: read() }, `UPCOMING Change by ${CUTOFF}`, true],
  [
    'with too little in its box',
    { upcoming: read('INCOMPLETE') },
    `INCOMPLETE Change by ${CUTOFF}`,
    true,
  ],
  [
    'whose cart says skipped',
    { status: 'skipped', upcoming: read('CANCELLED') },
    `SKIPPED Unskip by ${CUTOFF}`,
    false,
  ],
  [
    'without a cart',
    { hasCart: false, upcoming: read() },
    'UPCOMING Change by May 04, 11:59 p.m. EDT',
    true,
  ],
  [
    'whose order could not be read',
    { upcoming: { state: 'ERROR' } },
    `UPCOMING Change by ${CUTOFF}`,
    true,
  ],
  [
    'that is newer than the orders',
    { upcoming: { state: 'SUCCESS', orders: [] } },
    `UPCOMING Change by ${CUTOFF}`,
    true,
  ],
])('the header of a week %s', async (_, week, line, maySkip) => {
  await show('week', week);
  expect(screen.getByText(line)).toBeOnTheScreen();
  // `queryAllByRole` gives an empty list where `getByRole` would throw, so one line serves both
  // outcomes.
  expect(screen.queryAllByRole('button', { name: 'Skip' })).toHaveLength(maySkip ? 1 : 0);
});

test('a placeholder stands for the header until the orders are there', async () => {
  // Only a read under way hides the header. After one that failed, the table above still expects
  // the week and its cutoff.
  await show('week', { upcoming: { state: 'FETCHING' } });
  expect(screen.getByTestId('delivery-screen-skeleton')).toBeOnTheScreen();
});

test('a week taken back does not read "skipped" while its order still does', async () => {
  // The week is active while its order says CANCELLED, and the week has to win.
  await show('date', { status: 'ACTIVE', upcoming: read('CANCELLED') });
  expect(screen.getByText(`UPCOMING Change by ${CUTOFF}`)).toBeOnTheScreen();
});

test('an order on its way keeps its day in Halifax', async () => {
  // Midnight UTC on May 9 is 9 p.m. on May 8 in Halifax. A date read as UTC but written in the
  // phone's zone would name Wednesday.
  setPhoneZone('America/Halifax');
  await render(
    <DateSection
      state="onItsWay"
      isStatusTextStacked
      upperCaseStatusText={false}
      date={THURSDAY}
    />,
  );
  expect(screen.getByText('On its way')).toBeOnTheScreen();
  // The line breaks after the weekday, if at all.
  const words = 'Delivery by Thursday, May\u00a09';
  // The default normalizer folds white space, no-break spaces included, and would hide which kind
  // is drawn. `String` leaves the text untouched.
  expect(screen.getByText(words, { normalizer: String })).toBeOnTheScreen();
});
