/*
 * Turns the lines of a box into the records that the app reads, for carts and, in a shorter form,
 * for orders. A cart line needs its price and availability worked out beforehand and a market for
 * the plan, the province and the menu generation; an order line needs neither. The reader decides
 * the language of names and the host of picture addresses. Prices arrive in cents and leave in
 * dollars, as text on the line but as numbers within the product.
 */
import type { Context } from 'hono';

import { nutritionOf } from '../../catalogue/diet.ts';
import { isMeal, typeCodeOf } from '../../catalogue/kinds.ts';
import { picturePath } from '../../catalogue/lookUp.ts';
import { generationOf } from '../../catalogue/menu.ts';
import { regularPriceOf } from '../../catalogue/prices.ts';
import { attributesOf } from '../../catalogue/records/attributes.ts';
import { groupVariantsOf, olderIdOf } from '../../catalogue/records/older.ts';
import { languageOf, type Language } from '../../catalogue/words.ts';
import { portionPriceOf } from '../pricing/bill.ts';
import { dollars } from '../pricing/money.ts';
import { buyerAt, type Line, type Market, type PricedLine } from './line.ts';

/** Who an answer is written for: their language, and the address at which they reach us. */
export type Reader = { language: Language; origin: string };

/**
 * The origin is taken from the request itself, so picture addresses work under whatever host the
 * app used to get here.
 */
export const readerOf = (c: Context): Reader => ({
  language: languageOf(c.req.header('accept-language')),
  origin: new URL(c.req.url).origin,
});

/** A ready meal is no recipe here, whatever the request called it. */
const lineTypeOf = ({ product }: Line) => (product.kind === 'recipe' ? 'recipe' : 'product');

const pictureOf = ({ product }: Line, { origin }: Reader) =>
  `${origin}/images${picturePath(product)}`;

/** An order has no other place for a protein that isn't the dish's own. */
function nameOf({ product, protein }: Line, { language }: Reader): string {
  const name = product.name[language];
  return protein && !protein.isPrimary ? `${name}, ${protein.name[language]}` : name;
}

/**
 * Takes a plain line without a price, so nothing here depends on today's menu or prices.
 */
export const orderLineRecord = (line: Line, reader: Reader) => ({
  product_id: line.sku,
  sku: line.sku,
  name: nameOf(line, reader),
  image_uri: pictureOf(line, reader),
  type: lineTypeOf(line),
  quantity: line.quantity,
});

export function lineRecord(line: PricedLine, market: Market, reader: Reader) {
  // For one serving, its protein included: at 13.49 against a plan price of 9.99 it is 3.50. It
  // falls below zero when a meal costs less than the plan's portion. What isn't a meal has no plan
  // price to compare with and gets 0.
  const abovePlan = isMeal(line.product) ? line.price - portionPriceOf(market.plan) : 0;
  return {
    id: line.id,
    quantity: line.quantity,
    // Of one unit, and after any sale. A coupon comes off the whole box, not off its lines.
    price: dollars(line.price * line.size),
    discounted_price: dollars(line.price * line.size),
    incremental_price_per_serving: dollars(abovePlan),
    is_available: line.isAvailable,
    product_type: lineTypeOf(line),
    product: productRecord(line, market, reader),
  };
}

function productRecord(line: PricedLine, market: Market, reader: Reader) {
  const { sku, product, protein } = line;
  const { language } = reader;
  const isRecipe = product.kind === 'recipe';
  // Servings for a recipe, which depend on the line, and pieces in the package for the rest, which
  // depend on the product.
  const count = isRecipe ? line.size : product.pack.count;
  const [one, many] = [product.unit.one[language], product.unit.many[language]];
  // Per serving for a recipe, unlike the price on the line: 9.99 here is 39.96 there for 4
  // servings.
  const price = priceRecord(line, market);
  // The current generation tells a ready meal by its type alone.
  const isOlder = generationOf(market.world, market.day) === 'older';
  const attributes = attributesOf(product).filter(
    ({ code }) => isOlder || code !== 'is_ready_to_eat',
  );
  const path = picturePath(product);
  // Only recipes are priced by plan; for the others the list stays empty, but the province is
  // still named.
  const planPrices = isRecipe ? [{ planTag: market.plan.plan_tag, price: price.price }] : [];

  // A product without a limit has purchase_limit undefined, which JSON leaves out, whereas a
  // missing protein is sent as null. In the current generation the spread of false adds no
  // group_variants at all. The unit's quantity is 1 for a recipe, with displayQuantity false,
  // while package_quantity carries the servings.
  return {
    id: isOlder ? olderIdOf(sku) : sku,
    sku,
    public_sku: sku,
    name: product.name[language],
    subtitle: product.subtitle[language],
    is_frozen: product.isFrozen,
    purchase_limit: product.limit,
    protein: protein
      ? [{ sku: protein.sku, type: protein.type, name: protein.name[language] }]
      : null,
    ...(isOlder && { group_variants: groupVariantsOf(product) }),
    image: { by_size: { small_image: pictureOf(line, reader) } },
    tags: product.tags,
    attributes,
    price,
    prepTime: product.minutes,
    calories: nutritionOf(product, protein).calories,
    quantity: {
      code: product.unit.code,
      quantity: isRecipe ? 1 : count,
      displayQuantity: !isRecipe && count,
      nameSingular: one,
      namePlural: many,
    },
    package_quantity: {
      quantity: count,
      display_quantity: count,
      name_singular: one,
      name_plural: many,
    },
    weight: { unit: product.unit.code },
    product_detail_info: {
      type: typeCodeOf(product),
      images: [{ 'webp-x2m': path, 'webp-x2s': path }],
      attributes,
      tags: product.tags,
      portions: product.portions.map((size) => ({ size })),
      price,
      prices: [{ province: market.provinceCode, planPrices }],
    },
  };
}

/** In dollars, for one serving with its protein or for one package. */
function priceRecord({ product, protein, price }: PricedLine, market: Market) {
  // The surcharge is in both prices, so their difference is the sale on the product alone, but the
  // percentage is of the sum. A product at 7.99 instead of 9.99 is 20 percent off; with a protein
  // of 3.50 it is 11.49 instead of 13.49, so 15. Without a sale the percentage is 0, which also
  // avoids dividing by a regular price of zero.
  const regular = regularPriceOf(product, buyerAt(market)) + (protein?.surcharge ?? 0);
  return {
    price: price / 100,
    priceBase: price / 100,
    displayPrice: price / 100,
    displayPriceMsrp: regular / 100,
    msrpDiscountPercentage: regular > price ? Math.round(100 - (100 * price) / regular) : 0,
  };
}
