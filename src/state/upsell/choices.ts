import type { ParentPlan } from './constants';

/**
 * Where a plan is chosen to be bought: in the sign-up, or on the pages that take a former subscription up
 * again. The editor of a running subscription keeps to itself what is chosen there, until it is saved.
 */
export type Purchase = 'signup' | 'reactivation';

/**
 * What a person has pressed in one purchase. The plan that stands on its pages follows from that
 * (`selection.ts`), and so does the first date (`firstDate.ts`). Only a press writes here, but for `lostDate`,
 * and who leaves a purchase leaves the other one as it was.
 */
export interface Choices {
  /** Meal kits or ready meals: the first question of the sign-up, whose other answers are `selectedOptions`. */
  parentPlan?: ParentPlan;
  /** The tags of the plans, the latest first. */
  plans: readonly string[];
  /** Of the first delivery: "2026-05-12". */
  firstDate?: string;
  /** One with which they went on, pressed or not, and that had closed. The page tells them so. */
  lostDate?: string;
}

export type ChoicesByPurchase = Readonly<Record<Purchase, Choices>>;

export const NO_CHOICES: Choices = { plans: [] };

export const withChoices = (
  choices: ChoicesByPurchase,
  purchase: Purchase,
  pressed: Partial<Choices>,
): ChoicesByPurchase => ({ ...choices, [purchase]: { ...choices[purchase], ...pressed } });

export const withPlan = (
  choices: ChoicesByPurchase,
  purchase: Purchase,
  planTag: string,
): ChoicesByPurchase => {
  const others = choices[purchase].plans.filter((other) => other !== planTag);
  return withChoices(choices, purchase, { plans: [planTag, ...others] });
};
