/*
 * Renders the account page with a prepared store and checks what different customers see and where
 * the links lead. The show helper turns a user, a credit and the rewards setting into that state.
 * The shown helper reduces the matching texts to a list, so a case compares contents and order at
 * once.
 */
import { screen, userEvent } from '@testing-library/react-native';

import { aStore } from '@/testing/aStore';
import { aSubscriber, aUser } from '@/testing/aUser';
import { showInState } from '@/testing/showInState';
import { ProfileScreen } from './ProfileScreen';

const { userReducer, remoteConfigReducer } = aStore().getState();

const show = ({ user = aSubscriber(), storeCredit = '', rewards = '0' }) =>
  showInState(ProfileScreen, {
    userReducer: { ...userReducer, isAnonymous: false, user, storeCredit },
    remoteConfigReducer: {
      ...remoteConfigReducer,
      params: { rewards_program: { _value: rewards } },
    },
  });

test('a name that does not come is asked for again', async () => {
  // Goes past show, whose default would turn an undefined user into a subscriber.
  await showInState(ProfileScreen, {
    userReducer: { ...userReducer, isAnonymous: false, user: undefined, state: 'ERROR' },
  });
  expect(screen.getByRole('button', { name: 'Try again' })).toBeVisible();
});

const shown = (words: RegExp) => screen.queryAllByText(words).map(({ props }) => props.children);

// The first amount is the line under the name, the second the badge on the Wallet card, rounded to
// whole dollars. "0.00" has the line but no badge.
test.each([
  ['12.75', ['Store Credit: $12.75', '$13']],
  ['0.00', ['Store Credit: $0.00']],
  ['', []],
])('a credit of "%s" shows as %j', async (storeCredit, amounts) => {
  await show({ storeCredit });
  expect(shown(/\$/)).toEqual(amounts);
});

// The former subscriber has the rewards switched on, so a missing link there is due to the
// subscription alone.
test.each([
  ['a subscriber', aSubscriber(), '1', ['Earn Credits', 'Wallet']],
  ['a subscriber without the rewards', aSubscriber(), '0', ['Wallet']],
  ['a former subscriber', aUser({ subscriptions: [{ state: 'CANCELLED' }] }), '1', []],
])('what %s is offered', async (_, user, rewards, offers) => {
  await show({ user, rewards });
  expect(shown(/^(Earn Credits|Wallet)$/)).toEqual(offers);
});

test.each([
  ['Earn Credits', 'UnifiedReferral'],
  ['Profile', 'UserProfile'],
  ['Wallet', 'Wallet'],
  ['Payment', 'UserPayment'],
  ['Past deliveries', 'PastDeliveries'],
])('"%s" leads to %s', async (title, route) => {
  // Without the rewards there would be no "Earn Credits" to press.
  await show({ rewards: '1' });
  await userEvent.press(screen.getByText(title));
  expect(screen.getByTestId('tabs')).toHaveTextContent(`"screen":"${route}"`, { exact: false });
});
