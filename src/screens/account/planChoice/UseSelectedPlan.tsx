import { useState, type ComponentType } from 'react';

import { useAppSelector } from '@/hooks/store';
import { logAnalytics } from '@/services/analytics/logAnalytics';
import { eventActions, eventCategories } from '@/services/analytics/vocabulary';
import {
  getSelectedPlan,
  selectPlan,
  selectRecipe,
  selectServing,
  sizesOf,
} from '@/state/upsell/catalogue/choices';
import { selectSelectedPlan } from '@/state/upsell/selectors';
import type { PlanFamily, SelectedPlan } from '@/state/upsell/types';

interface PassedProps {
  coupon?: string;
  reactivationCoupon?: string;
  testID?: string;
}

export interface SelectedPlanProps extends PassedProps {
  /** A copy of the selected plan. The screen stores it when the customer confirms. */
  localPlan: SelectedPlan;
  setPlanFromCode: (code: string, planTag?: string) => Promise<void>;
  setPlanAfterRecipeChange: (numberOfRecipes: number) => Promise<void>;
  setPlanAfterQuantityChange: (numberOfServings: number) => Promise<void>;
}

/** The same screen, working on a copy of the selected plan. */
export function UseSelectedPlan(Screen: ComponentType<SelectedPlanProps>) {
  return function WithSelectionComponent({ coupon, reactivationCoupon, testID }: PassedProps) {
    const selection = useLocalPlan();
    return (
      <Screen
        {...selection}
        coupon={coupon}
        reactivationCoupon={reactivationCoupon}
        testID={testID}
      />
    );
  };
}

interface Draft {
  copiedFrom: SelectedPlan;
  localPlan: SelectedPlan;
  /** As it was asked for, even where no size has it. */
  recipes?: number;
}

const copyOf = (plan: SelectedPlan): Draft => ({
  copiedFrom: plan,
  localPlan: plan,
  recipes: plan.plan?.numberOfRecipes,
});

/** New prices, as after a coupon, leave a choice standing. Another stored plan replaces it. */
function following(draft: Draft, stored: SelectedPlan, families: readonly PlanFamily[]): Draft {
  const { copiedFrom, localPlan } = draft;
  const isRepriced =
    stored.state !== copiedFrom.state && stored.plan?.planTag === copiedFrom.plan?.planTag;
  const chosen = getSelectedPlan({ plans: families }, localPlan.code, localPlan.plan?.planTag);
  return isRepriced && chosen && localPlan !== copiedFrom
    ? { ...draft, copiedFrom: stored, localPlan: { ...chosen, state: stored.state } }
    : copyOf(stored);
}

function useLocalPlan(): SelectedPlanProps {
  const stored = useAppSelector(selectSelectedPlan);
  const families = useAppSelector((state) => state.upsellReducer.plans);
  const [draft, setDraft] = useState(copyOf(stored));
  // Its prices would be the old ones.
  if (draft.copiedFrom !== stored) setDraft(following(draft, stored, families));
  const { localPlan, recipes } = draft;

  const choose = (chosen: SelectedPlan, chosenRecipes?: number) => {
    setDraft({ copiedFrom: stored, localPlan: chosen, recipes: chosenRecipes });
    const tag = chosen.plan?.planTag ?? '';
    return logAnalytics(eventCategories.PRESSABLE, eventActions.BUTTON_PRESS, tag, {
      plan_tag: tag,
    });
  };

  return {
    localPlan,
    setPlanFromCode: (code, planTag) => {
      const family = selectPlan(families, code, planTag);
      return choose(family, family.plan?.numberOfRecipes);
    },
    setPlanAfterRecipeChange: (count) =>
      choose({ ...localPlan, plan: selectRecipe(sizesOf(localPlan), count) }, count),
    setPlanAfterQuantityChange: (count) =>
      choose({ ...localPlan, plan: selectServing(sizesOf(localPlan), recipes, count) }, recipes),
  };
}
