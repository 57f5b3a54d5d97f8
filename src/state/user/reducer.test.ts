/*
 * Dispatches actions to a store and checks what the user slice holds afterwards, directly or
 * through selectors that take the entire state. Most tests begin with a record already loaded;
 * those about a record that never came, or came as a guest's, begin with an empty store. Much of
 * it concerns order: a save, a plan or a cancellation is followed by an older record or a failed
 * load, and the state must not fall back. Each test builds its own store, so none depends on what
 * another dispatched.
 */
import { aStore } from '@/testing/aStore';
import { aGuest, aSubscriber, aUser, anAddress } from '@/testing/aUser';
import type { ApiError } from '../contract';
import { isFlexSubscriber } from '../delivery/subscriber';
import { setSubscription } from '../upsell/actions';
import {
  addUserAddress,
  clearBillingAddressFetchState,
  cancelUserSubscriptionSet,
  clearUser,
  resetErrorState,
  saveUserAddress,
  setAvailableCycleDates,
  setAvailableCycleDatesError,
  setBillingAddress,
  setDeliveryDay,
  setEarliestUserDeliveryDate,
  setSkipUnskipCounter,
  setStoreCredit,
  setUpdatedUser,
  setUpdatedUserError,
  setUser,
  setUserAnonymous,
  setUserAddressError,
  setUserDeliveryDate,
  setUserError,
  updateSelectedWeekNumber,
  updateUser,
} from './actions';
import { areaOf } from './deliveryArea';
import { isPlanUnknown } from './isPlanUnknown';
import { selectHasUserFailed } from './selectHasUserFailed';
import type { ApiUser } from './types';

/**
 * The code sits where the service puts it, in a list inside the body. A test about the status can
 * leave it out.
 */
const refused = (status: number, code = 'generic'): ApiError => ({
  message: 'Refused',
  response: { status, data: { entityError: { errors: [code] } } },
});

const aCart = (date: string) => ({ id: 5, delivery_date: date, changed_delivery_date: date });

/**
 * The slice is read through a function because each dispatch may replace it: a value taken once
 * would go on showing the state before.
 */
const storeWith = (user: ApiUser) => {
  const store = aStore();
  store.dispatch(setUser(user));
  return { ...store, state: () => store.getState().userReducer };
};

test('a failed save keeps the address, so that the next one still finds it', () => {
  const { dispatch, state } = storeWith(aUser({ addresses: [anAddress()] }));
  // The id is taken out of what is sent, and kept to show that the address in the state is still
  // the loaded one.
  const { id, ...body } = anAddress({ city: 'Ottawa' });
  dispatch(addUserAddress(body));
  dispatch(setUserAddressError(refused(422)));
  // Ottawa was sent and refused, so the city is still Toronto, with the error beside it.
  expect(state().address).toMatchObject({
    id,
    city: 'Toronto',
    state: 'ERROR',
    error: refused(422),
  });

  dispatch(saveUserAddress(anAddress({ city: 'Ottawa' })));
  expect(state().address).toMatchObject({ city: 'Ottawa', state: 'SUCCESS' });
  // The match above would let a leftover error pass, so its absence is checked separately.
  expect(state().address).not.toHaveProperty('error');
});

test('what was saved stays for a minute, where the record is older or lacks it', () => {
  jest.useFakeTimers();
  const nameless = aUser({ first_name: '', last_name: '', phone: '' });
  const { dispatch, state } = storeWith(nameless);
  const contact = { first_name: 'Anne', last_name: 'Roy', phone: '4165551234' };
  dispatch(setUpdatedUser(contact));
  dispatch(saveUserAddress(anAddress()));
  // The first record has empty contact fields, the second an older name and another city. Neither
  // may replace what was just saved.
  for (const late of [nameless, aUser({ addresses: [anAddress({ city: 'Ottawa' })] })]) {
    dispatch(setUser(late));
    expect(state().user).toMatchObject(contact);
    expect(state().address).toMatchObject({ id: anAddress().id, city: 'Toronto' });
  }
  // One millisecond past the minute the record counts again: Anne becomes Ann, and Toronto becomes
  // Ottawa.
  jest.advanceTimersByTime(60_001);
  dispatch(setUser(aUser({ addresses: [anAddress({ city: 'Ottawa' })] })));
  expect([state().user?.first_name, state().address?.city]).toEqual(['Ann', 'Ottawa']);
});

test('a billing address stays when what was said of its saving is cleared', () => {
  const { dispatch, state } = storeWith(aUser());
  const billingAddress = {
    line1: '12 Maple Street',
    city: 'Toronto',
    state: 'ON',
    postalCode: 'M5V 2T6',
    country: 'CA',
  };
  dispatch(setBillingAddress(billingAddress));
  expect(state()).toMatchObject({ billingAddress, billingAddressState: 'SUCCESS' });
  // Clearing resets the progress of the save alone; the address itself is still needed.
  dispatch(clearBillingAddressFetchState());
  expect(state()).toMatchObject({ billingAddress, billingAddressState: 'DEFAULT' });
});

