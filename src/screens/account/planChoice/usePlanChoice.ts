import { useRef, useState } from 'react';

import type { TypedEntry } from '@/components/cart/Counter';
import { useL1Plans } from '@/components/plans/selection/useL1Plans';
import type { SelectedPlanProps } from './UseSelectedPlan';
import { useAppSelector } from '@/hooks/store';
import { FEWEST_MEALS, MOST_MEALS } from '@/state/upsell/answers';
import { getSelectedPlan, offeredSizes } from '@/state/upsell/catalogue/sizes';
import {
  isReadyToEatPlan,
  L1_PLAN_CATEGORIES,
  PLAN_SOURCES,
  planTypeOf,
} from '@/state/upsell/constants';
import { selectAreReadyMealsSold } from '@/state/upsell/readyMealsArea';
import type { PlanModel } from '@/state/upsell/types';

const { HEATNEAT, READY_TO_COOK } = L1_PLAN_CATEGORIES;

interface Options {
  selection: SelectedPlanProps;
  /** The customer's current or former plan. It is selected until they choose another. */
  ownPlan?: PlanModel | null;
  /** Plan tags that they had or chose before, the latest first. Switching between the kinds returns to them. */
  earlierPlans?: readonly string[];
  /** The family that is selected for a customer's first meal kit. By default, the first one. */
  firstFamily?: string;
}

export type PlanChoice = ReturnType<typeof usePlanChoice>;

/** The choice between meal kits, by family and size, and ready meals, by number. */
export function usePlanChoice({ selection, ownPlan, earlierPlans = [], firstFamily }: Options) {
  const { localPlan, setPlanFromCode } = selection;
  const families = useAppSelector((state) => state.upsellReducer.plans);
  const areReadyMealsSold = useAppSelector(selectAreReadyMealsSold);
  const isReadyToEatOffered =
    useL1Plans().some(({ code }) => code === HEATNEAT) && areReadyMealsSold;
  const [chosenKind, setChosenKind] = useState<string>();
  const [chosenCount, setChosenCount] = useState<number>();
  const [isKitChosen, setKitChosen] = useState(false);
  const [isEntryWrong, setEntryWrong] = useState(false);
  const entry = useRef<TypedEntry>(null);

  const hasReadyMeals = isReadyToEatPlan(ownPlan?.planTag);
  const isReadyToEat =
    isReadyToEatOffered && (chosenKind ? chosenKind === HEATNEAT : hasReadyMeals);

  const kits = families.filter(
    (family) =>
      family.code !== HEATNEAT && offeredSizes(family, PLAN_SOURCES.profile, ownPlan).length > 0,
  );
  const readyMeals = families.find(({ code }) => code === HEATNEAT);
  const sizes = readyMeals?.plans ?? [];
  const counts = sizes.flatMap(({ numberOfRecipes }) => Number(numberOfRecipes) || []);
  const min = counts.length > 0 ? Math.min(...counts) : FEWEST_MEALS;
  const max = counts.length > 0 ? Math.max(...counts) : MOST_MEALS;
  const lastOf = (isWanted: (planTag: string) => boolean) =>
    earlierPlans
      .filter(isWanted)
      .map((planTag) => getSelectedPlan({ plans: families }, planTypeOf(planTag), planTag))
      .find((each) => !!each);
  const lastReadyMeals = hasReadyMeals ? ownPlan : lastOf(isReadyToEatPlan)?.plan;
  const firstCount =
    lastReadyMeals?.numberOfRecipes ?? readyMeals?.defaultSelectedPlan?.number_of_recipes;
  const count = chosenCount ?? (Number(firstCount) || min);
  const sizeOfCount = sizes.find(({ numberOfRecipes }) => Number(numberOfRecipes) === count);
  const kit = isKitChosen ? localPlan.plan : (ownPlan ?? undefined);
  /** False for customers who have only had ready meals, even if those are no longer sold. */
  const hasKit = !!kit && !isReadyToEatPlan(localPlan.code);

  /** The typed number is out of range, or no plan has this number of meals. */
  const isCountInvalid = isReadyToEat && (isEntryWrong || !sizeOfCount);

  const choosingKit =
    <Value>(choose: (value: Value) => Promise<void>) =>
    (value: Value) => {
      setKitChosen(true);
      void choose(value);
    };
  const chooseFamily = choosingKit<string>(setPlanFromCode);

  return {
    isReadyToEatOffered,
    isReadyToEat,
    kind: isReadyToEat ? HEATNEAT : READY_TO_COOK,
    chooseKind: (kind: string) => {
      setChosenKind(kind);
      const lastKit = lastOf((planTag) => !isReadyToEatPlan(planTag));
      const family = lastKit ?? kits.find(({ code }) => code === firstFamily) ?? kits[0];
      if (kind !== HEATNEAT && !hasKit && family) {
        setKitChosen(true);
        void setPlanFromCode(family.code, lastKit?.plan?.planTag);
      } else if (localPlan.code) {
        void setPlanFromCode(localPlan.code, localPlan.plan?.planTag);
      }
    },
    kits,
    hasKit,
    localPlan,
    missedSize: selection.missedSize,
    chooseFamily,
    chooseRecipes: choosingKit(selection.setPlanAfterRecipeChange),
    chooseServings: choosingKit(selection.setPlanAfterQuantityChange),
    meals: { count, min, max, setCount: setChosenCount, setEntryWrong, entry },
    isCountInvalid,
    /** For the button that saves the plan: also says so of a number that has only just been typed. */
    isRefused: () => !!entry.current?.isRefused() || isCountInvalid,
    /** The plan that would be saved. */
    plan: isReadyToEat ? sizeOfCount : kit,
  };
}
