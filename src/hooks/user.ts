/*
 * Gives components the customer's part of the store. The small hooks each select one value, so a
 * component draws again when that value changes and not at every action. Store credit is the
 * exception in that it has to be asked for: `useStoreCredit` returns a function for it, and until
 * a caller runs that, the hook merely reports what the store holds.
 */
import { useCallback } from 'react';
import { formatCurrency } from '@/formatting/money';
import { STATES, type RootState } from '@/state/contract';
import { isActive } from '@/state/delivery/subscriber';
import type { LocationModel } from '@/state/location/reducer';
import { fetchStoreCredit } from '@/state/user/actions';
import type { AddressModel, SubscriptionModel, UserModel } from '@/state/user/types';
import { useAppDispatch, useAppSelector } from './store';

/**
 * One shared array: a new one at each call would be unequal under `Object.is`, and a customer
 * without subscriptions would seem to change at every read.
 */
const NO_SUBSCRIPTIONS: readonly SubscriptionModel[] = [];

export const selectUserSubscriptions = (state: RootState): readonly SubscriptionModel[] =>
  state.userReducer.user?.subscriptions ?? NO_SUBSCRIPTIONS;

export const useCurrentUser = (): UserModel | undefined =>
  useAppSelector((state) => state.userReducer.user);

/** A guest has none. */
export const useCurrentUserId = (): number | undefined =>
  useAppSelector((state) => state.userReducer.user?.id ?? undefined);

/** Nothing until a record has loaded; without a default address its fields are empty. */
export const useCurrentAddress = (): AddressModel | undefined =>
  useAppSelector((state) => state.userReducer.address);

export const useIsUserFetching = (): boolean =>
  useAppSelector((state) => state.userReducer.state === STATES.FETCHING);

/** True for a guest; undefined until the identity is known. */
export const useUserAnonymous = (): boolean | undefined =>
  useAppSelector((state) => state.userReducer.isAnonymous);

/**
 * A location that is not set comes out as null, never undefined.
 */
export const useCurrentLocation = (): LocationModel | null =>
  useAppSelector((state) => state.locationReducer.location ?? null);

/**
 * The list is searched in the selector, so a change in the subscriptions that leaves the answer
 * the same doesn't draw the component again.
 */
export const useHasActiveSubscription = (): boolean =>
  useAppSelector((state) => selectUserSubscriptions(state).some(isActive));

export function useStoreCredit() {
  const dispatch = useAppDispatch();
  const known = useAppSelector((state) => state.userReducer.storeCredit);
  const hasFailed = useAppSelector((state) => state.userReducer.storeCreditState === STATES.ERROR);
  // A known amount goes before a failure, so an amount still in the store stays "known" when a
  // later request fails. "loading" also covers the time before anything was asked.
  const creditStatus: 'known' | 'failed' | 'loading' = known
    ? 'known'
    : hasFailed
      ? 'failed'
      : 'loading';
  // A string, so it is parsed for the comparison below: "12.50" gives 12.5 and counts as credit,
  // "0.00" gives 0 and doesn't.
  const storeCredit = known || '0.00';
  const userId = useCurrentUser()?.id;
  // Stays the same function until the user's id changes, so an effect may depend on it without
  // asking again at every drawing.
  const getStoreCredit = useCallback(() => {
    // A guest has no credit to ask for.
    if (userId) dispatch(fetchStoreCredit(userId));
  }, [dispatch, userId]);
  return {
    /** Decimal dollars, as the service gives them; "0.00" until it has. */
    storeCredit,
    formattedStoreCredit: formatCurrency({ amount: storeCredit }),
    creditStatus,
    userHasStoreCredit: Number.parseFloat(storeCredit) > 0,
    getStoreCredit,
  };
}