test('a failed change of the profile frees its button and keeps the data', () => {
  const { dispatch, state } = storeWith(aUser());
  dispatch(updateUser(7, { first_name: 'Anne' }));
  // Sending a change marks the user as busy but does not apply it: the name stays Ann through the
  // failure, until the service confirms Anne.
  expect(state().user?.state).toBe('FETCHING');
  dispatch(setUpdatedUserError(refused(500)));
  expect(state().user).toMatchObject({ state: 'ERROR', first_name: 'Ann' });
  dispatch(setUpdatedUser({ first_name: 'Anne', last_name: 'Roy', phone: '4165551234' }));
  expect(state().user).toMatchObject({ state: 'SUCCESS', first_name: 'Anne', last_name: 'Roy' });
});

test('a failed load keeps the record, and says whether it was the credentials', () => {
  const { dispatch, state } = storeWith(aUser());
  // The status decides here, since the code in the body is the generic one. An error without a
  // response, as below, gives the general message.
  dispatch(setUserError(refused(401)));
  expect(state()).toMatchObject({ error: 'invalidCredentials', user: { id: 7 } });
  dispatch(setUserError(new Error('The Google sign-in was cancelled')));
  expect(state().error).toBe('errors.generic-error');
});

test('a record that did not come is missed, whatever else is read or looked at meanwhile', () => {
  const { dispatch, getState } = aStore();
  dispatch(setUserAnonymous(true));
  dispatch(setUserError({ message: 'No network' }));
  // Store credit that arrives and an error that is reset both come after the failure, and neither
  // may hide that the record is missing.
  dispatch(setStoreCredit({ credit_amount: '12.50' }));
  dispatch(resetErrorState());
  expect(selectHasUserFailed(getState())).toBe(true);
});

test('a customer whom the service takes for a guest is offered another try', () => {
  const { dispatch, getState } = aStore();
  // The app holds the customer for signed in, so a guest's record counts as a failure until a real
  // one arrives.
  dispatch(setUserAnonymous(false));
  dispatch(setUser(aGuest()));
  expect(selectHasUserFailed(getState())).toBe(true);
  dispatch(setUser(aUser()));
  expect(selectHasUserFailed(getState())).toBe(false);
});

// The dates are a Monday and the Sunday six days later, yet they fall in weeks 487 and 488: Sunday
// already belongs to the next week.
test.each<[string, Partial<ApiUser>, number]>([
  ['the first cart', { carts: [aCart('2024-05-06 00:00:00')] }, 487],
  ['the earliest delivery, without a cart', { earliest_delivery_date: '2024-05-12' }, 488],
  ['nothing, without either', { earliest_delivery_date: undefined }, 0],
])('the week of the menu comes from %s', (_, fields, week) => {
  const { dispatch, state } = storeWith(aUser(fields));
  expect(state().user?.delivery_date_week_number).toBe(week);
  // The selection is an offset from the week of the record: 2 gives 489 for the first cart, and
  // plain 2 where no week is known.
  dispatch(updateSelectedWeekNumber(2));
  expect(state().user?.selectedWeekNumber).toBe(week + 2);
});

test.each<[string, ApiUser, boolean]>([
  ['a new record, where theirs is older than the plan', aUser(), true],
  ['nothing, where it has told of the plan after a lost answer', aSubscriber(), false],
])('a customer who has just subscribed waits for %s', (_, user, isAwaited) => {
  const { dispatch, getState } = storeWith(user);
  dispatch(setSubscription({ id: 90, state: 'ACTIVE' }));
  // A failed load must not end the waiting, nor begin it where the record already shows the plan.
  dispatch(setUserError({ message: 'offline' }));
  expect(isPlanUnknown(getState())).toBe(isAwaited);
});

test('a customer who has cancelled waits for a new record, and has no subscription meanwhile', () => {
  const { dispatch, getState } = storeWith(aSubscriber({ carts: [aCart('2024-05-06')] }));
  dispatch(cancelUserSubscriptionSet());
  dispatch(setUserError({ message: 'offline' }));
  const { user } = getState().userReducer;
  // The cancellation empties subscriptions and carts at once, without waiting for the service.
  expect([isFlexSubscriber(user), user?.subscriptions, user?.carts]).toEqual([false, [], []]);
  expect([isPlanUnknown(getState()), selectHasUserFailed(getState())]).toEqual([true, true]);
  // A record without a subscription agrees with the cancellation, so the plan is known again.
  dispatch(setUser(aUser()));
  expect(isPlanUnknown(getState())).toBe(false);
});

