/** How a bill breaks the meals down. */
export interface Breakdown {
  /** The customer's plan: it stands first, and meals of the other kind follow at their own price. */
  plan: 'readytocook' | 'heatneat';
  /** Meal kits beside ready meals cost their servings' base price, not the price of their lines. */
  pricesKitsByServing?: boolean;
  /** The service's total of add-ons is shown less the ready meals, where it holds them. */
  takesReadyMealsOutOfAddons?: boolean;
}

/** The five bills of the app. The classic one lists no meals: only subtotal, fees and total. */
export const LAYOUTS = {
  classic: undefined,
  cartMealKits: { plan: 'readytocook' },
  cartReadyMeals: { plan: 'heatneat', pricesKitsByServing: true },
  checkoutMealKits: { plan: 'readytocook', takesReadyMealsOutOfAddons: true },
  checkoutReadyMeals: { plan: 'heatneat', takesReadyMealsOutOfAddons: true },
} as const satisfies Record<string, Breakdown | undefined>;
