/*
 * Turns a record into a product in one pass, filling in missing texts and lists, and never answers
 * null. The shared legacy rules settle type, stock and discount, while the two helpers below
 * settle how much a pack counts for and which price is shown.
 */
import {
  ProductType,
  type ProductHitV1,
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
import { toWeight } from './toWeight';

/** The product of the oldest kind of record, in which the add-ons of the cart still come. */
export const mapSearchItemToProduct = (hit: ProductHitV1, deliveryDate: string): ProductModel => ({
  id: String(hit.id),
  sku: hit.sku,
  legacyType: hit.type,
  displayProductType: getDisplayProductType(hit.quantity?.namePlural, hit.type),
  name: hit.name ?? '',
  subtitle: hit.subtitle,
  image: hit.image ?? '',
  tags: hit.tags ?? [],
  attributes: Object.entries(hit.attributes ?? {})
    .filter(([, value]) => value === true || String(value) === '1')
    .map(([code]) => ({ code, value: '1' })),
  categories: hit.categories,
  price: toProductPriceModel(hit),
  isInStock: isInStock(hit.type, hit.in_stock, deliveryDate),
  quantity: getV2QuantityForProductType(hit.quantity, getQuantityForProductType(hit)),
  weight: toWeight(hit.weight),
  is4PortionOnly: !!hit.is_4_portion_only,
  hit,
});

function getQuantityForProductType(hit: ProductHitV1): number {
  const inPack = hit.quantity?.value ?? 0;
  if (hit.type === ProductType.RECIPE) return hit.is_4_portion_only ? 4 : inPack;
  // What is priced by the unit counts as 1 whatever the pack holds. Otherwise a pack of 6 gives 6,
  // and a missing or zero value gives 1.
  return hit.price_unit ? 1 : inPack || 1;
}

function toProductPriceModel(hit: ProductHitV1): ProductPriceModel {
  if (hit.price_unit) return unitPriceModel(hit.price_unit);
  // No plan is passed in, so other types take the first plan price listed: { a: 9, b: 12 } gives
  // 9, and an empty table gives undefined.
  const displayPrice =
    hit.type === ProductType.STANDALONE_PRODUCT
      ? hit.price
      : Object.values(hit.plan_prices ?? {})[0];
  return {
    displayPrice,
    displayPriceMsrp: hit.price_msrp,
    msrpDiscountPercentage: discountPercentNearest5Cents(displayPrice, hit.price_msrp),
  };
}
