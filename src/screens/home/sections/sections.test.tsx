/*
 * Renders the greeting and the invitation to share in chosen states of the store and reads what is
 * on the screen. Two tables cover fixed states: small builders make the slices in which all is
 * well, and each row replaces just what it is about. The last test drives a live store with
 * actions instead, because it is about what outlasts a change.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { setContentfulContent } from '@/state/cms/actions';
import type { RootState } from '@/state/contract';
import { fetchCouponId, setCouponId } from '@/state/coupon/actions';
import { setUserCards } from '@/state/payment/actions';
import { setPromotions } from '@/state/promotions/actions';
import { aStore } from '@/testing/aStore';
import { aSubscriber } from '@/testing/aUser';
import { openScreen } from '@/testing/openScreen';
import { showInState } from '@/testing/showInState';
import { HomeGreeting } from './HomeGreeting';
import { ReferralBanner } from './ReferralBanner';

/**
 * The reducers' own initial state fills in the fields that a row doesn't set.
 */
const { userReducer, couponReducer } = aStore().getState();

// With 12.50 the name ends in a comma and a second line follows. With 0.00 both the comma and that
// line are gone.
test.each([
  ['Ann', '12.50', ['Hi Ann,', 'You have $12.50 credits']],
  ['Ann', '0.00', ['Hi Ann']],
  ['', '', ['Hi Not available']],
])('"%s" with a credit of %s reads %j', async (first_name, storeCredit, lines) => {
  const user = aSubscriber({ first_name });
  await showInState(HomeGreeting, { userReducer: { ...userReducer, user, storeCredit } });
  expect(screen.getAllByText(/^Hi|credits/).flatMap(({ children }) => children)).toEqual(lines);
});

/**
 * A good card by default. The overrides are spread last, so card({ isExpired: true }) changes that
 * one flag and keeps the rest.
 */
const card = (expiryInfo: object): Partial<RootState> => ({
  paymentReducer: {
    state: 'SUCCESS',
    paymentInfo: {
      expiryInfo: {
        isExpired: false,
        isExpiringSoon: false,
        daysUntilExpiry: 400,
        exp_year: 2030,
        exp_month: 5,
        ...expiryInfo,
      },
    },
  },
});
const run = { nodeType: 'text', value: 'Who would you cook for?', marks: [] };
const json = { nodeType: 'document', content: [{ nodeType: 'paragraph', content: [run] }] };
const words: RootState['cmsReducer'] = {
  state: 'SUCCESS',
  shareWithFriends: { contentFragmentCollection: { items: [{ content: { json } }] } },
};
/**
 * The outer state tells how reading the coupon went, the inner one how the check of a code went.
 * Left out, the second follows the first.
 */
const coupon = (state: 'SUCCESS' | 'ERROR', check = state): Partial<RootState> => ({
  couponReducer: { ...couponReducer, state, coupon: { state: check } },
});

test.each<[string, Partial<RootState>, number]>([
  ['shows when all is well', {}, 1],
  ['shows although a code was refused', coupon('SUCCESS', 'ERROR'), 1],
  ['hides for a card that has expired', card({ isExpired: true }), 0],
  ['hides for a card that expires soon', card({ isExpiringSoon: true }), 0],
  ['hides without a card', { paymentReducer: { state: 'DEFAULT' } }, 0],
  ['hides when the coupon could not be read', coupon('ERROR'), 0],
  ['hides without promotions', { promotionsReducer: { freeBox: {}, promotions: {} } }, 0],
  ['hides while its words are on their way', { cmsReducer: { state: 'FETCHING' } }, 0],
  ['hides when its words could not be had', { cmsReducer: { state: 'ERROR' } }, 0],
])('The invitation to share %s', async (_, change, count) => {
  // The row's change comes last and replaces whole slices: { state: 'DEFAULT' } leaves no
  // paymentInfo behind.
  await showInState(() => <ReferralBanner areOffersKnown />, {
    ...card({}),
    ...coupon('SUCCESS'),
    cmsReducer: words,
    promotionsReducer: { freeBox: {}, promotions: { freebox: { remaining: 1 } } },
    ...change,
  });
  expect(screen.queryAllByTestId('rewards-banner-link')).toHaveLength(count);
});

test('A coupon that can’t be read again neither takes the invitation away nor brings a closed one back', async () => {
  const { contentFragmentCollection } = words.shareWithFriends ?? {};
  const { dispatch } = await openScreen('UpsellModal', () => <ReferralBanner areOffersKnown />, {
    after: [
      setUserCards([{ id: 3, last4: '4242', exp_year: 2099, exp_month: 1 }]),
      setPromotions({ freebox: { remaining: 1 } }),
      setContentfulContent(
        { data: { contentFragmentCollection } },
        {
          contentType: 'shareWithFriends',
          source: 'index',
        },
      ),
      setCouponId(),
    ],
  });
  // The request and its own error action are dispatched by hand, so the failure comes at once and
  // without a network.
  const readInVain = () =>
    act(async () => {
      const request = fetchCouponId(7);
      dispatch(request);
      dispatch(request.fetch.errorAction({ message: 'Network request failed' }, {}));
    });
  await readInVain();
  expect(screen.getByTestId('rewards-banner-link')).toBeTruthy();
  await fireEvent.press(screen.getByLabelText('Close'));
  await readInVain();
  // A successful read puts the coupon in order again, so after it only the closing can still hide
  // the invitation.
  await act(async () => dispatch(setCouponId()));
  expect(screen.queryByTestId('rewards-banner-link')).toBeNull();
});
