import { useState, type ComponentType } from 'react';

import { useAppSelector } from '@/hooks/store';
import { logAnalytics } from '@/services/analytics/logAnalytics';
import { eventActions, eventCategories } from '@/services/analytics/vocabulary';
import {
  offeredSizes,
  selectPlan,
  selectRecipe,
  selectServing,
} from '@/state/upsell/catalogue/sizes';
import { isReadyToEatPlan, PLAN_SOURCES } from '@/state/upsell/constants';
import type { RootState } from '@/state/contract';
import type { PlanModel, SelectedPlan } from '@/state/upsell/types';
import { useDepartures } from './useDepartures';

interface PassedProps {
  coupon?: string;
  reactivationCoupon?: string;
  testID?: string;
}

export interface SelectedPlanProps extends PassedProps {
  /** The customer's plan, or the one that was chosen on this screen. "Save" makes it theirs. */
  localPlan: SelectedPlan;
  /** The size that the customer wanted, if this family isn't sold in it. */
  missedSize?: Size;
  setPlanFromCode: (code: string, planTag?: string) => Promise<void>;
  setPlanAfterRecipeChange: (numberOfRecipes: number) => Promise<void>;
  setPlanAfterQuantityChange: (numberOfServings: number) => Promise<void>;
}

/** The same screen, working on a copy of the customer's plan for as long as they stay there. */
export function UseSelectedPlan(
  Screen: ComponentType<SelectedPlanProps>,
  selectPlanBefore: (state: RootState) => SelectedPlan,
) {
  function Stay({ coupon, reactivationCoupon, testID }: PassedProps) {
    const selection = useLocalPlan(useAppSelector(selectPlanBefore));
    return (
      <Screen
        {...selection}
        coupon={coupon}
        reactivationCoupon={reactivationCoupon}
        testID={testID}
      />
    );
  }
  return function WithSelectionComponent(props: PassedProps) {
    return <Stay key={useDepartures()} {...props} />;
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

/** What was chosen. The plan itself is looked up each time, so that its prices are up to date. */
interface Pressed {
  code: string;
  planTag?: string;
  /** The size that the customer wants, even if this family isn't sold in it. */
  wanted: Size;
}

function useLocalPlan(before: SelectedPlan): SelectedPlanProps {
  const families = useAppSelector((state) => state.upsellReducer.plans);
  const [pressed, setPressed] = useState<Pressed>();
  const localPlan: SelectedPlan = pressed
    ? { ...selectPlan(families, pressed.code, pressed.planTag), state: before.state }
    : before;
  // The number of ready meals has nothing to do with the size of a meal kit.
  const hasKit = !!before.plan && !isReadyToEatPlan(before.code);
  const wanted = pressed?.wanted ?? (hasKit ? sizeOf(before.plan) : undefined);
  const shown = sizeOf(localPlan.plan);
  const isMissed =
    !!pressed && (wanted?.recipes !== shown.recipes || wanted?.servings !== shown.servings);

  const sizesIn = (family: SelectedPlan) => offeredSizes(family, PLAN_SOURCES.profile, before.plan);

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
