/*
 * Checks on an iPhone that goToMain closes what lies over the Account tab first and changes to
 * Home only 500 milliseconds later. The pages are the real ones, with a store and a signed-in
 * subscriber behind them, and a fake clock measures the wait. open brings up a page of the Account
 * tab, pass moves the clock, and inSight reads the outcome from the navigation state.
 */
import { CommonActions } from '@react-navigation/native';
import { act, render } from '@testing-library/react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { Provider } from 'react-redux';

import { CartQuantityProvider } from '@/components/cart/CartQuantityProvider';
import { ACCOUNT_DIALOGS } from '@/navigation/accountDialogs';
import { goToMain } from '@/navigation/goToMain';
import { closeCustomerScreens, navigationRef } from '@/navigation/navigationRef';
import { setDeleteUser } from '@/state/privacy/actions';
import { setUser } from '@/state/user/actions';
import { aStore } from '@/testing/aStore';
import { aSubscriber } from '@/testing/aUser';
import { Navigation } from './Navigation';

// The native variant hands over real screens at once, with no import to wait for.
jest.mock('./lazyScreen', () => jest.requireActual('./lazyScreen.native'));
jest.mock('@/services/supportChat', () => ({ ChatView: () => null }));

beforeEach(async () => {
  jest.useFakeTimers();
  const store = aStore();
  store.dispatch(setUser(aSubscriber()));
  // The page about privacy opens a notice of it as often as it comes to the front.
  store.dispatch(setDeleteUser({}, { userId: 7 }));
  await render(
    <GestureHandlerRootView>
      <Provider store={store}>
        <CartQuantityProvider>
          <Navigation ref={navigationRef} />
        </CartQuantityProvider>
      </Provider>
    </GestureHandlerRootView>,
  );
});

const RESCHEDULE = {
  newDeliveryDay: 'Monday',
  currentDeliveryDate: '2024-05-07',
  newDeliveryDate: '2024-05-13',
};

/**
 * initial: false puts UserAccount beneath the page if the stack is not mounted yet; otherwise the
 * page would be alone in it. pop: true returns to a page of that name if it is already open. The
 * params go to every page, though only a reschedule has a use for their names.
 */
const open = (screen: string) => {
  const params = { screen, params: RESCHEDULE, initial: false, pop: true };
  const target = { screen: 'AccountTab', params };
  return act(async () => navigationRef.dispatch(CommonActions.navigate('MainTabs', target)));
};

const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

/** The tab in front, and the pages of the Account tab. */
function inSight() {
  // MainTabs is the root's first route, whatever lies above it. The Account tab has no state until
  // its stack is mounted, hence the fallback to no pages.
  const tabs = navigationRef.getRootState()?.routes[0]?.state;
  const account = tabs?.routes.find(({ name }) => name === 'AccountTab')?.state;
  return [tabs?.routes[tabs.index ?? 0], ...(account?.routes ?? [])].map((route) => route?.name);
}

test.each(ACCOUNT_DIALOGS)(
  'an iPhone closes %s, and the chat above it, before it leaves their tab',
  async (dialog) => {
    // This page lies beneath the dialog: if closing brought it to the front, its notice would
    // appear in the lists below.
    await open('PrivacySettings');
    await open(dialog);
    await open('Support');
    await act(async () => goToMain());
    // 499 and then 1 pin the wait to exactly 500: the pages are gone already, but the tab has not
    // changed.
    await pass(499);
    expect(inSight()).toEqual(['AccountTab', 'UserAccount']);
    await pass(1);
    expect(inSight()).toEqual(['HomeTab', 'UserAccount']);
  },
);

test('an iPhone also waits for a dialog that was closed a moment ago, and keeps the news for Home', async () => {
  const homeScreenProps = { isDeliveryDayChanged: true };
  await open('RescheduleModal');
  await act(async () => {
    closeCustomerScreens();
    goToMain({ homeScreenProps });
  });
  await pass(400);
  // The second call, 400 into the wait, neither starts it anew, as 100 more are enough, nor drops
  // the homeScreenProps of the first.
  await act(async () => goToMain());
  expect(inSight()).toEqual(['AccountTab', 'UserAccount']);
  await pass(100);
  expect(navigationRef.getCurrentRoute()).toMatchObject({
    name: 'Home',
    params: { homeScreenProps },
  });

  // With no dialog closed just before, the change to Home needs no time to pass.
  await open('UserAccount');
  await act(async () => goToMain());
  expect(inSight()).toEqual(['HomeTab', 'UserAccount']);
});

test('who presses "Log in" before the dialog has gone stays there, with Home beneath', async () => {
  await open('DeleteAccountConfirmationModal');
  await act(async () => goToMain());
  // Login opens during the wait. When the wait ends, the tabs change beneath it and Login stays in
  // front.
  await act(async () => navigationRef.navigate('Login'));
  await pass(500);
  expect(navigationRef.getCurrentRoute()?.name).toBe('Login');
  expect(inSight()).toEqual(['HomeTab', 'UserAccount']);
});
