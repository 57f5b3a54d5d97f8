/*
 * Sends sign-outs through the root reducer and looks at what they leave behind. `signOut` passes
 * `login/CLEAR` to `logoutMiddleware` with a hand-made dispatch in place of a store. The tests
 * then check the slices, the user id in crash reports and the prompts that still wait.
 */
import { navigationRef, openPrompt, openWaitingPrompts } from '@/navigation/navigationRef';
import { crashReporter } from '@/services/crashReporter';
import { rootReducer } from '@/store/rootReducer';
import type { AppAction, RootState } from '../contract';
import { logoutMiddleware } from './logoutMiddleware';

jest.mock('@/services/identity', () => jest.requireActual('@/testing/mockIdentity').mockIdentity());

const NOBODYS = [
  'defaultReducer',
  'form',
  'forgotPasswordReducer',
  'navigationReducer',
  'accountReducer',
  // A guest goes on where the customer was.
  'locationReducer',
  'minAppVersionReducer',
  'cmsReducer',
  'remoteConfigReducer',
  // By customer: one who comes back still sees the request to delete the account.
  'privacyReducer',
  'pendingCartItem',
];

/** Gives the slices as they are then. */
function signOut(state = rootReducer(undefined, { type: 'login/CLEAR' })): RootState {
  // This leads back into `handle`, so what the middleware itself dispatches passes through it as
  // well, and `getState` sees each change because `state` is reassigned.
  const dispatch = (action: AppAction): void => handle(action);
  const handle = logoutMiddleware({ dispatch, getState: () => state })((action) => {
    state = rootReducer(state, action);
  });
  dispatch({ type: 'login/CLEAR' });
  return state;
}

test('a sign-out empties every slice but those that are nobody’s', () => {
  const fresh = rootReducer(undefined, { type: 'login/CLEAR' });
  // A slice that goes back to its initial state loses this mark, and one that is kept still has
  // it.
  const used = Object.entries(fresh).map(([name, slice]) => [name, { ...slice, isUsed: true }]);
  const kept = Object.entries(signOut(Object.fromEntries(used))).filter(
    ([, slice]) => 'isUsed' in slice,
  );
  expect(kept.map(([name]) => name)).toEqual(NOBODYS);
});

test('crash reports no longer name a customer who has signed out', () => {
  const setUserId = jest.spyOn(crashReporter, 'setUserId');
  signOut();
  expect(setUserId.mock.calls).toEqual([[undefined]]);
});

test('a question that waited for the customer is not asked of the next one', () => {
  const navigate = jest.spyOn(navigationRef, 'navigate').mockImplementation(() => undefined);
  openPrompt('DeliveryDateModal');
  signOut();
  openWaitingPrompts();
  expect(navigate).not.toHaveBeenCalled();
});
