/*
 * Turns a record into the product that one customer sees at one facility on one delivery date. The
 * entry for that facility, province and date is found first: it decides whether the product is
 * offered at all and supplies price, attributes and limit, while name, picture and rating come
 * from the record itself. Without a fitting entry the mapping ends in null. Delivery dates are
 * parsed through a memoized helper, as the same one is compared with many entries.
 */
import { memoize } from '@/utilities/memoize';
import { isWithinDays, safeCreateDate } from '@/formatting/readDates';
import {
  ProductAttributes,
  ProductType,
  type LegacyQuantity,
  type ProductAttribute,
  type ProductFacilityEntry,
  type ProductHitV2,
  type ProductModel,
  type ProductPriceModel,
} from '../model';
import {
  discountPercentNearest5Cents,
  getDisplayProductType,
  isInStock,
  getV2QuantityForProductType,
  unitPriceModel,
} from './legacyRules';
import { planPriceOf } from './planPriceOf';
import { toWeight } from './toWeight';

const { RECIPE, STANDALONE_PRODUCT } = ProductType;
const { IS_FROZEN, IS_ON_PROMO, PURCHASE_LIMIT } = ProductAttributes;

/** The product of an older week's record for one customer; null where it is not sold to them. */
export function mapSearchItemToV2Product(
  hit: ProductHitV2,
  deliveryDate: string,
  portions: number | undefined,
  province: string | undefined,
  facility: string | undefined,
  planTag: string | undefined,
  servingsText?: string,
): ProductModel | null {
  const { type, image = '' } = hit;
  const entry = findMatchingProductFacility(hit.facilities, facility, province, deliveryDate);
  // The guard also narrows `entry`, so everything below may read it without asking whether it is
  // there.
  if (!isV2ProductEnabled(image, entry, type)) return null;

  const limit = entry.attributes?.[PURCHASE_LIMIT];

  // A purchase limit that is not a number means no limit, hence Infinity. Groceries take their
  // quantity from the record and other types from the facility entry, but the count passed along
  // with it is worked out from the record for both.
  return {
    id: String(hit.id),
    sku: hit.sku,
    objectID: hit.objectID,
    slug: hit.slug,
    legacyType: type,
    type,
    displayProductType: getDisplayProductType(hit.quantity?.namePlural, type, servingsText),
    name: hit.name ?? '',
    title: hit.name ?? '',
    subtitle: hit.subtitle,
    image,
    imageSrc: image,
    tags: hit.tags ?? [],
    attributes: getAttributesFromFacility(entry),
    rating: hit.rating,
    categories: hit.categories,
    categoriesHeirarchy: hit.categories_hierarchy,
    price: toV2ProductPriceModel(entry, type, planTag),
    unitPrice: hit.price_unit,
    isOnSale: !!entry.attributes?.[IS_ON_PROMO],
    isInStock: isInStock(type, hit.in_stock, deliveryDate),
    quantity: getV2QuantityForProductType(
      type === STANDALONE_PRODUCT ? hit.quantity : entry.quantity,
      getQuantityForProductType(type, hit.quantity, !!entry.price_unit),
    ),
    quantityInCart: hit.quantityInCart ?? 0,
    quantityLimit: typeof limit === 'number' ? limit : Infinity,
    weight: toWeight(hit.weight),
    portions: portions ?? 0,
    is4PortionOnly: !!entry.is_4_portion_only,
    isFrozen: !!entry.attributes?.[IS_FROZEN],
    group_variants: entry.group_variants ?? [],
    prepTime: hit.prep_time,
    calories: hit.calories,
  };
}

/**
 * The first entry that meets all three conditions wins. Case is ignored for the facility but not
 * for the province.
 */
export const findMatchingProductFacility = (
  entries: readonly ProductFacilityEntry[] | undefined,
  facility: string | undefined,
  province: string | undefined,
  deliveryDate: string,
): ProductFacilityEntry | undefined =>
  entries?.find(
    (entry) =>
      entry.province === province &&
      entry.facility?.toLowerCase() === facility?.toLowerCase() &&
      checkFacilityIsInDateRange(deliveryDate, entry.start_date, entry.end_date),
  );

/**
 * Later calls may get the very same Date back, so nobody may change it.
 */
const dateOf = memoize((text: string) => safeCreateDate(text));

/** The index counts days from midnight in UTC, so the delivery date is read the same way. */
export function checkFacilityIsInDateRange(
  deliveryDate: string,
  start?: number,
  end?: number,
): boolean {
  const date = dateOf(deliveryDate);
  // An entry without a start never matches, nor does any entry when the delivery date can't be
  // read. A start of 0 is a number and passes.
  if (!date || typeof start !== 'number') return false;
  // Nearly every record is well inside its range, which shows without making a date.
  const seconds = date.getTime() / 1000;
  // Both bounds are in seconds and inclusive, and a missing or zero end leaves the range open. A
  // delivery at 1741046400 with a start of 1741089600, twelve hours later on the same UTC day,
  // fails here and is left to the comparison by days.
  if (start <= seconds && (!end || seconds <= end)) return true;
  return isWithinDays(date, new Date(start * 1000), end ? new Date(end * 1000) : undefined);
}

/** It has a picture and is sold there; a grocery only where the entry says so. */
export const isV2ProductEnabled = (
  image: string | undefined,
  entry: ProductFacilityEntry | undefined,
  type: string,
): entry is ProductFacilityEntry =>
  !!image && !!entry && (type !== STANDALONE_PRODUCT || !!entry.is_flex);

/** A meal counts as one, and so does what is sold by the unit. */
export const getQuantityForProductType = (
  type: string,
  inPack: LegacyQuantity | undefined,
  isUnitPriced: boolean,
): number => (type === RECIPE || isUnitPriced ? 1 : inPack?.value || 1);

export function toV2ProductPriceModel(
  entry: ProductFacilityEntry,
  type: string,
  planTag?: string,
): ProductPriceModel {
  // A unit price goes before everything else: neither the plan nor the grocery price is looked at
  // once there is one.
  if (entry.price_unit) return unitPriceModel(entry.price_unit);
  return {
    displayPrice:
      type === STANDALONE_PRODUCT ? entry.price : planPriceOf(entry.plan_prices, planTag),
    displayPriceMsrp: entry.price_msrp,
    msrpDiscountPercentage: discountPercentNearest5Cents(entry.price, entry.price_msrp),
  };
}

/**
 * Flags are kept only when they are exactly true, but the purchase limit is kept with whatever
 * value it has, since its value matters and not just its presence.
 */
export const getAttributesFromFacility = ({
  attributes,
}: ProductFacilityEntry): ProductAttribute[] =>
  attributes
    ? Object.keys(attributes)
        .filter((code) => attributes[code] === true || code === PURCHASE_LIMIT)
        .map((code) => ({ code, value: attributes[code] }))
    : [];
