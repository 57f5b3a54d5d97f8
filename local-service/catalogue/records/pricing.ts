import { allAreas } from '../../api/delivery/areas.ts';
import { plans } from '../../api/plans/sizes.ts';
import { isSoldIn } from '../lookUp.ts';
import { priceOf, READY_FAMILY, regularPriceOf, type Buyer } from '../prices.ts';
import type { Product } from '../product.ts';
import { dollars } from './common.ts';

/** Where a product is shown. People who live where nothing is delivered can still look at the menu. */
export const areasOf = (product: Product) =>
  allAreas.filter(({ provinceCode }) => isSoldIn(product, provinceCode));

/** The price and the list price in dollars, and how far they are apart. */
export function pricesOf(product: Product, buyer: Buyer, surcharge = 0) {
  const price = priceOf(product, buyer) + surcharge;
  const regular = regularPriceOf(product, buyer) + surcharge;
  return {
    price: dollars(price),
    regular: dollars(regular),
    dollarsOff: dollars(regular - price),
    percentOff: regular && Math.round((100 * (regular - price)) / regular),
  };
}

/** A recipe's price by the tag of each plan for recipes. Everything else costs the same on all. */
export const planPricesOf = (product: Product, province: string, surcharge = 0) =>
  Object.fromEntries(
    plans
      .filter(({ code }) => product.kind === 'recipe' && code !== READY_FAMILY)
      .map(({ code, plan_tag }) => [
        plan_tag,
        dollars(priceOf(product, { province, family: code }) + surcharge),
      ]),
  );
