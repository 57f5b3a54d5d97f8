import { useState, type ComponentType } from 'react';

import { useAppSelector } from '@/hooks/store';
import { logAnalytics } from '@/services/analytics/logAnalytics';
import { eventActions, eventCategories } from '@/services/analytics/vocabulary';
import { selectPlan, selectRecipe, selectServing, sizesOf } from '@/state/upsell/catalogue/choices';
import { selectSelectedPlan } from '@/state/upsell/selection';
import type { PlanModel, SelectedPlan } from '@/state/upsell/types';

interface PassedProps {
  coupon?: string;
  reactivationCoupon?: string;
  testID?: string;
}

export interface SelectedPlanProps extends PassedProps {
  /** The plan that stood there at first, or the one that was pressed since. The screen keeps it on "Save". */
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

/** The local plan is that one, at today's prices. */
interface Pressed {
  code: string;
  planTag?: string;
  /** As it was asked for, even where no size has it. */
  recipes?: number;
}

function useLocalPlan(): SelectedPlanProps {
  const standing = useAppSelector((state) => selectSelectedPlan(state));
  const families = useAppSelector((state) => state.upsellReducer.plans);
  const [pressed, setPressed] = useState<Pressed>();
  const localPlan: SelectedPlan = pressed
    ? { ...selectPlan(families, pressed.code, pressed.planTag), state: standing.state }
    : standing;
  const recipes = pressed ? pressed.recipes : standing.plan?.numberOfRecipes;

  const choose = (code = '', plan?: PlanModel, asked?: number) => {
    const tag = plan?.planTag ?? '';
    setPressed({ code, planTag: tag, recipes: asked ?? plan?.numberOfRecipes });
    return logAnalytics(eventCategories.PRESSABLE, eventActions.BUTTON_PRESS, tag, {
      plan_tag: tag,
    });
  };

  return {
    localPlan,
    setPlanFromCode: (code, planTag) => choose(code, selectPlan(families, code, planTag).plan),
    setPlanAfterRecipeChange: (count) =>
      choose(localPlan.code, selectRecipe(sizesOf(localPlan), count), count),
    setPlanAfterQuantityChange: (count) =>
      choose(localPlan.code, selectServing(sizesOf(localPlan), recipes, count), recipes),
  };
}
