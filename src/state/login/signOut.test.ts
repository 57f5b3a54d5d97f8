import { rootReducer } from '@/store/rootReducer';
import type { AppAction, RootState } from '../contract';
import { logoutMiddleware } from './logoutMiddleware';

jest.mock('@/services/identity', () =>
  jest.requireActual('@/testing/playedIdentity').playIdentity(),
);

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
  // By customer: who comes back still sees the request to delete the account.
  'privacyReducer',
  'pendingCartItem',
];

test('a sign-out empties every slice but those that are nobody’s', () => {
  const fresh = rootReducer(undefined, { type: 'login/CLEAR' });
  const used = Object.entries(fresh).map(([name, slice]) => [name, { ...slice, isUsed: true }]);
  let state: RootState = Object.fromEntries(used);
  const dispatch = (action: AppAction): void => handle(action);
  const handle = logoutMiddleware({ dispatch, getState: () => state })((action) => {
    state = rootReducer(state, action);
  });
  dispatch({ type: 'login/CLEAR' });
  const kept = Object.entries(state).filter(([, slice]) => 'isUsed' in slice);
  expect(kept.map(([name]) => name)).toEqual(NOBODYS);
});
