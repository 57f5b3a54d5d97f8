/** The value for the service and the key of its label, in the order of the list. */
export const REASONS = [
  ['PLAN_SIZE', 'planSize'],
  ['TIME_CONSUMING', 'timeConsuming'],
  ['ISSUES_PAYMENT_OFFERS', 'issuesPaymentOffers'],
  ['ISSUES_DELIVERY', 'issuesDelivery'],
  ['TOO_FREQUENT', 'tooFrequent'],
  ['DIFFICULT_TO_MANAGE', 'difficultToManage'],
  ['COMPETITOR', 'competitor'],
  ['EXPENSIVE', 'expensive'],
  ['RECIPE_SELECTION', 'recipeSelection'],
  ['PACKAGING', 'packaging'],
  // The customer's own words are sent instead.
  ['OTHER', 'other'],
] as const;

export type Reason = (typeof REASONS)[number][0];
