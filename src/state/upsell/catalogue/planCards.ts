/*
 * Matches the sizes on the plan cards with the service's prices and groups them by plan type. Each
 * card's sizes are folded one by one into the entry of its type, so the order of cards and sizes
 * becomes the order shown.
 */
import { itemsOf, type Collection, type PlanCard, type PlanSize } from '@/services/content';
import { isSameCode } from '@/utilities/text';
import type { ApiPlan, PlanPrices } from '../types';

export interface MappedPlanEntry {
  mappedPlans: readonly ApiPlan[];
  defaultSelectedPlan?: ApiPlan | null;
  favoritePlan?: ApiPlan | null;
}

/** By plan type, in the order in which the families are shown. */
export type MappedCatalogue = Readonly<Record<string, MappedPlanEntry>>;

const NO_PLANS: MappedPlanEntry = {
  mappedPlans: [],
  defaultSelectedPlan: null,
  favoritePlan: null,
};

/** The cards decide which sizes are offered and how they look. Without cards, every size is offered. */
export function getMappedCMSPlans(
  reply?: PlanPrices,
  cmsPlans?: Collection<PlanCard>,
): MappedCatalogue {
  if (!reply) return {};
  const cards = itemsOf(cmsPlans);
  const catalogue: Record<string, MappedPlanEntry> = {};
  if (cards.length === 0) {
    // No card names a default here, so the first size of each type is taken.
    for (const [type, plans] of Object.entries(reply)) {
      catalogue[type] = { ...NO_PLANS, mappedPlans: plans ?? [], defaultSelectedPlan: plans?.[0] };
    }
  }
  for (const card of cards) {
    const type = card.planType;
    if (!type) continue;
    // A second card of the same type continues the first one's entry. A card without any sold size
    // still leaves an empty entry.
    catalogue[type] = itemsOf(card.planSizeCollection).reduce(
      (entry, size) => withSize(entry, size, card, reply[type] ?? []),
      catalogue[type] ?? NO_PLANS,
    );
  }
  return catalogue;
}

function withSize(
  entry: MappedPlanEntry,
  { code, planConfig }: PlanSize,
  card: PlanCard,
  priced: readonly ApiPlan[],
): MappedPlanEntry {
  const plan = priced.find(({ plan_tag }) => isSameCode(plan_tag, code));
  // A size needs both a price and an enabled config; a missing config counts as switched off.
  if (!plan || !planConfig?.isEnabled) return entry;
  const offered: ApiPlan = {
    ...plan,
    planConfig,
    title: card.planTitle ?? undefined,
    description: card.description ?? undefined,
    image: card.image,
    secondaryImage: card.secondaryImage,
    benefits: card.benefits,
  };
  // A size that is named twice is listed once, as it was first added.
  const isListed = entry.mappedPlans.some(({ plan_tag }) => isSameCode(plan_tag, code));
  return {
    mappedPlans: isListed ? entry.mappedPlans : [...entry.mappedPlans, offered],
    defaultSelectedPlan: isSameCode(code, card.defaultPlanSize?.code)
      ? offered
      : entry.defaultSelectedPlan,
    favoritePlan: isSameCode(code, card.favoritePlanSize?.code) ? offered : entry.favoritePlan,
  };
}
