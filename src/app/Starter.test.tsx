/*
 * Renders Starter on the app's own store and moves it along by dispatching version answers instead
 * of waiting for a service. The tests share that store without a reset, so the first must run
 * while no answer has come. The last two call the action creator alone.
 */
import { act, render, screen } from '@testing-library/react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { Provider } from 'react-redux';
import { vessimoPhone } from '@/services/device/browserPhone';
import { navigationRef } from '@/navigation/navigationRef';
import {
  fetchMinAppVersion,
  setMinAppVersion,
  setMinAppVersionError,
} from '@/state/minAppVersion/actions';
import { store } from '@/store/store';
import { jsonReply } from '@/testing/mockApi';
import { Starter } from './Starter';

jest.mock('@/services/identity', () => ({ identity: { getIdToken: async () => undefined } }));

const open = () =>
  render(
    <GestureHandlerRootView>
      <Provider store={store}>
        <Starter />
      </Provider>
    </GestureHandlerRootView>,
  );

test('the app waits for the version, opens, and tells which screen shows', async () => {
  await open();
  expect(screen.queryByText('My Menu')).toBeNull();
  // An error opens the app just as a success does, so a phone without network gets past the
  // loading view.
  await act(() => store.dispatch(setMinAppVersionError({ message: 'No network' })));
  expect(screen.getByRole('tab', { name: 'Home', selected: true })).toBeOnTheScreen();
  expect(store.getState().navigationReducer).toMatchObject({
    screenName: 'Home',
    previousScreenName: null,
  });

  // A version check that was given up is sent again after a server error.
  const answer = Promise.withResolvers<Response>();
  // The reply is held back to look at the app while the check is under way, when only Starter's
  // isOpen keeps the tabs on screen.
  global.fetch = () => answer.promise;
  await act(() => store.dispatch(fetchMinAppVersion('2.9')));
  expect(screen.getByRole('tab', { name: 'Home', selected: true })).toBeOnTheScreen();
  await act(async () => answer.resolve(jsonReply({ minimal: '2.9' })));

  await act(() => navigationRef.navigate('Cart'));
  expect(store.getState().navigationReducer).toMatchObject({
    screenName: 'Cart',
    previousScreenName: 'Home',
  });
  // New params change the navigation state but not the route's name, so nothing is dispatched and
  // the very same object stays in the store.
  const before = store.getState().navigationReducer;
  await act(() => navigationRef.setParams({ sourceSKU: '1' }));
  expect(store.getState().navigationReducer).toBe(before);
});

test('too old a version can only be updated', async () => {
  await act(() => store.dispatch(setMinAppVersion({ minimal: '2.10' }, '2.9')));
  await open();
  expect(screen.getByText('Time To Update!')).toBeOnTheScreen();
  expect(screen.queryByRole('tab')).toBeNull();
  // True tells that the press was taken, so going back doesn't lead around this screen.
  expect(vessimoPhone.pressBack()).toBe(true);
});

// The parts compare as whole numbers: 2.9 is older than 2.10, though as a decimal it would be
// larger.
test.each([
  ['2.10', '2.10', false],
  ['2.10.1', '2.10', false],
  ['2.9', '2.10', true],
  ['2', '2.0.1', true],
])('version %s is too old for a minimum of %s: %s', (installed, minimal, isTooOld) => {
  expect(setMinAppVersion({ minimal }, installed).updateRequired).toBe(isTooOld);
});

test('a version that cannot be read is no answer', () => {
  expect(() => setMinAppVersion({ minimal: 'soon' }, '2.9')).toThrow('version');
  expect(() => setMinAppVersion({ minimal: '2.10' }, '')).toThrow('version');
});
