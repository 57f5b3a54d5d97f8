/** What a line of the cart holds. The catalogue's older and newer codes stand side by side. */
export const PRODUCT_TYPE = {
  RECIPE: 'recipe',
  STANDALONE: 'standalone-product',
  PRODUCT: 'product',
  /** Ready to cook. */
  RTC: 'RTC',
  HEAT_AND_EAT: 'H&E',
  PL: 'PL',
} as const;

/** The type of the plan whose meals are ready to eat. */
export const RTE_PLAN_TYPE = 'heatneat';
