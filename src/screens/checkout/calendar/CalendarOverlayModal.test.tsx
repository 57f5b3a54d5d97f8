/*
 * Drives the calendar from a real `DateField`, so the tests cover the whole round: the field opens
 * the modal, a day is pressed, and "Select" hands the date back. Before each test a fresh store
 * gets a user and the offered dates, and the field is pressed to open the calendar. Results are
 * read both from the field's text and from the choice kept in the state.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { DateField } from '@/components/address/date/DateField';
import { allowFunctionsInRoutes } from '@/navigation/allowFunctionsInRoutes';
import type { AppAction } from '@/state/contract';
import {
  fetchAvailableInitialCycles,
  setAvailableCycleDates,
  setAvailableCycleDatesError,
  setUser,
} from '@/state/user/actions';
import { AppAround, Screen } from '@/testing/AppAround';
import { inReactivation } from '@/testing/inReactivation';
import { aStore } from '@/testing/aStore';
import { aUser } from '@/testing/aUser';
import { CalendarOverlayModal } from './CalendarOverlayModal';

// Needed because the field hands the modal its callback as a route parameter, and it has to run
// before the screens are rendered.
allowFunctionsInRoutes();

const TODAY = '2024-05-02';
/**
 * Seen from May 2 these are today, the first later day, a day next month and one in the month
 * after next. The first and the last are offered but must not be choosable.
 */
const OFFERED = [TODAY, '2024-05-06', '2024-06-05', '2024-07-01'].map((date) => ({
  delivery_date: date,
}));
/**
 * The dates are stored for this postal code, and the field asks for the same one.
 */
const HOME = { postalCode: 'H2J 2K8' };
let store: ReturnType<typeof aStore>;

const Field = inReactivation(() => <DateField {...HOME} />);
const chosen = () => store.getState().upsellReducer.choices.reactivation.firstDate;

beforeEach(async () => {
  // Noon without a zone is local time, so today is May 2 wherever the tests run.
  jest.useFakeTimers({ now: new Date(`${TODAY}T12:00`) });
  store = aStore();
  store.dispatch(setUser(aUser()));
  store.dispatch(setAvailableCycleDates(OFFERED, HOME));
  await render(
    <AppAround store={store}>
      <Screen name="Form" component={Field} />
      <Screen name="CalendarOverlayModal" component={CalendarOverlayModal} />
    </AppAround>,
  );
  await fireEvent.press(screen.getByText('Monday (May 6)'));
});

afterEach(() => jest.useRealTimers());

const pressDay = (date: string) =>
  fireEvent.press(screen.getByTestId(`delivery-calendar.day_${date}`));
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

test('"Select" gives the field the pressed date with its weekday', async () => {
  await pressDay('2024-06-05');
  await press('Select');
  expect(screen.getByText('Wednesday (Jun 5)')).toBeOnTheScreen();
  expect(chosen()).toBe('2024-06-05');
});

test('closing keeps neither the pressed date nor its weekday', async () => {
  await pressDay('2024-06-05');
  await press('Close');
  expect(screen.getByText('Monday (May 6)')).toBeOnTheScreen();
  // The field still shows May 6, but as its default: closing has stored no choice.
  expect(chosen()).toBeUndefined();
});

test('today, a day without a delivery and the month after next can’t be chosen', async () => {
  expect(screen.queryByTestId('delivery-calendar.day_2024-07-01')).toBeNull();
  await pressDay(TODAY);
  // May 7 is missing from `OFFERED`, so pressing it must leave May 6 in place, just as pressing
  // today does.
  await pressDay('2024-05-07');
  await press('Select');
  expect(screen.getByText('Monday (May 6)')).toBeOnTheScreen();
});

test('it says what has become of the dates, and takes them when they come', async () => {
  const hears = (action: AppAction) => act(async () => store.dispatch(action));
  // The list is emptied first, since the loading text appears only while there are no dates to
  // show.
  await hears(setAvailableCycleDates([], HOME));
  await hears(fetchAvailableInitialCycles(HOME.postalCode));
  expect(screen.getByText('Loading the dates…')).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'Select' })).toBeDisabled();
  // Somebody has typed another address elsewhere.
  await hears(setAvailableCycleDates(OFFERED, { postalCode: 'V6B 1A1' }));
  expect(screen.getByText('Loading the dates…')).toBeOnTheScreen();

  await hears(setAvailableCycleDatesError({ message: 'offline' }, HOME));
  expect(screen.getByText('We couldn’t load the delivery dates.')).toBeOnTheScreen();
  await hears(setAvailableCycleDates(OFFERED, HOME));
  expect(screen.queryByRole('alert')).toBeNull();
  await pressDay('2024-06-05');
  await press('Select');
  expect(screen.getByText('Wednesday (Jun 5)')).toBeOnTheScreen();
});
