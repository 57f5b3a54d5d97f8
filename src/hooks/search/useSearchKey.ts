import { useEffect } from 'react';
import { useStore } from 'react-redux';
import { getWeekNumberFromDate } from '@/formatting/weeks';
import { STATES, type AppAction, type RootState, type StoreAccess } from '@/state/contract';
import { DEFAULT_PLAN } from '@/state/delivery/subscriber';
import { fetchV3SearchKey } from '@/state/search/actions';
import { selectSearchKey } from '@/state/search/selectors';
import type { UserModel } from '@/state/user/types';
import { useAppSelector } from '../store';

/** The search key of a delivery date, asked for when there is none. */
export function useSearchKey(deliveryDate: string) {
  const store = useStore<RootState, AppAction>();
  const key = useAppSelector((state) => selectSearchKey(state, deliveryDate));
  const keyState = useAppSelector((state) => state.searchReducer.keyStates[deliveryDate]);
  const user = useAppSelector((state) => (key ? undefined : state.userReducer.user));

  // A failed request is made again for the next visitor, or the next user record: never in a loop.
  useEffect(() => {
    if (user) askForKey(store, deliveryDate);
  }, [store, user, deliveryDate]);

  return {
    key,
    isAsking: keyState === STATES.FETCHING,
    hasFailed: !key && keyState === STATES.ERROR,
    askAgain: () => askForKey(store, deliveryDate),
  };
}

function askForKey({ dispatch, getState }: StoreAccess, deliveryDate: string) {
  const { userReducer, searchReducer } = getState();
  const { user } = userReducer;
  if (!user || !deliveryDate || searchReducer.keyStates[deliveryDate] === STATES.FETCHING) return;
  dispatch(fetchV3SearchKey({ userAttributes: attributesOf(user, deliveryDate) }));
}

const attributesOf = (user: UserModel, deliveryDate: string) => ({
  deliveryDate,
  province: user.province_code,
  postalCode: user.default_postal_code,
  isOneTransitDay: user.carrier_transit_days || 1,
  plan: user.userPlanForCatalog || DEFAULT_PLAN.DEFAULT_PLAN_FULL_NAME,
  weekNumber: getWeekNumberFromDate(deliveryDate),
});
