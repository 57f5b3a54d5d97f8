/*
 * Drives the address form as a user would, by label and button, and checks what is shown, which
 * requests go out and which address is handed over. The services for places and identity are
 * mocked, and `fetch` answers by the postal code in the URL. Three things are shared and made
 * fresh before each test: `asked` with the requests, `submitted` with the addresses handed over,
 * and a fake clock. A test opens the form with `openForm`, changes it through the helpers, and
 * usually ends with `save` and then `saved`.
 */
import { act, fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';

import { places, type PlaceDetails, type PlaceSuggestion } from '@/services/places';
import { setEarliestDateError, setUser } from '@/state/user/actions';
import { fetchMiddleware } from '@/store/fetchMiddleware';
import { aUser, anAddress } from '@/testing/aUser';
import { inReactivation } from '@/testing/inReactivation';
import { openScreen } from '@/testing/openScreen';
import { jsonReply } from '@/testing/mockApi';
import { Address, type AddressProps } from './Address';
import type { AddressDefaults } from './types';

jest.mock('@/services/places', () => ({ places: { suggest: jest.fn(), getDetails: jest.fn() } }));
jest.mock('@/services/identity', () => ({
  identity: { getIdToken: async () => 'token', currentUser: () => ({ uid: 'ann' }) },
}));

/**
 * The digits of `phone` and the missing province name and country matter: the form hands these
 * back as '(514) 555-1234', 'Quebec' and 'CA'.
 */
const STORED: AddressDefaults = {
  id: 31,
  first_name: 'Ann',
  last_name: 'Tremblay',
  phone: '5145551234',
  street: '4200 Rue Saint-Denis',
  city: 'Montréal',
  provinceCode: 'QC',
  postalCode: 'H2J 2K8',
  residenceType: 'duplex-triplex',
};
const TORONTO = '9 Queen St W, Toronto, ON M5V 2A4, Canada';
const WHITEHORSE = '12 Main St, Whitehorse, YT Y1A 2B5, Canada';
const MONDAY = { delivery_date: '2024-05-06' };
const INSTRUCTIONS = 'Delivery instructions (optional, we may not accommodate all instructions)';
const UNSUPPORTED = 'postal-code-provided-unsupported-for-delivery';

const suggest = jest.mocked(places.suggest);
const getDetails = jest.mocked(places.getDetails);
const submitted = jest.fn();
/**
 * Requests in the order they were made, each cut down to what follows `/delivery/`.
 */
let asked: string[];

const aSuggestion = (mainText: string): PlaceSuggestion => ({
  placeId: mainText,
  mainText,
  matches: [],
  secondaryText: '',
});
/**
 * The first word serves as the street number, '9' for `TORONTO`. A place without a number has to
 * be built by hand, as the Relmar test does.
 */
const aPlace = (formattedAddress: string): PlaceDetails => ({
  formattedAddress,
  components: [{ types: ['street_number'], longName: formattedAddress.split(' ')[0] ?? '' }],
});

beforeEach(() => {
  jest.useFakeTimers({ now: new Date('2024-05-02T12:00') });
  // This forgets the calls but keeps the implementations, so `getDetails` still answers with the
  // last place given to it, even by an earlier test.
  jest.clearAllMocks();
  asked = [];
  // The question mark tells a suggestion apart from the text that was typed: '9 Queen' brings up a
  // button named '9 Queen?'.
  suggest.mockImplementation(async (typed) => [aSuggestion(`${typed}?`)]);
  global.fetch = jest.fn(async (url) => {
    asked.push(String(url).replace(/^.*\/delivery\//, ''));
    // The order of these cases decides: Y1A is refused and H2J gets Monday and Wednesday whatever
    // was asked. Other codes get a list of days for `cycles`, and an object with the earliest date
    // for the rest.
    if (String(url).includes('Y1A'))
      return jsonReply({ entityError: { errors: [UNSUPPORTED] } }, 400);
    if (String(url).includes('H2J')) return jsonReply([MONDAY, { delivery_date: '2024-05-08' }]);
    return String(url).includes('cycles')
      ? jsonReply([{ delivery_date: '2024-05-08' }, { delivery_date: '2024-05-09' }])
      : jsonReply({ available_delivery_days: [], earliest_delivery_date: '2024-05-08' });
  });
});

afterEach(() => jest.useRealTimers());

/**
 * `props` are spread last, so an explicit `defaultData: undefined` replaces `STORED` and opens an
 * empty form. The result of `openScreen` is returned for tests that dispatch to its store later.
 */
function openForm(props: AddressProps = {}, user = aUser()) {
  const Form = () => (
    <Address
      isAddressEditing
      buttonText="Save"
      showDeliveryDay={false}
      defaultData={STORED}
      handleFormSubmit={submitted}
      {...props}
    />
  );
  return openScreen('EditDelivery', inReactivation(Form), {
    after: [setUser(user)],
    middlewares: [fetchMiddleware],
  });
}

const field = (label: string) => screen.getByLabelText(label);
const type = (label: string, text: string) => fireEvent.changeText(field(label), text);
const save = () => fireEvent.press(screen.getByRole('button', { name: 'Save' }));
/**
 * Waits for exactly one hand-over, so a form that was sent twice fails here too.
 */
const saved = async () => {
  await waitFor(() => expect(submitted).toHaveBeenCalledTimes(1));
  return submitted.mock.calls[0][0];
};

/**
 * The place comes from `getDetails`, not from the typed text, which merely has to bring up a
 * suggestion to press. The answer must be set before that press.
 */
async function choose(formattedAddress: string) {
  getDetails.mockResolvedValue(aPlace(formattedAddress));
  await type('Street address', 'somewhere');
  await fireEvent.press(await screen.findByRole('button', { name: 'somewhere?' }));
}

async function chooseBuilding(label: string) {
  await fireEvent.press(screen.getByTestId('address-residenceType-input'));
  await fireEvent.press(screen.getByRole('radio', { name: label }));
}

test('a stored address is handed back with its id and codes, and nothing is asked', async () => {
  await openForm();
  expect(screen.getByText('Duplex/Triplex')).toBeOnTheScreen();
  await save();
  expect(await saved()).toEqual({
    id: 31,
    name: 'Ann',
    lastName: 'Tremblay',
    phone: '(514) 555-1234',
    street: '4200 Rue Saint-Denis',
    city: 'Montréal',
    province: 'Quebec',
    provinceCode: 'QC',
    postalCode: 'H2J 2K8',
    country: 'CA',
    residenceType: 'duplex-triplex',
  });
  // The postal code is the stored one and no delivery day is shown, so there is nothing to ask the
  // service.
  expect(asked).toEqual([]);
});

test('a press that leaves the focus in the phone number takes it as leaving the field would write it', async () => {
  await openForm();
  // No blur follows, so the number has to be rewritten by the save itself, which here also drops
  // the leading 1.
  await fireEvent(field('Phone'), 'focus');
  await type('Phone', '1 514 555 0199');
  await save();
  expect(await saved()).toMatchObject({ phone: '(514) 555-0199' });
});

const pressReturn = (label: string) => fireEvent(field(label), 'submitEditing');

test('the return key sends nothing while there are instructions below, and begins a new line in them', async () => {
  await openForm();
  await pressReturn(INSTRUCTIONS);
  await pressReturn('City');
  await pressReturn('Phone');
  expect(submitted).not.toHaveBeenCalled();
});

test('the return key sends the form from its last field', async () => {
  await openForm({ showDeliveryInstructions: false });
  await pressReturn('City');
  expect(submitted).not.toHaveBeenCalled();

  await type('Street address', '9 Queen');
  await pressReturn('Phone');
  expect(screen.getByText('Please choose your address from the list')).toBeOnTheScreen();
  expect(submitted).not.toHaveBeenCalled();

  // Typing the stored street again counts as having chosen it, so no suggestion needs to be
  // pressed.
  await type('Street address', '4200 Rue Saint-Denis');
  await pressReturn('Phone');
  expect(await saved()).toMatchObject({ street: '4200 Rue Saint-Denis' });
});

// A disabled button makes `hasButton` false, so the form's `onSubmit` does nothing, yet it is
// still passed on and the keyboard keeps offering 'next'.
test('while the button is off, the return key still leads to the next line, and sends nothing', async () => {
  await openForm({ isButtonDisabled: true, showDeliveryInstructions: false });
  expect(field('City').props.enterKeyHint).toBe('next');
  await fireEvent(field('Phone'), 'submitEditing');
  expect(submitted).not.toHaveBeenCalled();
});

test('an empty form marks what is required and hands nothing over', async () => {
  await openForm({ defaultData: undefined });
  expect(screen.queryByText('This field is required')).toBeNull();
  await save();
  expect(screen.getAllByText('This field is required')).toHaveLength(7);
  expect(screen.getByText(/Please fix the errors above/)).toBeOnTheScreen();
  expect(submitted).not.toHaveBeenCalled();
});

test('each try to save a mistake leads to the field that is wrong', async () => {
  const focus = jest.spyOn(AccessibilityInfo, 'sendAccessibilityEvent').mockReturnValue();
  // Matches the focused element by its label alone, since the event is sent with the element
  // itself.
  const aField = (label: string) =>
    expect.objectContaining({ props: expect.objectContaining({ 'aria-label': label }) });
  await openForm();
  await type('City', '');
  await type('Phone', '');
  await save();
  await save();
  await type('City', 'Laval');
  await save();
  // The city comes first in the form, so it is focused on both of the first two tries, although
  // nothing changed between them. The phone gets its turn once the city is filled.
  expect(focus.mock.calls).toEqual([
    [aField('City'), 'focus'],
    [aField('City'), 'focus'],
    [aField('Phone'), 'focus'],
  ]);
});

// The hidden name, phone and building are empty and would be errors, but errors of fields that are
// not shown are left out. The mocked service would refuse Y1A, so the empty `asked` shows that it
// is not consulted for a billing address.
test('a billing address needs no hidden field, and may lie where nothing is delivered', async () => {
  await openForm({
    defaultData: undefined,
    isAddressFieldsOnly: true,
    showBuildingType: false,
    isDeliveryAddress: false,
  });
  await choose(WHITEHORSE);
  await save();
  expect(await saved()).toEqual({
    street: '12 Main St',
    city: 'Whitehorse',
    province: 'Yukon',
    provinceCode: 'YT',
    postalCode: 'Y1A 2B5',
    country: 'CA',
  });
  expect(asked).toEqual([]);
});

test('only an office keeps its company', async () => {
  await openForm({ defaultData: { ...STORED, residenceType: 'office', company: 'Acme' } });
  expect(field('Company')).toHaveDisplayValue('Acme');
  await chooseBuilding('House');
  expect(field('Company')).toHaveDisplayValue('');
  await save();
  // `toEqual` would overlook a key whose value is undefined; this demands that the key itself is
  // gone.
  expect(await saved()).not.toHaveProperty('company');
});

// Choosing a house empties the company on the screen but must not discard the text, which returns
// with the office.
test('a look at another kind of building leaves the company that was typed', async () => {
  await openForm({ defaultData: { ...STORED, residenceType: 'office' } });
  await type('Company', 'Acme');
  await chooseBuilding('House');
  await chooseBuilding('Office');
  expect(field('Company')).toHaveDisplayValue('Acme');
  await save();
  expect(await saved()).toMatchObject({ residenceType: 'office', company: 'Acme' });
});

describe('the street', () => {
  test('that is typed but not chosen stops the form, until the stored one is back', async () => {
    await openForm();
    await type('Street address', '9 Queen');
    await save();
    expect(screen.getByText('Please choose your address from the list')).toBeOnTheScreen();
    expect(submitted).not.toHaveBeenCalled();

    await type('Street address', '4200 Rue Saint-Denis');
    await save();
    expect(await saved()).toMatchObject({ street: '4200 Rue Saint-Denis' });
  });

  // Each row gives the end of the title, the day chosen before and how often the news is shown.
  // Monday is offered for H2J but not for M5V, whose first day is Wednesday. In the second row
  // Monday is on the screen too, but nobody chose it.
  test.each([
    ['says when it costs the date that was chosen', MONDAY.delivery_date, 1],
    ['says nothing of a date that nobody chose', undefined, 0],
  ])('fills in its town each time it is chosen, and %s', async (_, deliveryDay, count) => {
    await openForm({ showDeliveryDay: true, defaultData: { ...STORED, deliveryDay } });
    // Waiting for this day lets the first request finish before the street changes, which keeps
    // the order of `asked` certain.
    await screen.findByText('Monday (May 6)');
    await choose(TORONTO);
    await screen.findByText('Wednesday (May 8)');
    const news =
      'We can’t deliver to your address on Monday, May 6. Your first box comes on Wednesday, May 8.';
    expect(screen.queryAllByText(news)).toHaveLength(count);
    expect(asked).toEqual([
      expect.stringMatching(/^available-cycles\/v2\/H2J%202K8/),
      expect.stringMatching(/^earliest-date\?postal_code=M5V(%20|\+)2A4/),
      expect.stringMatching(/^available-cycles\/v2\/M5V%202A4/),
    ]);

    // Choosing the same place again has to overwrite the town, even though the street stays as it
    // was.
    await type('City', 'Torrronto');
    await choose(TORONTO);
    await save();
    expect(await saved()).toMatchObject({
      street: '9 Queen St W',
      city: 'Toronto',
      provinceCode: 'ON',
      postalCode: 'M5V 2A4',
    });
  });

  test('that is stored has its own apartment, and a typed one stays at all others', async () => {
    // This differs from the record by the missing accent in the town and has no postal code, yet
    // it must be recognised as the stored street.
    const OWN = '4200 Rue Saint-Denis, Montreal, QC, Canada';
    const home = { address_line_1: STORED.street, address_line_2: '12', city: 'Montréal' };
    await openForm(
      { defaultData: { ...STORED, unit: '12' } },
      aUser({ addresses: [anAddress(home)] }),
    );
    const unit = 'Unit/suite/apt. (optional)';
    // Chooses the streets one after another and notes which apartment the field shows after each.
    const numbersAt = async (...streets: string[]) => {
      const numbers: unknown[] = [];
      for (const street of streets) {
        await choose(street);
        numbers.push(field(unit).props.value);
      }
      return numbers;
    };
    // The stored '12' belongs to its own street, and Toronto does not inherit it.
    expect(await numbersAt(OWN, TORONTO, OWN, TORONTO)).toEqual(['12', '', '12', '']);
    await type(unit, '7');
    // The '7' was typed in Toronto, so it goes along to Whitehorse and back, while the stored
    // street keeps its '12'.
    expect(await numbersAt(WHITEHORSE, OWN, TORONTO, OWN)).toEqual(['7', '12', '7', '12']);
    await type(unit, '');
    // The field was emptied at the stored street. That holds there alone, and Toronto still has
    // its '7'.
    expect(await numbersAt(TORONTO, OWN)).toEqual(['7', '']);
    await type(unit, '5');
    // A number typed at the stored street replaces both: the '7' elsewhere and the emptied one
    // here.
    expect(await numbersAt(TORONTO, OWN)).toEqual(['5', '5']);
    await save();
    // The service of places knows no postal code of this street, and the stored one is still right.
    expect(await saved()).toMatchObject({ unit: '5', city: 'Montreal', postalCode: 'H2J 2K8' });
  });

  // The form opens before the user's addresses are known, so the match must use the record as it
  // is when the street is chosen. Its '12' then wins over the typed '7'.
  test('that is stored has its own apartment, also when the record comes after the first choice', async () => {
    const store = await openForm({ defaultData: undefined }, aUser({ addresses: [] }));
    await choose(TORONTO);
    await type('Unit/suite/apt. (optional)', '7');
    const addresses = [anAddress({ address_line_1: '4200 Rue Saint-Denis', address_line_2: '12' })];
    await act(() => store.dispatch(setUser(aUser({ addresses }))));
    await choose('4200 Rue Saint-Denis, Toronto, ON, Canada');
    expect(field('Unit/suite/apt. (optional)')).toHaveDisplayValue('12');
  });

  test('that is chosen after the apartment leaves that in its place', async () => {
    await openForm({ defaultData: undefined });
    await type('Unit/suite/apt. (optional)', '7');
    await choose(TORONTO);
    expect(field('Unit/suite/apt. (optional)')).toHaveDisplayValue('7');
  });

  test('without a postal code does not inherit the old one', async () => {
    await openForm();
    await choose('5 Rue Haute, Sutton, QC, Canada');
    // Keeping 'H2J 2K8' would pair the new street with a code from another town, so the field is
    // emptied and marked at once.
    expect(field('Postal code')).toHaveDisplayValue('');
    expect(screen.getByText('This field is required')).toBeOnTheScreen();
    expect(asked).toEqual([]);

    await type('Postal code', 'J0E 2K0');
    await save();
    expect(await saved()).toMatchObject({ street: '5 Rue Haute', postalCode: 'J0E 2K0' });
  });

  // The place has only the first half of a code, 'M5P'. A full code beginning with it stays when
  // it was typed or is stored with this very street. 'M5P 1A1' begins the same but belongs to Rue
  // Saint-Denis, so 'M5P' replaces it.
  test.each([
    ['that is typed stays', STORED, 'M5P 2Y4', 'M5P 2Y4'],
    ['of an earlier street goes', { ...STORED, postalCode: 'M5P 1A1' }, '', 'M5P'],
    [
      'on file stays',
      { street: '2 Relmar Road', city: 'Toronto', postalCode: 'M5P 2Y4' },
      '',
      'M5P 2Y4',
    ],
  ])(
    'in which the vendor doesn’t know the house keeps its number, and a postal code %s',
    async (_, defaultData, typed, expected) => {
      await openForm({ defaultData });
      if (typed) await type('Postal code', typed);
      getDetails.mockResolvedValue({
        formattedAddress: 'Relmar Rd, Toronto, ON M5P, Canada',
        components: [{ types: ['route'], longName: 'Relmar Road' }],
      });
      // Going to a neighbour and back shows that the number follows the suggestion pressed, as the
      // details have none.
      for (const street of ['2 Relmar Road', '4 Relmar Road', '2 Relmar Road']) {
        suggest.mockResolvedValueOnce([aSuggestion(street)]);
        await type('Street address', 'Relmar');
        await fireEvent.press(await screen.findByRole('button', { name: street }));
        expect(field('Street address')).toHaveDisplayValue(street);
      }
      expect(field('Postal code')).toHaveDisplayValue(expected);
      const checked = asked.filter((call) => call.startsWith('earliest-date'));
      // `every` also passes on an empty list, so the next line demands a request when the code is
      // complete and none for the bare 'M5P'.
      expect(checked.every((call) => /M5P(%20|\+)2Y4/.test(call))).toBe(true);
      expect(checked.length > 0).toBe(expected !== 'M5P');
    },
  );

  test('lists the answer to the latest text, however late an earlier one comes', async () => {
    await openForm();
    let answerFirst = (_: PlaceSuggestion[]) => {};
    // The first request stays open until `answerFirst` is called, while the second gets the usual
    // answer at once.
    suggest.mockReturnValueOnce(new Promise((resolve) => (answerFirst = resolve)));
    await type('Street address', '9');
    await type('Street address', '9 Queen');
    await act(async () => answerFirst([aSuggestion('9 King')]));
    expect(screen.getByRole('button', { name: '9 Queen?' })).toBeOnTheScreen();
    expect(screen.queryByRole('button', { name: '9 King' })).toBeNull();
  });
});

describe('a postal code', () => {
  test('that is malformed is marked at once and never sent', async () => {
    await openForm();
    // The code becomes part of a request's path, where these slashes would lead to another
    // address, so neither leaving the field nor saving may send it.
    await type('Postal code', '../../user');
    expect(screen.getByText('Please enter a valid postal code')).toBeOnTheScreen();
    await fireEvent(field('Postal code'), 'blur');
    await save();
    expect(asked).toEqual([]);
    expect(submitted).not.toHaveBeenCalled();
  });

  test('that is not served stays marked when the other answer comes late, until it is changed', async () => {
    const store = await openForm();
    await choose(WHITEHORSE);
    await screen.findByText('Unsupported address');
    // Puts a second, different error into the store after the refusal; the mark must not depend on
    // which came last.
    await act(async () => store.dispatch(setEarliestDateError({ message: 'refused' })));
    expect(screen.getByTestId('province-postal-code-error-alert')).toHaveTextContent(
      'Unsupported postal code',
    );

    await choose(TORONTO);
    expect(screen.queryByText(/Unsupported/)).toBeNull();
  });

  test('that was served marks nothing when the one before it is refused late', async () => {
    const answer = global.fetch;
    let refuse = () => {};
    global.fetch = async (url, init) => {
      // Holds back the refusal of Y1A alone. The request for H2X is answered first, and `refuse`
      // then lets the older one through.
      if (String(url).includes('Y1A')) await new Promise<void>((resolve) => (refuse = resolve));
      return answer(url, init);
    };
    await openForm();
    for (const code of ['Y1A 2B5', 'H2X 1Y4']) {
      await type('Postal code', code);
      await fireEvent(field('Postal code'), 'blur');
    }
    await act(async () => refuse());
    await act(() => jest.runAllTimersAsync());
    expect(screen.queryByText(/Unsupported/)).toBeNull();
  });
});

test('while it is saved nobody can change what was sent', async () => {
  await openForm({ isLoading: true });
  // The fields are hidden from accessibility while the form is saving, so a plain query would not
  // find the city.
  const hidden = { includeHiddenElements: true };
  const city = screen.getByLabelText('City', hidden);
  await userEvent.setup({ advanceTimers: jest.advanceTimersByTime }).type(city, '-Nord');
  expect(city).toHaveDisplayValue('Montréal');
});
