/*
 * Turns a record into the product that one customer sees, priced for the province and plan passed
 * in. The pricing is looked up first, because without it there is no product; the portion size
 * comes before the price, because the unit price is divided by it. Small helpers build the base,
 * price, quantity and attributes, and the main function joins their results with the fields that
 * are copied over. Missing lists become one shared empty list.
 */
import { languageOf } from '@/i18n/language';
import { imageDomainWithoutSlash } from '@/services/images';
import { isRecord } from '@/utilities/records';
import { isAddOn } from '../kinds';
import {
  NO_PRIMARY_PROTEIN_SKU,
  ProductAttributes,
  ProductType,
  SERVINGS_UNIT,
  type ProductAttribute,
  type ProductHit,
  type ProductModel,
  type ProductPriceModel,
  type ProductQuantity,
  type ProteinOption,
  type ProvincePricing,
} from '../model';
import { getQuantityTranslation } from '../units';
import { planPriceOf } from './planPriceOf';
import { toWeight } from './toWeight';

const { RECIPE, STANDALONE_PRODUCT } = ProductType;
const { IS_ON_PROMO, PURCHASE_LIMIT } = ProductAttributes;

/**
 * One constant instead of a new [] each time keeps the reference the same between mappings, so a
 * comparison by identity sees no change. It is shared, so it must never be written to.
 */
const NONE: readonly never[] = [];

/** It names no allergens: those of the dish hold, as `dietOf` knows. */
const AS_IT_IS: ProteinOption = {
  sku: NO_PRIMARY_PROTEIN_SKU,
  isPrimary: true,
  isNoProteinOption: true,
  price: 0,
  name: '',
  sellableName: '',
};

/**
 * An empty record counts as no pricing at all, so the product is not sold there.
 */
const isPricing = (value: unknown): value is ProvincePricing =>
  isRecord(value) && Object.keys(value).length > 0;

/** The product of a current record for one customer; null where it is not sold in the province. */
export function mapSearchItemToV3Product(
  hit: ProductHit,
  language: string | undefined,
  portionCount: number | undefined,
  province: string | undefined,
  planTag: string | undefined,
  withPrimaryProtein = false,
): ProductModel | null {
  // The record keeps each province's pricing directly under its code, beside the ordinary fields,
  // so the value has to be checked before it is used.
  const pricing = hit[province ?? ''];
  if (!isPricing(pricing)) return null;

  const base = createV3ProductBase(hit, getImageForV3Product(hit.image));
  const portions = hit.portions ?? NONE;
  // With portions of 2 and 4, a request for 4 gives 4 and a request for 3 gives 2. Without any
  // portions the size is 1, which also keeps the division in the price model from meeting a zero.
  const portionSize = calculatePortionSize(portions, portionCount);
  const price = createV3PriceModel(pricing, planTag, portionSize);
  const proteins = hit.proteins ?? NONE;

  // A missing or zero purchase limit becomes Infinity. Preparation time arrives in seconds and
  // leaves in minutes, so 1800 becomes 30. The choice without protein is added only when the
  // caller asks for it.
  return {
    ...base,
    description: hit.description,
    tags: hit.tags ?? NONE,
    attributes: promotionAttributes(pricing),
    rating: hit.rating,
    priority: hit.priority,
    categories: hit.categories ?? NONE,
    categoriesHeirarchy: hit.categories_hierarchy,
    price,
    unitPrice: price.unitPrice,
    isOnSale: !!pricing.promo?.is_on_promo,
    isInStock: true,
    quantity: createV3QuantityObject(hit.quantity, base.legacyType, hit.retail_unit, language),
    quantityLimit: pricing.promo?.purchase_limit || Infinity,
    weight: toWeight(hit.retail_weight, hit.retail_uom),
    retailWeight: hit.retail_weight,
    retailUnit: hit.retail_unit,
    retailUom: hit.retail_uom,
    portionSize,
    portions,
    is4PortionOnly: portions.length === 1 && portions[0] === 4,
    isFrozen: !!hit.is_frozen,
    isOneTransitDay: !!hit.is_one_transit_day,
    proteins: withPrimaryProtein ? ensurePrimaryProtein(proteins) : proteins,
    variantSku: hit.variant_sku,
    variantCode: hit.variant_code,
    isPrimary: hit.isPrimary,
    prepTime: (hit.prep_time_seconds ?? 0) / 60,
    calories: hit.calories,
    nutrients: hit.nutrients ?? NONE,
    allergens: hit.allergens ?? NONE,
    allergensHierarchy: hit.allergens_hierarchy,
    mayContains: hit.may_contains ?? NONE,
    ingredients: hit.ingredients ?? NONE,
    needs: hit.needs ?? NONE,
    steps: hit.steps ?? NONE,
    nftLabelImageBase: hit.nftLabelImageBase,
    lastUpdatedAt: hit.lastUpdatedAt,
  };
}

