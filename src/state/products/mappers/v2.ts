import { memoize } from '@/utilities/memoize';
import { isWithinDays, safeCreateDate } from '@/formatting/readDates';
import {
  ProductAttributes,
  ProductType,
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
  toQuantity,
  unitPriceModel,
} from './legacyRules';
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
  const { type, image } = hit;
  const isGrocery = type === STANDALONE_PRODUCT;
  const entry = findMatchingProductFacility(hit.facilities, facility, province, deliveryDate);
  if (!image || !entry || (isGrocery && !entry.is_flex)) return null;

  const countsAsOne = type === RECIPE || !!entry.price_unit;
  const limit = entry.attributes?.[PURCHASE_LIMIT];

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
    quantity: toQuantity(
      isGrocery ? hit.quantity : entry.quantity,
      countsAsOne ? 1 : hit.quantity?.value || 1,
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

const dateOf = memoize((text: string) => safeCreateDate(text));

/** The index counts days from midnight in UTC, so the delivery date is read the same way. */
export function checkFacilityIsInDateRange(
  deliveryDate: string,
  start?: number,
  end?: number,
): boolean {
  const date = dateOf(deliveryDate);
  if (!date || typeof start !== 'number') return false;
  // Nearly every record is well inside its range, which shows without making a date.
  const seconds = date.getTime() / 1000;
  if (start <= seconds && (!end || seconds <= end)) return true;
  return isWithinDays(date, new Date(start * 1000), end ? new Date(end * 1000) : undefined);
}

function toV2ProductPriceModel(
  entry: ProductFacilityEntry,
  type: string,
  planTag = '',
): ProductPriceModel {
  if (entry.price_unit) return unitPriceModel(entry.price_unit);
  return {
    displayPrice: type === STANDALONE_PRODUCT ? entry.price : entry.plan_prices?.[planTag],
    displayPriceMsrp: entry.price_msrp,
    msrpDiscountPercentage: discountPercentNearest5Cents(entry.price, entry.price_msrp),
  };
}

const getAttributesFromFacility = ({ attributes }: ProductFacilityEntry): ProductAttribute[] =>
  attributes
    ? Object.keys(attributes)
        .filter((code) => attributes[code] === true || code === PURCHASE_LIMIT)
        .map((code) => ({ code, value: attributes[code] }))
    : [];
