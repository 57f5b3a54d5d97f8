import { useState, type ComponentType } from 'react';

import { useAppSelector } from '@/hooks/store';
import { logAnalytics } from '@/services/analytics/logAnalytics';
import { eventActions, eventCategories } from '@/services/analytics/vocabulary';
import {
  offeredSizes,
  selectPlan,
  selectRecipe,
  selectServing,
} from '@/state/upsell/catalogue/choices';
import { isReadyToEatPlan, PLAN_SOURCES } from '@/state/upsell/constants';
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
  /** What they would rather have, where this family does not come in it. */
  missedSize?: Size;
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

interface Size {
  recipes: number | undefined;
  servings: number | undefined;
}

const sizeOf = (plan?: PlanModel): Size => ({
  recipes: plan?.numberOfRecipes,
  servings: plan?.numberOfServings,
});

/** The local plan is that one, at today's prices. */
interface Pressed {
  code: string;
  planTag?: string;
  /** As many recipes and servings as they want, also where no size of this family has them. */
  wanted: Size;
}

function useLocalPlan(): SelectedPlanProps {
  const standing = useAppSelector((state) => selectSelectedPlan(state));
  const families = useAppSelector((state) => state.upsellReducer.plans);
  const [pressed, setPressed] = useState<Pressed>();
  const localPlan: SelectedPlan = pressed
    ? { ...selectPlan(families, pressed.code, pressed.planTag), state: standing.state }
    : standing;
  // A number of ready meals says nothing about the size of a meal kit.
  const hasKit = !!standing.plan && !isReadyToEatPlan(standing.code);
  const wanted = pressed?.wanted ?? (hasKit ? sizeOf(standing.plan) : undefined);
  const shown = sizeOf(localPlan.plan);
  const isMissed =
    !!pressed && (wanted?.recipes !== shown.recipes || wanted?.servings !== shown.servings);

  const sizesIn = (family: SelectedPlan) =>
    offeredSizes(family, PLAN_SOURCES.profile, standing.plan);

  const choose = (code = '', plan?: PlanModel, count?: Partial<Size>) => {
    const tag = plan?.planTag ?? '';
    setPressed({ code, planTag: tag, wanted: { ...(wanted ?? sizeOf(plan)), ...count } });
    return logAnalytics(eventCategories.PRESSABLE, eventActions.BUTTON_PRESS, tag, {
      plan_tag: tag,
    });
  };

  return {
    localPlan,
    missedSize: isMissed ? wanted : undefined,
    setPlanFromCode: (code, planTag) => {
      const family = selectPlan(families, code, planTag);
      const nearest = selectServing(sizesIn(family), wanted?.recipes, wanted?.servings);
      return choose(code, planTag ? family.plan : nearest);
    },
    setPlanAfterRecipeChange: (recipes) =>
      choose(localPlan.code, selectRecipe(sizesIn(localPlan), recipes, wanted?.servings), {
        recipes,
      }),
    setPlanAfterQuantityChange: (servings) =>
      choose(localPlan.code, selectServing(sizesIn(localPlan), shown.recipes, servings), {
        servings,
      }),
  };
}
