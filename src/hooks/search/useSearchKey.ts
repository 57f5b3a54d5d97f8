import { useEffect } from 'react';
import { STATES, type StoreAccess } from '@/state/contract';
import { searchKeyRequestOf } from '@/state/search/keyRequest';
import { selectSearchKey } from '@/state/search/selectors';
import { selectHasUserFailed } from '@/state/user/selectHasUserFailed';
import type { UserModel } from '@/state/user/types';
import { useAppSelector, useAppStore } from '../store';
import { useReloadUser } from '../useReloadUser';

/** The search key of a delivery date, asked for when there is none. */
export function useSearchKey(deliveryDate: string, userToken?: UserModel['id']) {
  const store = useAppStore();
  const reloadUser = useReloadUser();
  const key = useAppSelector((state) => selectSearchKey(state, deliveryDate));
  const keyState = useAppSelector((state) => state.searchReducer.keyStates[deliveryDate]);
  const user = useAppSelector((state) => (key ? undefined : state.userReducer.user));
  // The key belongs to a user record, if only a guest's.
  const isRecordMissing = useAppSelector(
    (state) => !state.userReducer.user && selectHasUserFailed(state),
  );

  // A failed request is made again for the next visitor, or the next user record: never in a loop.
  useEffect(() => {
    if (user) askForKey(store, deliveryDate, userToken);
  }, [store, user, deliveryDate, userToken]);

  return {
    key,
    isAsking: keyState === STATES.FETCHING,
    hasFailed: !key && (isRecordMissing || keyState === STATES.ERROR),
    askAgain: () => (isRecordMissing ? reloadUser() : askForKey(store, deliveryDate, userToken)),
  };
}

function askForKey(
  { dispatch, getState }: StoreAccess,
  deliveryDate: string,
  userToken: UserModel['id'],
) {
  const { userReducer, searchReducer } = getState();
  const { user } = userReducer;
  if (!user || !deliveryDate || searchReducer.keyStates[deliveryDate] === STATES.FETCHING) return;
  dispatch(searchKeyRequestOf(user, deliveryDate, userToken));
}
