import type { ParentPlan } from './constants';

/**
 * Where a plan is chosen to be bought: in the sign-up, or on the pages where a former subscriber subscribes
 * again. The editor of a running subscription keeps its choices to itself until they are saved.
 */
export type Purchase = 'signup' | 'reactivation';

/**
 * What the customer has pressed and typed in one purchase: the app itself chooses nothing here. The plan and
 * the first date on the page follow from it: see `selectedPlan.ts` and `firstDate.ts`.
 */
export interface Choices {
  /** Meal kits or ready meals: the first question of the sign-up. The other answers are `selectedOptions`. */
  parentPlan?: ParentPlan;
  /** The tags of the plans, the latest first. */
  plans: readonly string[];
  /** Of the first delivery: "2026-05-12". */
  firstDate?: string;
  /** In a field for a promo code, until it is applied, emptied or cancelled. */
  typedCode?: string;
}

export type ChoicesByPurchase = Readonly<Record<Purchase, Choices>>;

export const NO_CHOICES: Choices = { plans: [] };

export const withChoices = (
  choices: ChoicesByPurchase,
  purchase: Purchase,
  pressed: Partial<Choices>,
): ChoicesByPurchase => ({ ...choices, [purchase]: { ...choices[purchase], ...pressed } });

export const withLatestPlan = (
  choices: ChoicesByPurchase,
  purchase: Purchase,
  planTag: string,
): ChoicesByPurchase => {
  const others = choices[purchase].plans.filter((other) => other !== planTag);
  return withChoices(choices, purchase, { plans: [planTag, ...others] });
};
