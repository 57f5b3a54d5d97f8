/*
 * Decides whether a raw record can be taken for a product hit, by putting small shape tests
 * together into one test for each generation of record. The fields that the two older generations
 * share stand in plain objects, which are spread into both of their tests. Most fields may be
 * absent; what counts is that a value which is there has a kind that can be read. The exported
 * guards narrow an unknown value to its hit type.
 */
import { isRecord } from '@/utilities/records';
import { isTable, shape, type Shape } from '@/utilities/shapes';
import type { ProductHit, ProductHitV1, ProductHitV2 } from '../model';

/** What a record has to be like for no card and no page to stumble over it. */

const { either, filledText, listOf, optional, record } = shape;
const text = optional(shape.text);
const number = optional(shape.number);
const amount = optional(shape.amount);
const texts = optional(listOf(shape.text));
const nutrients = optional(listOf(record({ name: shape.text })));
const hierarchy = optional(record({ L2: texts }));
/**
 * One bad price makes the whole table fail, while a table without prices passes `every`.
 */
const planPrices: Shape = optional((value) => isTable(value) && Object.values(value).every(amount));

const fitsV3 = record({
  sku: filledText,
  name: text,
  subtitle: text,
  image: either(text, listOf(record())),
  tags: texts,
  categories_hierarchy: hierarchy,
  portions: optional(listOf(shape.number)),
  proteins: optional(listOf(record({ price: number }))),
});

const aStep = record({
  title: either(text, record({ title: text })),
  description: either(text, record({ description: text })),
  images: optional(listOf()),
});
export const areSteps = optional(listOf(aStep));

/** Only the product's own page reads these, and it asks for a record of its own. */
const fitsPage = record({
  description: text,
  proteins: optional(listOf(record({ allergens: texts, mayContain: texts, nutrients }))),
  allergens: texts,
  may_contains: texts,
  ingredients: texts,
  needs: texts,
  steps: areSteps,
  nutrients,
});

/**
 * Optional, so that a record without an entry for the province still fits;
 * `mapSearchItemToV3Product` then answers null for it.
 */
const fitsPricing = optional(
  record({ price: number, price_base: number, plan_prices: planPrices }),
);

const legacyFields = {
  id: shape.id,
  sku: filledText,
  type: filledText,
  name: text,
  subtitle: text,
  image: text,
  tags: texts,
  quantity: optional(record({ name: text, namePlural: text })),
};
const legacyPrices = {
  price: number,
  price_msrp: number,
  price_unit: number,
  plan_prices: planPrices,
};

/**
 * Prices belong to each facility entry here, while the v1 record carries them itself.
 */
const fitsV2 = record({
  ...legacyFields,
  categories_hierarchy: hierarchy,
  facilities: optional(
    listOf(record({ ...legacyPrices, facility: text, group_variants: optional(listOf(record())) })),
  ),
});
const fitsV1 = record({ ...legacyFields, ...legacyPrices });

/**
 * Prices sit under the code of the province, so with 'QC' asked for, `fitsPricing` never looks at
 * the 'BC' entry.
 */
export const isProductHit = (value: unknown, province = ''): value is ProductHit =>
  isRecord(value) && fitsV3(value) && fitsPricing(value[province]);

export const isWholeProductHit = (value: unknown, province?: string): value is ProductHit =>
  isProductHit(value, province) && fitsPage(value);

export const isProductHitV2 = (value: unknown): value is ProductHitV2 => fitsV2(value);

export const isProductHitV1 = (value: unknown): value is ProductHitV1 => fitsV1(value);
