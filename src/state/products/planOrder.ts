import { planTypeOf, THREE_MK_PLAN_TYPES } from '../upsell/constants';

/** The sub-category that a plan's customers see first. */
export const PLANS_TO_SLUGS: Readonly<Record<string, string | undefined>> = {
  zipora: 'easy-prep',
  lumora: 'lumora',
  vegetarian: 'veggie',
  family: 'family',
  classic: 'classic',
  value: 'value-plan',
  heatneat: 'heat-and-eat',
};

export const leadSlugOf = (planTag: string | undefined): string =>
  PLANS_TO_SLUGS[planTypeOf(planTag) ?? ''] ?? 'classic';

const PLAN_CATEGORIES: Readonly<Record<string, string | undefined>> = {
  zipora: THREE_MK_PLAN_TYPES.EASY_PREP,
  family: THREE_MK_PLAN_TYPES.FAMILY,
  lumora: THREE_MK_PLAN_TYPES.LUMORA,
  vegetarian: THREE_MK_PLAN_TYPES.VEGETARIAN,
  value: THREE_MK_PLAN_TYPES.VALUE,
  heatneat: THREE_MK_PLAN_TYPES.HEAT_AND_EAT,
};

/** The category whose products a plan's customers get. A plan that we don't know counts as classic. */
export const planCategoryOf = (planCode = ''): string =>
  PLAN_CATEGORIES[planCode.toLowerCase()] ?? THREE_MK_PLAN_TYPES.CLASSIC;

/** The first that fits goes to the front; the others keep their order. */
export function moveToFront<Item>(
  items: readonly Item[],
  fits: (item: Item) => boolean,
): readonly Item[] {
  const first = items.find(fits);
  return first === undefined ? items : [first, ...items.filter((item) => item !== first)];
}
