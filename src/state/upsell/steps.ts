/**
 * The stored step values; a missing current step counts as MY_PLAN.
 */
export const UPSELL_STEPS = {
  MY_PLAN: 'myPlan',
  CREATE_ACCOUNT: 'createAccount',
  DELIVERY: 'delivery',
  PAYMENT: 'payment',
  SUBSCRIBED: 'subscribed',
} as const;
export type UpsellStep = (typeof UPSELL_STEPS)[keyof typeof UPSELL_STEPS];
