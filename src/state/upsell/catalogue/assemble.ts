/*
 * Builds the list of plan families from the service's prices, the plan cards and the customer's
 * own subscription, and picks the initial selection. The customer's current plan is merged into
 * the price reply first, so that the later steps, which look sizes up in that reply, find it even
 * if it is no longer sold. The cards are applied next, then the customer's own type is opened up
 * in full. Last, each type's entry becomes one family, and one size is selected.
 */
import type { SubscriptionModel } from '../../user/types';
import {
  DEFAULT_PLAN_TAG,
  FALLBACK_PLAN_FAMILIES,
  L1_PLAN_CATEGORIES,
  L1_PLAN_CATEGORIES_CONTENTFUL,
  planTypeOf,
  PLANS_TO_PLAN_TYPE,
} from '../constants';
import type { ChosenFamily, PlanFamily, PlanPrices, PlanPricesQuery } from '../types';
import { selectPlan } from './choices';
import { formatAPIResponse } from './formatAPIResponse';
import {
  filteredDataWithPreviousAndCurrentPlan,
  getCurrentPlanWithConfig,
  getPlan,
  withPlan,
} from './ownPlans';
import { getMappedCMSPlans, type MappedCatalogue, type MappedPlanEntry } from './planCards';

interface Sources extends Pick<PlanPricesQuery, 'cmsPlans' | 'currentPlan'> {
  pastSubscriptionInfo?: SubscriptionModel | null;
}

/** Joins the service's prices with the plan cards and with what the customer has or had. */
export function assembleCatalogue(
  reply: PlanPrices,
  { cmsPlans, currentPlan, pastSubscriptionInfo }: Sources = {},
): { data: PlanPrices; plans: readonly PlanFamily[]; selectedPlan: ChosenFamily } {
  const { HEATNEAT } = L1_PLAN_CATEGORIES;
  const current = getCurrentPlanWithConfig(reply, currentPlan);
  // A past plan counts only when no current one is found, so an active subscription wins over a
  // cancelled one.
  const past = current ? undefined : getPlan(reply, pastSubscriptionInfo);
  const data = withPlan(reply, current);
  // The ready-to-eat entry is spread last: it replaces whatever a card made of that type, so its
  // sizes don't depend on the cards.
  const offered = {
    ...getMappedCMSPlans(data, cmsPlans),
    [HEATNEAT]: { mappedPlans: data[HEATNEAT] ?? [] },
  };
  return {
    data,
    ...setDefaultMealPlanReducer({
      rawPlans: filteredDataWithPreviousAndCurrentPlan(offered, past, current, data),
      previousSelectedPlan: current,
      previousCancelledPlan: pastSubscriptionInfo?.product,
    }),
  };
}

/** The families, and what is selected until somebody chooses. */
export function setDefaultMealPlanReducer({
  rawPlans,
  previousSelectedPlan,
  previousCancelledPlan,
}: {
  rawPlans: MappedCatalogue;
  previousSelectedPlan?: { plan_tag: string };
  previousCancelledPlan?: { plan_tag: string };
}): { plans: readonly PlanFamily[]; selectedPlan: ChosenFamily } {
  const plans = Object.entries(rawPlans).map(([code, entry]) => toFamily(code, entry));
  // Subscriptions write it in either case.
  const ownTag = (previousSelectedPlan?.plan_tag || previousCancelledPlan?.plan_tag)?.toLowerCase();
  // An empty tag falls through as a missing one does.
  const planTag = ownTag || rawPlans.classic?.defaultSelectedPlan?.plan_tag || DEFAULT_PLAN_TAG;
  return { plans, selectedPlan: selectPlan(plans, planTypeOf(ownTag), planTag) };
}

function toFamily(code: string, entry: MappedPlanEntry): PlanFamily {
  // The cards' texts and images are copied onto every size, so the first size can speak for the
  // family. An empty family gets its name from the fallback list.
  const [first] = entry.mappedPlans;
  const fallback = FALLBACK_PLAN_FAMILIES.find((family) => family.code === code);
  const name = first?.title || fallback?.name;
  return {
    code,
    name,
    title: name,
    description: first?.description || fallback?.description,
    image: first?.image,
    secondaryImage: first?.secondaryImage,
    benefits: first?.benefits,
    planType: PLANS_TO_PLAN_TYPE[code] ?? L1_PLAN_CATEGORIES_CONTENTFUL.READY_TO_COOK,
    plans: entry.mappedPlans.map(formatAPIResponse),
    defaultSelectedPlan: entry.defaultSelectedPlan,
    favoritePlan: entry.favoritePlan,
  };
}
