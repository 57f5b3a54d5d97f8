/*
 * Tries both dialogs on a store that is filled through actions, then presses buttons and looks at
 * the screen and the store. Outcomes of an unskip are dispatched by hand, so the dialog can be
 * looked at between the request and its result. Each test loads its own customer, whose weeks come
 * from the carts given to it.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { RootParams } from '@/navigation/routes';
import { setCart } from '@/state/cart/actions';
import { setContentfulContent } from '@/state/cms/actions';
import type { AppAction } from '@/state/contract';
import {
  setDeliveryFromUser,
  setDeliveryFromUserKeepSelectedDate,
  unskipWeekError,
  unskipWeekSuccess,
} from '@/state/delivery/actions';
import { setUser } from '@/state/user/actions';
import type { UserCart } from '@/state/user/types';
import { aCart } from '@/testing/aCart';
import { aSubscriber } from '@/testing/aUser';
import { aUserCart } from '@/testing/aWeek';
import { openScreen } from '@/testing/openScreen';
import { SkipWeekModal } from './SkipWeekModal';
import { UnskipModal } from './UnskipModal';

/**
 * A Monday. The tests rely on that: the button reads "Mon., May. 6", and a box moved by one day
 * comes on a Tuesday.
 */
const DATE = '2024-05-06';
/**
 * Tells the hand-made results of an unskip which week they belong to.
 */
const week = { user_id: 7, delivery_date: DATE };

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * The argument overrides single fields of the one cart; the rest comes from the helper.
 */
const customer = (cart: Partial<UserCart>) => aSubscriber({ carts: [aUserCart(DATE, cart)] });
/**
 * Both actions get the same customer, so the account and the weeks made from it agree.
 */
const loaded = (cart: Partial<UserCart> = {}) => [
  setUser(customer(cart)),
  setDeliveryFromUser(customer(cart)),
];

describe('"Manage your delivery"', () => {
  // There is no `cartId` here, so the dialog has to find the id on the week itself.
  const params: RootParams['SkipWeekModal'] = {
    deliveryDate: DATE,
    userId: 7,
    userDeliveryDates: [{ deliveryDate: DATE }],
  };
  const open = (after: AppAction[]) =>
    openScreen('SkipWeekModal', SkipWeekModal, { after, params });

  // With 506 on the week the fetch starts, and the cart's entry says FETCHING. Without an id
  // nothing is dispatched, so there is no entry and its state reads undefined.
  test.each([
    [506, 'FETCHING'],
    [undefined, undefined],
  ])('without a cart held, and the id %s on the week, leaves the cart %s', async (id, state) => {
    const store = await open(loaded({ id }));
    expect(store.getState().cartReducer[DATE]?.state).toBe(state);
  });

  test('names the day to which the delivery was moved, and skips the week under its own', async () => {
    const store = await open(loaded({ changed_delivery_date: '2024-05-07' }));
    expect(screen.getByText('Tuesday, May 7, 2024')).toBeOnTheScreen();
    expect(screen.queryByText('Use my credits')).toBeNull();
    await fireEvent.press(screen.getByText('Skip this week'));
    // May 7 was on the screen, yet the request runs under May 6. The status is still FETCHING
    // while the dialog is already gone, so closing does not wait for the answer.
    expect(store.getState().deliveryReducer.userDeliveryDates).toMatchObject([
      { deliveryDate: DATE, weekStatus: 'FETCHING' },
    ]);
    expect(screen.queryByText('Manage your delivery')).toBeNull();
  });

  test('reminds of credit, and says of a box that has to come that it can’t be skipped', async () => {
    // The cart must be in the store for both effects: its credit of 12.50 gives the reminder, and
    // `is_skippable: false` puts a reason where the button was.
    const cart = aCart({ is_skippable: false, summary: { credit_total: '12.50' } });
    await open([...loaded(), setCart(cart, { deliveryDate: DATE })]);
    expect(screen.getByText(/you have \$12\.50 available/)).toBeOnTheScreen();
    expect(screen.getByText(/can’t be skipped/)).toBeOnTheScreen();
    expect(screen.queryByText('Skip this week')).toBeNull();
  });
});

describe('"Your week is skipped"', () => {
  // A cart with this status makes its week a skipped one.
  const skipped = { status: 'CANCELLED' };
  // A function, because the button is looked up anew for each use. `getByRole` throws if it is
  // missing, so each call also checks that the offer is still there.
  const unskip = () => screen.getByRole('button', { name: 'Unskip Mon., May. 6' });

  test('stays through a failure and a refresh, and closes when the week is back', async () => {
    const { dispatch } = await openScreen('UnskipModal', UnskipModal, { after: loaded(skipped) });
    const hears = (action: AppAction) => act(() => void dispatch(action));
    await fireEvent.press(unskip());
    await hears(unskipWeekError({ message: 'Refused' }, week));
    await fireEvent.press(unskip());
    // This refresh comes while the second request is running, and the week in it is still skipped.
    // A dialog that only waited for the request to end would close here.
    await hears(setDeliveryFromUserKeepSelectedDate(customer(skipped), DATE));
    expect(screen.getByText('Your week is skipped')).toBeOnTheScreen();
    // Now the week itself is back, and the dialog may go.
    await hears(unskipWeekSuccess({ id: 506 }, week));
    expect(screen.queryByText('Your week is skipped')).toBeNull();
  });

  test('goes when its week is over, and does not speak of the next one', async () => {
    // Both weeks are skipped, so the dialog would have something to offer for May 13 too. That it
    // closes shows that it keeps to the week it was opened for.
    const weeks = [DATE, '2024-05-13'].map((date) => aUserCart(date, skipped));
    const user = aSubscriber({ carts: weeks });
    const after = [setUser(user), setDeliveryFromUser(user)];
    const { dispatch } = await openScreen('UnskipModal', UnskipModal, { after });
    expect(unskip()).toBeOnTheScreen();
    // Only May 13 is left, which moves the selection off May 6.
    const refreshed = setDeliveryFromUser(aSubscriber({ carts: weeks.slice(1) }));
    await act(() => void dispatch(refreshed));
    expect(screen.queryByText('Your week is skipped')).toBeNull();
  });

  test('offers nothing for a week whose notice forbids it, and says why', async () => {
    // The notice covers the very day of the skipped week. `disableUnskip` takes the button away,
    // and `message` is what is read in its place.
    const items = [
      {
        startDate: DATE,
        provinces: ['QC'],
        disableUnskip: true,
        message: 'The kitchen is closed.',
      },
    ];
    const notices = setContentfulContent(
      { data: { notificationMessagingSystemCollection: { items } } },
      { contentType: 'notificationMessagingSystem', source: 'index' },
    );
    await openScreen('UnskipModal', UnskipModal, { after: [...loaded(skipped), notices] });
    expect(screen.queryByRole('button', { name: /^Unskip/ })).toBeNull();
    expect(screen.getByText('The kitchen is closed.')).toBeOnTheScreen();
  });
});