test('carts are dated by the day alone, as everything about a week is', () => {
  const { state } = storeWith(aUser({ carts: [aCart('2024-05-06 00:00:00')] }));
  // The time is cut from both dates of the cart, the changed one included.
  expect(state().user?.carts).toEqual([aCart('2024-05-06')]);
});

test('a record may say null where it has no list', () => {
  const { state } = storeWith(
    aUser({ addresses: null, subscriptions: null, carts: null, available_delivery_days: null }),
  );
  // Null lists become empty ones, so readers can go through them without a check.
  expect(state()).toMatchObject({ state: 'SUCCESS', user: { carts: [], delivery_days: [] } });
});

describe('the weekdays for a delivery', () => {
  const labels = (user: ApiUser) =>
    storeWith(user)
      .state()
      .user?.delivery_days?.map(({ formattedDays }) => formattedDays);

  test('carry their first date for a customer who has no subscription yet', () => {
    expect(labels(aUser())).toEqual(['Monday (May 6)', 'Thursday (May 9)']);
    // 7 May 2024 is a Tuesday, so the next Monday is the 13th, while Thursday the 9th is still
    // ahead.
    expect(labels(aUser({ earliest_delivery_date: '2024-05-07T00:00:00Z' }))).toEqual([
      'Monday (May 13)',
      'Thursday (May 9)',
    ]);
    expect(labels(aSubscriber())).toEqual(['Monday', 'Thursday']);
  });

  test.each(['', 'soon', undefined])('stand alone when the earliest date is %p', (earliest) => {
    expect(labels(aUser({ earliest_delivery_date: earliest }))).toEqual(['Monday', 'Thursday']);
  });

  test('follow the service without touching the rest of the record', () => {
    const { dispatch, state } = storeWith(aSubscriber());
    dispatch(setEarliestUserDeliveryDate({ available_delivery_days: ['FRIDAY'] }));
    expect(state().user).toMatchObject({ id: 7, delivery_days: [{ formattedDays: 'Friday' }] });
    // The action carries a whole user with id 9, but just the days are taken from it: the id stays
    // 7.
    dispatch(setUserDeliveryDate(aUser({ id: 9, available_delivery_days: ['SUNDAY'] })));
    expect(state().user).toMatchObject({ id: 7, delivery_days: [{ days: 'Sunday' }] });
  });
});

test('a place keeps its first dates, with their weekdays, whatever is heard of another one', () => {
  const { dispatch, state } = storeWith(aUser());
  const [home, elsewhere] = ['M5V 2T6', 'Y1A 2B5'];
  dispatch(setAvailableCycleDates([{ delivery_date: '2024-05-06' }], { postalCode: home }));
  const code = 'postal-code-provided-unsupported-for-delivery';
  dispatch(setAvailableCycleDatesError(refused(422, code), { postalCode: elsewhere }));
  // The error is shared by the slice, while whether a place is served is kept per postal code.
  expect(state().error).toBe(code);
  expect(areaOf(state(), elsewhere).isServed).toBe(false);
  // Postal codes are compared without regard to case or spaces, so this finds the entry stored for
  // home. The weekday was worked out from the date.
  expect(areaOf(state(), 'm5v2t6')).toMatchObject({
    isServed: true,
    availableCycleDates: [{ delivery_date: '2024-05-06', delivery_day: 'Monday' }],
  });
});

test('the days of an address that was only typed are not the customer’s', () => {
  const { dispatch, state } = storeWith(aSubscriber({ default_postal_code: 'M5V 2T6' }));
  const hears = (postalCode: string) =>
    dispatch(setEarliestUserDeliveryDate({ available_delivery_days: ['FRIDAY'] }, { postalCode }));
  hears('V6B 1A1');
  // The postal code asked about is not the customer's default one, so the answer leaves the record
  // alone.
  expect(state().user?.available_delivery_days).toEqual(['MONDAY', 'THURSDAY']);
  // The same code as the default, without its space, does count as the customer's.
  hears('M5V2T6');
  expect(state().user?.available_delivery_days).toEqual(['FRIDAY']);
});

test('a chosen date brings its weekday, unless one was chosen too', () => {
  const { dispatch, state } = storeWith(aUser());
  dispatch(setDeliveryDay('2024-05-06'));
  expect(state()).toMatchObject({ deliveryDate: '2024-05-06', deliveryDay: 'Monday' });
  dispatch(setDeliveryDay('2024-05-06', 'Tuesday'));
  expect(state().deliveryDay).toBe('Tuesday');
});

test('counters start again for the next customer', () => {
  const { dispatch, state } = storeWith(aUser());
  dispatch(setSkipUnskipCounter(4));
  dispatch(clearUser());
  // The entire state is compared, so neither the counter of 4 nor the record may be left over.
  expect(state()).toEqual({ state: 'DEFAULT', storeCredit: '', isLoggingOut: false });
});
