/*
 * Fills boxes for customers who chose nothing and for scenarios that need a certain content. Both
 * start from a market, which says when, where and for which plan, and both build their lines
 * through lineOf. The scenario's contents take the plan's own choice as a base and add to it or
 * replace it with products found on the menu or in the catalogue.
 */
import { primaryProtein } from '../../catalogue/diet.ts';
import { isSoldIn, portionsFor } from '../../catalogue/lookUp.ts';
import { isSoldOut, mealsFor, menuOf } from '../../catalogue/menu.ts';
import { priceOf } from '../../catalogue/prices.ts';
import type { Product } from '../../catalogue/product.ts';
import { products } from '../../catalogue/products/index.ts';
import type { WeekStory } from '../../scenarios/story.ts';
import { portionPriceOf } from '../pricing/bill.ts';
import { buyerAt, isAvailableAt, type Line, type Market } from './line.ts';

/** One unit of a product as it comes when the customer chooses nothing. */
export const lineOf = ({ world, plan }: Market, product: Product): Line => ({
  id: world.nextId(),
  sku: product.sku,
  product,
  protein: primaryProtein(product),
  size: portionsFor(product, plan.number_of_portions),
  quantity: 1,
});

/** What a plan puts in a box: its number of meals, at its price. A large plan gets some twice. */
export function chosenFor(market: Market): Line[] {
  // Leaves out frozen meals, those with a limit, which a doubled quantity could exceed, and those
  // that cost more or less than the plan's portion. Quantities then spread the plan's number over
  // the meals found, with the first ones getting more: 6 over 4 meals gives 2, 2, 1, 1. If none is
  // found the box is empty.
  const { world, day, plan } = market;
  const wanted = { ...buyerAt(market), family: plan.code, portions: plan.number_of_portions };
  const lines = mealsFor(world, day, wanted)
    .filter(({ isFrozen, limit }) => !isFrozen && limit === undefined)
    .filter((meal) => priceOf(meal, wanted) === portionPriceOf(plan))
    .slice(0, plan.number_of_recipes)
    .map((meal) => lineOf(market, meal));
  return lines.map((line, place) => ({
    ...line,
    quantity: Math.ceil((plan.number_of_recipes - place) / lines.length),
  }));
}

/** What a scenario puts in a box instead. */
export function holding(contents: NonNullable<WeekStory['holds']>, market: Market): Line[] {
  const chosen = chosenFor(market);
  // Without the chosen ones, so that no product gets a second line with the same sku.
  const others = menuOf(market.world, market.day).filter(
    (product) => isAvailableAt(market, product) && !chosen.some(({ sku }) => sku === product.sku),
  );
  // Gives a list of one line or none, so a menu without a fitting product just leaves that line
  // out.
  const first = (fits: (product: Product) => boolean, among: readonly Product[] = others) => {
    const product = among.find(fits);
    return product ? [lineOf(market, product)] : [];
  };

  switch (contents) {
    case 'nothing':
      return [];
    case 'one grocery':
      return first(({ kind, isFrozen }) => kind === 'grocery' && !isFrozen);
    case 'one dish':
      // One that is dear enough to reach the minimum alone.
      return first(
        (dish) => dish.kind === 'recipe' && dish.premium > 0 && dish.portions.length > 1,
      );
    case 'a sold-out dish': {
      // Searched for in the whole catalogue, since the others hold only what is available. It must
      // still be sold in the province, so that being sold out is the reason it can't be had. It
      // takes the place of the last chosen meal.
      const isGone = (product: Product) =>
        product.kind === 'recipe' &&
        isSoldOut(market.world, product) &&
        isSoldIn(product, market.provinceCode);
      return [...chosen.slice(0, -1), ...first(isGone, products)];
    }
    case 'some of everything':
      return [
        ...chosen,
        ...first(({ proteins }) => proteins.some(isDearer)).map((line) => ({
          ...line,
          protein: line.product.proteins.find(isDearer),
        })),
        ...first(({ kind, isFrozen }) => kind === 'ready' && !isFrozen),
        ...first(({ kind, isFrozen }) => kind === 'grocery' && isFrozen),
        ...first(({ kind, isFrozen, isTaxable }) => kind === 'grocery' && isTaxable && !isFrozen),
      ];
  }
}

/**
 * A protein without a surcharge doesn't count.
 */
const isDearer = ({ surcharge }: { surcharge: number }) => surcharge > 0;
