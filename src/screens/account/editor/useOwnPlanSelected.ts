/*
 * Finds the family that holds the subscribed plan, writes that plan to the store as the selected
 * one once no prices are being fetched, and returns it.
 */
import { useEffect } from 'react';

import { useAppSelector, useAppStore } from '@/hooks/store';
import { STATES } from '@/state/contract';
import { setSelectedPlan } from '@/state/upsell/actions';
import { selectCurrentPlan, selectSelectedPlan } from '@/state/upsell/selectors';

/** The plan that is subscribed to. The cards begin with it, whatever was looked at last. */
export function useOwnPlanSelected() {
  const store = useAppStore();
  const { currentPlan } = useAppSelector(selectCurrentPlan);
  // Compared by identity: a copy of the plan would find no family, and nothing would be selected.
  const family = useAppSelector((state) =>
    state.upsellReducer.plans.find(({ plans }) => plans.some((plan) => plan === currentPlan)),
  );
  const arePricesComing = useAppSelector(
    (state) => selectSelectedPlan(state).state === STATES.FETCHING,
  );
  useEffect(() => {
    if (!family || !currentPlan || arePricesComing) return;
    // Read at this moment and not subscribed to, so picking another plan doesn't by itself run the
    // effect again.
    if (selectSelectedPlan(store.getState()).plan?.id === currentPlan.id) return;
    store.dispatch(setSelectedPlan({ ...family, plan: currentPlan }));
  }, [store, family, currentPlan, arePricesComing]);
  return currentPlan;
}
