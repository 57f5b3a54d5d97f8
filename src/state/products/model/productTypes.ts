/**
 * The older words for what a product is. Anything but a recipe is a "product" to the cart and a
 * "standalone-product" to the catalogue.
 */
export const ProductType = {
  RECIPE: 'recipe',
  STANDALONE: 'product',
  STANDALONE_PRODUCT: 'standalone-product',
} as const;

/** Every word of both generations. `STANDALONE` is the catalogue's here. @public */
export const PRODUCT_TYPE = {
  RECIPE: ProductType.RECIPE,
  STANDALONE: ProductType.STANDALONE_PRODUCT,
  PRODUCT: ProductType.STANDALONE,
  RTC: 'RTC',
  HEAT_AND_EAT: 'H&E',
  PL: 'PL',
} as const;

/** The type of the plan whose meals are ready to eat. */
export const RTE_PLAN_TYPE = 'heatneat';

export const getProductTypeForCart = (type: string): string =>
  type === ProductType.STANDALONE_PRODUCT ? ProductType.STANDALONE : type;

export const getProductTypeFromCart = (type: string): string =>
  type === ProductType.STANDALONE ? ProductType.STANDALONE_PRODUCT : type;

/** The product page speaks the catalogue's language. */
export const getProductTypeForProductDetail = getProductTypeFromCart;

export const ProductAttributes = {
  IS_FROZEN: 'is_frozen',
  PURCHASE_LIMIT: 'purchase_limit',
  IS_ON_PROMO: 'is_on_promo',
  IS_ONE_POT: 'is_one_pot',
  IS_READY_IN_10: 'is_ready_in_10',
  IS_READY_IN_15: 'is_ready_in_15',
  IS_READY_IN_20: 'is_ready_in_20',
  IS_READY_IN_25: 'is_ready_in_25',
  IS_READY_IN_30: 'is_ready_in_30',
  IS_FAVOURITE: 'is_favourite',
  IS_SPICY: 'is_spicy',
  IS_CARB_WISE: 'is_carb_wise',
  IS_QUICK: 'is_quick',
  IS_READY_TO_EAT: 'is_ready_to_eat',
} as const;

/** The attributes that cards show, in their order. */
export const productAttributesToDisplay = [
  ProductAttributes.IS_READY_IN_10,
  ProductAttributes.IS_READY_IN_15,
  ProductAttributes.IS_READY_IN_20,
  ProductAttributes.IS_READY_IN_25,
  ProductAttributes.IS_READY_IN_30,
] as const;

/** The unit in which meals are counted. */
export const SERVINGS_UNIT = 'servings';

/** Stands for the dish as it is, where none of its proteins comes with it. */
export const NO_PRIMARY_PROTEIN_SKU = 'vegan';
