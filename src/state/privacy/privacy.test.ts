/*
 * Drives a store from `aStore` through the privacy actions and reads the outcome back with
 * `selectDeleteAccount`, which looks up the user who is set at that moment. The tests dispatch the
 * refusal and the success by hand.
 */
import { aStore } from '@/testing/aStore';
import { aUser } from '@/testing/aUser';
import { setUser } from '../user/actions';
import {
  deleteUser,
  setDeleteUser,
  setDeleteUserError,
  setDismissDeleteUserModal,
} from './actions';
import { selectDeleteAccount } from './selectors';

test('a requested deletion is the customer’s own, and still there when they come back', () => {
  const { dispatch, getState } = aStore();
  const deletion = () => selectDeleteAccount(getState());
  dispatch(setUser(aUser({ id: 7 })));
  expect(deletion()).toEqual({ state: 'DEFAULT' });

  dispatch(deleteUser(7));
  dispatch(setDeleteUserError({ message: 'Refused' }, { userId: 7 }));
  expect(deletion()).toMatchObject({ state: 'ERROR', status: false });
  dispatch(setDeleteUser(undefined, { userId: 7 }));
  dispatch(setDismissDeleteUserModal(true, 7));
  expect(deletion()).toMatchObject({ state: 'SUCCESS', status: true, dismissed: true });

  // User 8 has no entry and so gets the default. The entry of user 7 survives the sign-out because
  // it stands at SUCCESS; the reducer drops only those at FETCHING.
  dispatch({ type: 'login/CLEAR' });
  dispatch(setUser(aUser({ id: 8 })));
  expect(deletion()).toEqual({ state: 'DEFAULT' });
  dispatch(setUser(aUser({ id: 7 })));
  expect(deletion()).toMatchObject({ status: true, dismissed: true });
});

test('a customer who signs out while the deletion is requested can request it again', () => {
  const { dispatch, getState } = aStore();
  dispatch(deleteUser(7));
  dispatch({ type: 'login/CLEAR' });
  dispatch(setUser(aUser({ id: 7 })));
  expect(selectDeleteAccount(getState())).toEqual({ state: 'DEFAULT' });
});
