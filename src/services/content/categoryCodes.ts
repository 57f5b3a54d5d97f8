/** The top-level categories of the catalogue, in the order in which they are asked for and kept. */
export const L1_CATEGORIES_CODE = {
  Grocery: '3Grocery',
  ReadyToEat: '3MKReadyToEat',
  Main: '3MKMain',
  AllMeals: '3MKAllMeals',
} as const;
