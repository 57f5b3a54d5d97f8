import type { Day } from '../../calendar.ts';
import { isOffered, isSoldOut } from '../../catalogue/menu.ts';
import { priceOf, type Buyer } from '../../catalogue/prices.ts';
import type { Product, ProteinOption } from '../../catalogue/product.ts';
import type { World } from '../../world.ts';
import type { Plan } from '../plans/sizes.ts';
import type { Charge } from '../pricing/bill.ts';
import type { Cents } from '../pricing/money.ts';

/** One product in a box. */
export type Line = {
  id: number;
  /** The product's own, or in the older generation that of its variant with this protein. */
  sku: string;
  product: Product;
  protein?: ProteinOption;
  /** The servings in one unit; 1 for all but recipes. */
  size: number;
  quantity: number;
};

export type PricedLine = Line & {
  /** Of one serving with its protein, or of one package. */
  price: Cents;
  isAvailable: boolean;
};

/** For when, where and whom products are offered and priced. */
export type Market = { world: World; day: Day; provinceCode: string; plan: Plan };

export const buyerAt = ({ provinceCode, plan }: Market): Buyer => ({
  province: provinceCode,
  family: plan.code,
});

export const isAvailableAt = ({ world, day, provinceCode }: Market, product: Product): boolean =>
  !isSoldOut(world, product) && isOffered(world, product, day, provinceCode);

export const priced = (line: Line, market: Market): PricedLine => ({
  ...line,
  price: priceOf(line.product, buyerAt(market)) + (line.protein?.surcharge ?? 0),
  isAvailable: isAvailableAt(market, line.product),
});

export const chargeOf = ({ product, price, size, quantity }: PricedLine): Charge => ({
  kind: product.kind,
  amount: price * size * quantity,
  servings: size * quantity,
  isFrozen: product.isFrozen,
  isTaxed: product.isTaxable,
});
