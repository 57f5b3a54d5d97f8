import { families } from '../api/plans/sizes.ts';
import type { Product } from './product.ts';

/** The buyer: a province code, and the code of their plan's family if they have a plan. */
export type Buyer = { province: string; family?: string };

export const READY_FAMILY = 'heatneat';

/** What the ferry adds to each grocery, in cents. */
const FREIGHT: Readonly<Record<string, number>> = { NF: 50 };

function portionPrice(family: string): number {
  const found = families.find(({ code }) => code === family);
  return found ? found.price : portionPrice('classic');
}

const freightOf = (product: Product, province: string): number =>
  (product.kind === 'grocery' && Object.hasOwn(FREIGHT, province) && FREIGHT[province]) || 0;

/**
 * In cents: for one serving of a recipe, before the surcharge of a protein, and for one package of
 * anything else. A recipe costs the plan's price of a portion and its premium; a customer without a plan for
 * recipes pays as on the classic plan.
 */
export function priceOf(product: Product, { province, family = 'classic' }: Buyer): number {
  if (product.kind !== 'recipe') return product.price + freightOf(product, province);
  return portionPrice(family === READY_FAMILY ? 'classic' : family) + product.premium;
}

/** The same before a sale. */
export const regularPriceOf = (product: Product, buyer: Buyer): number =>
  product.kind !== 'recipe' && product.regularPrice
    ? product.regularPrice + freightOf(product, buyer.province)
    : priceOf(product, buyer);

export const isOnSale = (product: Product): boolean =>
  product.kind !== 'recipe' && product.regularPrice !== undefined;
