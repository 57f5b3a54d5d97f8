import { setPlanPrices } from '@/state/upsell/actions';
import { formatAPIResponse } from '@/state/upsell/catalogue/formatAPIResponse';
import type { ApiPlan, PlanModel, PlanPrices } from '@/state/upsell/types';
import type { SubscriptionProduct } from '@/state/user/types';

const idOf = (planTag: string): number =>
  [...planTag].reduce((id, letter) => (id * 31 + letter.charCodeAt(0)) % 1_000_003, 0);

/** "classic_2_3" is three recipes for two, at $11.49 a portion. The same tag has the same id. */
export function anApiPlan(planTag = 'classic_2_3', fields: Partial<ApiPlan> = {}): ApiPlan {
  const [, portions = 1, recipes = 1] = planTag.split('_').map(Number);
  const total = (11.49 * portions * recipes).toFixed(2);
  return {
    id: idOf(planTag),
    plan_tag: planTag,
    number_of_portions: portions,
    number_of_recipes: recipes,
    pricing: { base_price: total, total, price_per_portion: '11.49' },
    ...fields,
  };
}

export const aPlan = (planTag?: string, fields?: Partial<ApiPlan>): PlanModel =>
  formatAPIResponse(anApiPlan(planTag, fields));

/** That plan as a subscription names it. */
export function aSubscribedPlan(planTag = 'classic_2_3'): SubscriptionProduct {
  const { id, number_of_portions = 1, number_of_recipes } = anApiPlan(planTag);
  const [code = ''] = planTag.split('_');
  return { id, code, plan_tag: planTag, number_of_portions, number_of_recipes };
}

/** The service's price list of these plans. */
export function aPriceList(...plans: readonly (ApiPlan | string)[]): PlanPrices {
  const byType: Record<string, ApiPlan[]> = {};
  for (const each of plans) {
    const plan = typeof each === 'string' ? anApiPlan(each) : each;
    const [type = ''] = plan.plan_tag.split('_');
    (byType[type] ??= []).push(plan);
  }
  return byType;
}

/** The action that brings these plans. By default: that of `aSubscriber`. */
export const plansArrive = (
  plans: readonly (ApiPlan | string)[] = [anApiPlan('family_4_4', { id: 4 })],
  currentPlan?: SubscriptionProduct,
) => setPlanPrices(aPriceList(...plans), { currentPlan });
