/*
 * Shows the wallet in different states of the store and checks what the customer reads. The first
 * tests go through a helper that dispatches actions and renders the resulting state. The last one
 * sends real requests through the fetch middleware to a mocked API, because it needs a failure
 * followed by a second try.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { config } from '@/services/config';
import { setHomePageData } from '@/state/cms/actions';
import type { AppAction } from '@/state/contract';
import { fetchCouponId, setCouponId } from '@/state/coupon/actions';
import { setDeliveryDate, setDeliveryFromUser } from '@/state/delivery/actions';
import { setUser, setUserError } from '@/state/user/actions';
import { fetchMiddleware } from '@/store/fetchMiddleware';
import { discountArrives } from '@/testing/aCoupon';
import { aStore } from '@/testing/aStore';
import { aSubscriber, aUser } from '@/testing/aUser';
import { aUserCart } from '@/testing/aWeek';
import { openScreen } from '@/testing/openScreen';
import { mockApi } from '@/testing/mockApi';
import { showInState } from '@/testing/showInState';
import { WalletScreen } from './WalletScreen';

beforeEach(() => jest.useFakeTimers());

/**
 * The given actions come after the subscriber's own, so a test can replace the user or the date.
 * The state is read once all of them are through.
 */
async function open(...actions: AppAction[]) {
  const user = aSubscriber({ carts: [aUserCart('2099-05-12')] });
  const { dispatch, getState } = aStore();
  [setUser(user), setDeliveryFromUser(user), ...actions].forEach(dispatch);
  await showInState(WalletScreen, getState());
}

/**
 * Kept in a constant, because the failing case below needs the error action of this same request.
 */
const asking = fetchCouponId(7);
/**
 * Anchored at both ends, so only whole texts count. The matches are compared as a list, so their
 * order counts too, and an empty list means that none of these statements is shown.
 */
const STATEMENTS = /^(Completed|Earn Credits|Details|\d out of \d used|We couldn’t.*)$/;

test.each<[string, AppAction[], string[]]>([
  ['without a coupon', [asking, setCouponId({})], ['Earn Credits']],
  [
    'with one box left',
    discountArrives([0, 20, 20], ['2099-04-07', '2099-04-14']),
    ['1 out of 2 used', 'Details'],
  ],
  [
    'with all claimed',
    discountArrives([20], ['2099-04-07']),
    ['Earn Credits', 'Completed', '1 out of 1 used'],
  ],
  ['that nobody has asked for yet', [], []],
  ['that is still loading', [asking], []],
  [
    'of a customer who could not be read',
    [setUserError({ message: 'offline' })],
    ['We couldn’t load your discounts'],
  ],
  [
    'that could not be read',
    [asking, asking.fetch.errorAction({ message: 'offline' }, {})],
    ['We couldn’t load your discounts'],
  ],
])('a wallet %s says just that', async (_, actions, said) => {
  await open(...actions);
  expect(screen.queryAllByText(STATEMENTS).map(({ children }) => children[0])).toEqual(said);
});

test('the active discount is that of the next box, whichever week was looked at', async () => {
  // The second week is selected, yet the summary must show 30%, the discount of the first, and not
  // 20%.
  const user = aSubscriber({ carts: ['2099-05-12', '2099-05-19'].map((date) => aUserCart(date)) });
  await open(setUser(user), ...discountArrives([30, 20]), setDeliveryDate('2099-05-19'));
  expect(screen.getByTestId('wallet__summary')).toHaveTextContent(/Active discount30%/);
});

test('every box has its number and its cap, in whole dollars', async () => {
  // 24.5 is shown as $25, and 40 as $40. Zero, a word and null give no cap, but those boxes keep
  // their place, so the last is still number 5.
  const variable_coupon = [24.5, 0, 'none', null, 40].map((cap) => ({
    value: 10,
    max_dollar_value: cap,
  }));
  await open(setCouponId({ id: 9, type: 'DOLLAR', variable_coupon }));
  expect(screen.getAllByText(/^Up to/).map(({ children }) => children[0])).toEqual([
    'Up to $25',
    'Up to $40',
  ]);
  expect(screen.getByText('Delivery 5')).toBeOnTheScreen();
});

test('without a plan, a page that fails to load shows an error and can be loaded again', async () => {
  const page = {
    pageSectionsCollection: { items: [{ __typename: 'MarketingSlider', title: 'Our offers' }] },
  };
  const answer = { body: { data: { dynamicPageCollection: { items: [page] } } } };
  // The first request is refused with 400, and the second gets the page.
  mockApi({ [`GET ${config.content.url}`]: [400, answer] });
  const { dispatch } = await openScreen('Login', WalletScreen, {
    after: [setUser(aUser())],
    middlewares: [fetchMiddleware],
  });
  await screen.findByText('Try again');
  // Data of another page arrives in the content slice. The error must outlast it, or there would
  // be nothing to press next.
  await act(() => dispatch(setHomePageData({})));
  await fireEvent.press(screen.getByText('Try again'));
  expect(await screen.findByText('Our offers')).toBeOnTheScreen();
});
