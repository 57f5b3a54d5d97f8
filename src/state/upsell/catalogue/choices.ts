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

/** The first family stands in for one that is not offered. Without a tag, its first size counts. */
export function selectPlan(
  families: readonly PlanFamily[] = [],
  code: string = DEFAULT_PLAN_TYPE,
  planTag?: string,
): ChosenFamily {
  const family = families.find((each) => each.code === code) ?? families[0];
  if (!family) return { code };
  const { name, description, plans, planType } = family;
  const plan = planTag ? plans.find((each) => each.planTag === planTag) : plans[0];
  return { code, name, description, plans, plan, planType };
}

/** A recommended card holds its sizes as the service sent them. */
export const sizesOf = (selection?: SelectedPlan | null): readonly PlanModel[] => {
  const sizes: readonly (ApiPlan | PlanModel)[] = selection?.plans ?? [];
  return sizes.map((size) => ('plan_tag' in size ? formatAPIResponse(size) : size));
};

/** A plan card can keep a size from some places. A customer's own number of recipes stays on offer to them. */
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

/** So many recipes, for as many people as before: or the nearest to both that is sold. */
export const selectRecipe = (
  plans: readonly PlanModel[] = [],
  recipes?: number,
  servings?: number,
): PlanModel | undefined =>
  nearest(nearest(plans, 'numberOfRecipes', recipes), 'numberOfServings', servings)[0];

/** For so many people, with as many recipes as before: or the nearest to both that is sold. */
export const selectServing = (
  plans: readonly PlanModel[] = [],
  recipes?: number,
  servings?: number,
): PlanModel | undefined =>
  nearest(nearest(plans, 'numberOfServings', servings), 'numberOfRecipes', recipes)[0];

const isSameCode = (one?: string, other?: string): boolean =>
  !!one && one.toLowerCase() === other?.toLowerCase();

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

/** Leaves the plans that the reply names. Without a reply nothing speaks against any of them. */
export function removePreviousPlanOnNewSelection(
  reply?: PlanPrices,
  families: readonly PlanFamily[] = [],
): readonly PlanFamily[] {
  if (!reply) return families;
  const ids = new Set<number | undefined>(allPlansOf(reply).map(({ id }) => id));
  const stays = ({ id, planTag }: PlanModel) => ids.has(id) || isReadyToEatPlan(planTag);
  // Every price on the menu is worked out again when this list is another one.
  if (families.every(({ plans }) => plans.every(stays))) return families;
  return families.map((family) => ({ ...family, plans: family.plans.filter(stays) }));
}
