/*
 * Builds the records of the current generation: a hit for lists and search, and a detail that
 * spreads a hit and adds what the page needs. Prices take their own path through
 * `pricingByProvince`, which keeps them for each product and ignores the language and the chosen
 * protein. They land in the record beside the other fields, with province codes as keys.
 */
import { allergensOf, mainProteinOf, nutritionOf, primaryProtein, tracesOf } from '../diet.ts';
import { typeCodeOf } from '../kinds.ts';
import { picturePath, variantSku } from '../lookUp.ts';
import { isOnSale, priceOf } from '../prices.ts';
import type { Product, ProteinOption } from '../product.ts';
import type { Language } from '../words.ts';
import {
  IF_ANY,
  ingredientsOf,
  namesOf,
  needsOf,
  nutrientsOf,
  OR_ANOTHER,
  stepsOf,
} from './contents.ts';
import { dollars, filingOf } from './common.ts';
import { areasOf, planPricesOf, pricesOf } from './pricing.ts';

/**
 * The three keys share one path, so nothing here chooses a file by size.
 */
const renditions = (path: string) => ({ 'webp-x2m': path, 'webp-x2s': path, hi_rez: path });

/**
 * `price` is asked for without a family, so `priceOf` counts as on the classic plan. It relies on
 * `portions` naming the smallest size first: with [2, 4] and 1000 cents a serving it is 20
 * dollars, with [4] it is 40.
 */
function provincePricing(product: Product, province: string) {
  const { price, regular, dollarsOff, percentOff } = pricesOf(product, { province });
  return {
    // All servings of the smallest size, for plans that have no price of their own for it.
    price: dollars(priceOf(product, { province }) * (product.portions[0] ?? 1)),
    price_base: regular,
    ...(product.kind === 'ready' && { price_unit: price }),
    plan_prices: planPricesOf(product, province),
    promo_percent_off: percentOff,
    promo_dollar_off: dollarsOff,
    promo: { is_on_promo: isOnSale(product), purchase_limit: product.limit ?? 0 },
  };
}

/** Worked out once: the table of each plan in each province is most of a record. */
const pricings = new WeakMap<Product, Record<string, ReturnType<typeof provincePricing>>>();

/**
 * The key is the product object itself, not its SKU: a copy is worked out anew, and a price
 * changed in place after the first call would not show. Hits share the kept tables, so callers
 * must not change them. A province that `areasOf` leaves out has no entry, and a hit that names it
 * holds undefined there.
 */
function pricingByProvince(product: Product) {
  const pricing =
    pricings.get(product) ??
    Object.fromEntries(
      areasOf(product).map(({ provinceCode }) => [
        provinceCode,
        provincePricing(product, provinceCode),
      ]),
    );
  pricings.set(product, pricing);
  return pricing;
}

/**
 * A product in the lists and the search of the current generation, with one of its proteins. It has
 * the prices of every province, unless one is named.
 */
export function currentHit(
  product: Product,
  { language, province }: { language: Language; province?: string },
  protein: ProteinOption | undefined = primaryProtein(product),
) {
  // The default also steps in when a caller passes undefined, so this function cannot be asked for
  // the bare variant of a meal that has a primary protein. Where there is no primary either,
  // `protein` stays undefined and `isPrimary` becomes true.
  const main = mainProteinOf(product, protein);
  return {
    objectID: variantSku(product, protein),
    id: product.sku,
    sku: product.sku,
    slug: product.slug,
    type: typeCodeOf(product),
    variant_sku: main.sku,
    variant_code: main.type,
    isPrimary: protein?.isPrimary ?? true,
    name: product.name[language],
    subtitle: product.subtitle[language],
    description: product.description[language],
    tags: product.tags,
    image: [renditions(picturePath(product))],
    prep_time_seconds: product.minutes * 60,
    calories: nutritionOf(product, protein).calories,
    is_frozen: product.isFrozen,
    is_one_transit_day: false,
    ...filingOf(product, language),
    allergens: namesOf(allergensOf(product, protein), language),
    may_contains: namesOf(tracesOf(product, protein), language),
    portions: product.portions,
    retail_unit: product.unit.code,
    ...(product.kind === 'recipe'
      ? { quantity: 1 }
      : {
          quantity: product.pack.count,
          retail_weight: product.pack.size,
          retail_uom: product.pack.measure,
        }),
    proteins: product.proteins.map((option) => ({
      sku: option.sku,
      name: option.name[language],
      sellableName: option.name[language],
      price: option.surcharge,
      isPrimary: option.isPrimary,
      weight: `${option.grams} g / ${language === 'fr' ? 'portion' : 'serving'}`,
      nutrients: nutrientsOf(product, option),
      allergens: namesOf(allergensOf(product, option), language),
      mayContain: namesOf(tracesOf(product, option), language),
    })),
    ...(province
      ? { [province]: pricingByProvince(product)[province] }
      : pricingByProvince(product)),
  };
}

/** The same with what only the product's own page shows. */
export function currentDetail(product: Product, language: Language, portions: number) {
  const primary = primaryProtein(product);
  // The two notes exclude each other. A primary with at least one alternative gets `OR_ANOTHER` on
  // the ingredient whose id equals its type; options without a primary get `IF_ANY` as a line of
  // their own at the end. A primary that is the only option gets neither, as there is nothing to
  // swap it for.
  const swappable = product.proteins.length > 1 ? primary?.type : undefined;
  const canBeAdded = product.proteins.length > 0 && !primary;
  return {
    ...currentHit(product, { language }),
    ingredients: [
      ...ingredientsOf(product, { language, portions }).map(({ id, size, name }) =>
        [size, name, id === swappable && OR_ANOTHER[language]].filter(Boolean).join(' '),
      ),
      ...(canBeAdded ? [IF_ANY[language]] : []),
    ],
    nutrients: nutrientsOf(product),
    needs: needsOf(product, language),
    steps: stepsOf(product, language).map(({ pictures, ...step }) => ({
      ...step,
      images: pictures.map(renditions),
    })),
  };
}
