import type { PlanCard } from '@/services/content';
import type { ApiPlan, PlanPrices, RecommendedCard } from '../types';

/** A type with an empty list weighs less than any other. */
const weightOf = (plans: PlanPrices[string]): number =>
  plans ? Math.max(-Number.MAX_VALUE, ...plans.map(({ weight }) => weight ?? 0)) : 0;

/** The first type is the one that is recommended most. Equal ones keep the service's order. */
export const sortPlansByHighestWeight = (plans?: PlanPrices | null): PlanPrices =>
  Object.fromEntries(
    Object.entries(plans ?? {}).sort(([, one], [, other]) => weightOf(other) - weightOf(one)),
  );

type Count = number | string | undefined;
type PlansByType = Readonly<Record<string, readonly ApiPlan[]>>;

/** The sizes with the counts that the visitor asked for: by type, or on their cards where given. */
export function filterPlansBySelectedOptions(
  plans: PlanPrices | undefined,
  servings: Count,
  recipes: Count,
  cards: readonly PlanCard[] = [],
): PlansByType | readonly RecommendedCard[] {
  if (!plans) return {};
  const fits = (plan: ApiPlan) =>
    plan.number_of_portions === Number.parseInt(String(servings), 10) &&
    plan.number_of_recipes === Number.parseInt(String(recipes), 10);
  const kept = Object.entries(plans)
    .map(([type, sizes]) => [type, sizes?.filter(fits) ?? []] as const)
    .filter(([, sizes]) => sizes.length > 0);
  if (cards.length === 0) return Object.fromEntries(kept);
  return kept.flatMap(([type, sizes]) => {
    const card = cards.find(({ planId }) => planId?.toLowerCase() === type.toLowerCase());
    return card ? [{ ...card, plans: sizes }] : [];
  });
}
