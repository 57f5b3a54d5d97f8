/** Plans that are in the catalogue because the customer has or had them. */
import { isSameCode, isSameId } from '@/utilities/text';
import type { SubscriptionModel, SubscriptionProduct } from '../../user/types';
import { L1_PLAN_CATEGORIES, planTypeOf } from '../constants';
import type { ApiPlan, PlanPrices } from '../types';
import type { MappedCatalogue, MappedPlanEntry } from './planCards';

const { HEATNEAT } = L1_PLAN_CATEGORIES;

export const allPlansOf = (reply: PlanPrices): readonly ApiPlan[] =>
  Object.values(reply).flatMap((plans) => plans ?? []);

export const getPlan = (
  reply: PlanPrices,
  subscription?: SubscriptionModel | null,
): ApiPlan | undefined =>
  allPlansOf(reply).find(({ id }) => isSameId(id, subscription?.product?.id));

/**
 * The customer's own plan, marked to be shown in their account. When the service no longer sells that
 * size, the subscription still tells its counts, though not its price.
 */
export function getCurrentPlanWithConfig(
  reply: PlanPrices,
  product?: SubscriptionProduct,
): ApiPlan | undefined {
  const type = planTypeOf(product?.plan_tag);
  if (!product || !type) return undefined;
  const { id, plan_tag, number_of_portions, number_of_recipes } = product;
  const sold = reply[type]?.find((plan) => isSameId(plan.id, id));
  return {
    ...(sold ?? { id, plan_tag, number_of_portions, number_of_recipes }),
    planConfig: { showInProfile: true },
  };
}

/** Replaces the plan's record in the reply, or adds it at the end of its type. */
export function withPlan(reply: PlanPrices, plan?: ApiPlan): PlanPrices {
  const type = planTypeOf(plan?.plan_tag);
  if (!plan || !type) return reply;
  const plans = reply[type] ?? [];
  const isSold = plans.some(({ id }) => id === plan.id);
  return {
    ...reply,
    [type]: isSold ? plans.map((each) => (each.id === plan.id ? plan : each)) : [...plans, plan],
  };
}

/** A customer may choose any size of the type that they have or had, even if newcomers can't. */
export function filteredDataWithPreviousAndCurrentPlan(
  mapped: MappedCatalogue,
  pastPlan: ApiPlan | undefined,
  currentPlan: ApiPlan | undefined,
  reply: PlanPrices,
): MappedCatalogue {
  const catalogue = { ...mapped };
  const ownPlan = currentPlan ?? pastPlan;
  const type = planTypeOf(ownPlan?.plan_tag);
  if (type) {
    const plans = reply[type] ?? [];
    catalogue[type] = {
      mappedPlans: wholeType(plans, mapped[type], currentPlan),
      defaultSelectedPlan: plans.find(({ plan_tag }) => isSameCode(plan_tag, ownPlan?.plan_tag)),
    };
  }
  const readyToEat = reply[HEATNEAT];
  if (readyToEat?.length) {
    const meals = Number(pastPlan?.number_of_recipes) * Number(pastPlan?.number_of_portions);
    const asMuchAsBefore = readyToEat.find((plan) => meals > 0 && plan.number_of_recipes === meals);
    catalogue[HEATNEAT] = {
      mappedPlans: readyToEat,
      defaultSelectedPlan: asMuchAsBefore ?? readyToEat[0],
    };
  }
  return catalogue;
}

const wholeType = (
  plans: readonly ApiPlan[],
  offered?: MappedPlanEntry,
  currentPlan?: ApiPlan,
): readonly ApiPlan[] =>
  plans
    .filter(({ id }, index) => plans.findIndex((plan) => plan.id === id) === index)
    .map((plan) => offered?.mappedPlans.find(({ id }) => id === plan.id) ?? plan)
    // No card can hide the customer's own plan from them.
    .map((plan) =>
      plan.id === currentPlan?.id
        ? { ...plan, planConfig: { ...plan.planConfig, showInProfile: true } }
        : plan,
    );
