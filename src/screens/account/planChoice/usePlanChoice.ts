import { useState } from 'react';

import { useL1Plans } from '@/components/plans/selection/useL1Plans';
import type { SelectedPlanProps } from './UseSelectedPlan';
import { useAppSelector } from '@/hooks/store';
import { getSelectedPlan, offeredSizes } from '@/state/upsell/catalogue/choices';
import {
  isReadyToEatPlan,
  L1_PLAN_CATEGORIES,
  PLAN_SOURCES,
  planTypeOf,
} from '@/state/upsell/constants';
import { selectAreReadyMealsSold } from '@/state/upsell/readyMealsArea';
import type { PlanModel } from '@/state/upsell/types';

const { HEATNEAT, READY_TO_COOK } = L1_PLAN_CATEGORIES;

/** For a price list that does not tell. */
const FEWEST_MEALS = 6;
const MOST_MEALS = 36;

interface Options {
  selection: SelectedPlanProps;
  /** What the customer has, or had. It counts until they choose. */
  ownPlan?: PlanModel | null;
  /** The tags of those that they have had or chosen before, the latest first: each kind comes back as it was. */
  earlierPlans?: readonly string[];
  /** The family with which meal kits begin for who has had none. Else it is the first. */
  firstFamily?: string;
}

export type PlanChoice = ReturnType<typeof usePlanChoice>;

/** Meal kits by family and size, or ready meals by their number. Only a press is a choice. */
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
  /** Not so for who has had ready meals alone, also where they are no longer sold. */
  const hasKit = !!kit && !isReadyToEatPlan(localPlan.code);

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
      setEntryWrong(false);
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
    meals: { count, min, max, setCount: setChosenCount, setEntryWrong },
    /** What is typed lies outside the bounds, or no plan has this number of meals. */
    isCountInvalid: isReadyToEat && (isEntryWrong || !sizeOfCount),
    /** What would be saved. */
    plan: isReadyToEat ? sizeOfCount : kit,
  };
}
