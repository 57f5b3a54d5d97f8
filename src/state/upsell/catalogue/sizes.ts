import { isSameCode } from '@/utilities/text';
import { DEFAULT_PLAN_TYPE, isReadyToEatPlan, type PlanSource } from '../constants';
import type {
  ApiPlan,
  ChosenFamily,
  FamilyWithPlan,
  PlanFamily,
  PlanModel,
  PlanPrices,
  SelectedPlan,
} from '../types';
import { formatAPIResponse } from './formatAPIResponse';
import { allPlansOf } from './ownPlans';

/** Falls back to the first family. Without a tag it selects the first size. */
export function selectPlan(
  families: readonly PlanFamily[] = [],
  code: string = DEFAULT_PLAN_TYPE,
  planTag?: string,
): ChosenFamily {
  const family = families.find((each) => each.code === code) ?? families[0];
  if (!family) return { code };
  const { name, description, plans, planType } = family;
  const plan = planTag ? plans.find((each) => isSameCode(each.planTag, planTag)) : plans[0];
  return { code, name, description, plans, plan, planType };
}

/** A recommended card holds its sizes as the service sent them. */
export const sizesOf = (selection?: SelectedPlan | null): readonly PlanModel[] => {
  const sizes: readonly (ApiPlan | PlanModel)[] = selection?.plans ?? [];
  return sizes.map((size) => ('plan_tag' in size ? formatAPIResponse(size) : size));
};

/** A plan card can hide a size in some places, except sizes with the customer's own number of recipes. */
export const offeredSizes = (
  selection: SelectedPlan,
  source: PlanSource,
  own?: PlanModel | null,
): readonly PlanModel[] =>
  sizesOf(selection).filter(
    ({ planConfig, numberOfRecipes }) =>
      !planConfig || planConfig[source] || numberOfRecipes === own?.numberOfRecipes,
  );

type Count = 'numberOfRecipes' | 'numberOfServings';

function nearest(plans: readonly PlanModel[], count: Count, wanted?: number) {
  if (wanted === undefined) return plans;
  const away = (plan: PlanModel) => Math.abs((plan[count] ?? 0) - wanted);
  const least = Math.min(...plans.map(away));
  return plans.filter((plan) => away(plan) === least);
}

/** The size nearest to this number of recipes, and then to the number of servings. */
export const selectRecipe = (
  plans: readonly PlanModel[] = [],
  recipes?: number,
  servings?: number,
): PlanModel | undefined =>
  nearest(nearest(plans, 'numberOfRecipes', recipes), 'numberOfServings', servings)[0];

/** The size nearest to this number of servings, and then to the number of recipes. */
export const selectServing = (
  plans: readonly PlanModel[] = [],
  recipes?: number,
  servings?: number,
): PlanModel | undefined =>
  nearest(nearest(plans, 'numberOfServings', servings), 'numberOfRecipes', recipes)[0];

/** The plan that a subscription names, if it is offered. Subscriptions write codes in either case. */
export function getSelectedPlan(
  { plans: families }: { plans: readonly PlanFamily[] },
  code?: string,
  planTag?: string,
): FamilyWithPlan | undefined {
  const family = families.find((each) => isSameCode(each.code, code));
  const plan = family?.plans.find((each) => isSameCode(each.planTag, planTag));
  return family && plan && { ...family, plan };
}

/** Removes the plans that are not in the reply. Without a reply, all of them stay. */
export function removePreviousPlanOnNewSelection(
  reply?: PlanPrices,
  families: readonly PlanFamily[] = [],
): readonly PlanFamily[] {
  if (!reply) return families;
  const ids = new Set<number | undefined>(allPlansOf(reply).map(({ id }) => id));
  const stays = ({ id, planTag }: PlanModel) => ids.has(id) || isReadyToEatPlan(planTag);
  // A new list makes the menu compute all of its prices again.
  if (families.every(({ plans }) => plans.every(stays))) return families;
  return families.map((family) => ({ ...family, plans: family.plans.filter(stays) }));
}