/** What it is, what it is called and how it looks. */
export function createV3ProductBase(hit: ProductHit, imageUrl: string) {
  // Only two legacy types come out of here, whatever finer type the record has; that one is kept
  // as `productType`. The rest of the mapping chooses between meal and grocery by this value.
  const legacyType = isAddOn(hit.type) ? STANDALONE_PRODUCT : RECIPE;
  return {
    id: hit.sku,
    sku: hit.sku,
    objectID: hit.objectID,
    slug: hit.slug,
    legacyType,
    type: legacyType,
    productType: hit.type,
    displayProductType: legacyType,
    name: hit.name ?? '',
    title: hit.name ?? '',
    subtitle: hit.subtitle,
    image: imageUrl,
    imageSrc: imageUrl,
    quantityInCart: hit.quantityInCart ?? 0,
  };
}

/**
 * A string is used as it stands. From a list only the first picture counts, the webp before the
 * hi_rez one, and its path is joined straight to the domain, so it has to bring its own slash. An
 * empty string means no picture.
 */
export function getImageForV3Product(image: ProductHit['image']): string {
  if (typeof image === 'string') return image;
  const path = image?.[0]?.['webp-x2m'] || image?.[0]?.hi_rez;
  return path ? `${imageDomainWithoutSlash}${path}` : '';
}

/** The customer's size where it is on offer, else the first that is. */
export const calculatePortionSize = (
  portions: readonly number[] = NONE,
  requested?: number,
): number =>
  requested !== undefined && portions.includes(requested) ? requested : portions[0] || 1;

/**
 * A plan price is shown as it is and leaves the unit price null. Without one, a price of 40 at a
 * portion size of 4 shows 40 with a unit price of 10; at a size of 1 there is no unit price.
 */
export function createV3PriceModel(
  pricing: ProvincePricing,
  planTag: string | undefined,
  portionSize: number,
): ProductPriceModel {
  const price = pricing.price ?? 0;
  const planPrice = planPriceOf(pricing.plan_prices, planTag) ?? null;
  return {
    displayPrice: planPrice || price,
    displayPriceMsrp: pricing.price_base ?? 0,
    msrpDiscountPercentage: pricing.promo_percent_off ?? 0,
    msrpDiscountDollar: pricing.promo_dollar_off ?? 0,
    unitPrice: planPrice === null && portionSize > 1 ? price / portionSize : null,
  };
}

/** A meal counts as one, and so does a pack that says nothing of what is in it. */
export const getQuantityForV3ProductType = (
  legacyType: string,
  inPack: number | undefined,
): number => (legacyType === RECIPE ? 1 : inPack || 1);

/**
 * The default for `quantity` is worked out from the parameters before it, so their order matters.
 * A grocery that doesn't say what is in the pack gets a quantity of 1 but an undefined
 * `displayQuantity`, and a meal always gets false there.
 */
export function createV3QuantityObject(
  inPack: number | undefined,
  legacyType: string,
  retailUnit: string | undefined,
  language: string | undefined,
  quantity = getQuantityForV3ProductType(legacyType, inPack),
): ProductQuantity {
  const isRecipe = legacyType === RECIPE;
  const code = isRecipe ? SERVINGS_UNIT : retailUnit;
  const names = getQuantityTranslation(code, languageOf(language));
  return {
    code,
    nameSingular: names.singular,
    namePlural: names.plural,
    quantity,
    displayQuantity: isRecipe ? false : inPack,
  };
}

/**
 * "500g". A product holds the record that `toWeight` gives: cards also ask whether there is any.
 * @public
 */
export const createV3WeightString = (weight: number | string = '', unit = ''): string =>
  `${weight}${unit}`;

/** A dish whose proteins are all extras also offers the choice of none. */
export const ensurePrimaryProtein = (
  proteins: readonly ProteinOption[] = NONE,
): readonly ProteinOption[] =>
  proteins.length === 0 || proteins.some(({ isPrimary }) => isPrimary)
    ? proteins
    : [...proteins, AS_IT_IS];

/** Sale and order limit in the words of the older records, so that cards read all of them alike. */
function promotionAttributes({ promo }: ProvincePricing): readonly ProductAttribute[] {
  // Stays empty without a promotion. A limit of 0 adds nothing, in keeping with the Infinity that
  // `quantityLimit` gets in that case.
  const attributes: ProductAttribute[] = [];
  if (promo?.is_on_promo) attributes.push({ code: IS_ON_PROMO, value: true });
  if (promo?.purchase_limit) {
    attributes.push({ code: PURCHASE_LIMIT, value: promo.purchase_limit });
  }
  return attributes;
}
