/*
 * Puts users with different subscriptions into a store and checks which plan tag usePlanInfo
 * returns, one case for each of its three sources.
 */
import { renderHook } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { setUser } from '@/state/user/actions';
import type { SubscriptionModel } from '@/state/user/types';
import { aSubscribedPlan } from '@/testing/aPlan';
import { aStore } from '@/testing/aStore';
import { aUser } from '@/testing/aUser';
import { usePlanInfo } from '.';

const subscribed = (planTag: string, state: string): SubscriptionModel => ({
  id: 90,
  subscription_type: 'SCHEDULED',
  state,
  product: aSubscribedPlan(planTag),
});
const CANCELLED = subscribed('classic_2_3', 'CANCELLED');
const RUNNING = subscribed('family_4_3', 'ACTIVE');

// The cancelled plan stands first on purpose: family_4_3 can win only if the running one is sought
// before any tag is taken. With an empty list both searches give undefined, and family_4_4 comes
// from getUserPlanInfo.
test.each([
  ['the running plan, where a cancelled one stands before it', [CANCELLED, RUNNING], 'family_4_3'],
  ['the former plan, where none runs', [CANCELLED], 'classic_2_3'],
  ['the usual plan, where there never was one', [], 'family_4_4'],
])('the prices are those of %s', async (_, subscriptions, expected) => {
  const store = aStore();
  store.dispatch(setUser(aUser({ subscriptions })));
  const { result } = await renderHook(usePlanInfo, {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  expect(result.current).toBe(expected);
});
