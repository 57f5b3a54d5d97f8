import { byPlanType, PLAN_RULES, planTypeOf, THREE_MK_PLAN_TYPES } from '../upsell/constants';

/** The sub-category that a plan's customers see first. */
export const PLANS_TO_SLUGS = byPlanType('slug');

export const leadSlugOf = (planTag: string | undefined): string =>
  PLANS_TO_SLUGS[planTypeOf(planTag) ?? ''] ?? 'classic';

/** The category whose products a plan's customers get. A plan that we don't know counts as classic. */
export const planCategoryOf = (planCode = ''): string =>
  THREE_MK_PLAN_TYPES[PLAN_RULES[planCode.toLowerCase()]?.category ?? 'CLASSIC'];

/** The first that fits goes to the front; the others keep their order. */
export function moveToFront<Item>(
  items: readonly Item[],
  fits: (item: Item) => boolean,
): readonly Item[] {
  const first = items.find(fits);
  return first === undefined ? items : [first, ...items.filter((item) => item !== first)];
}
