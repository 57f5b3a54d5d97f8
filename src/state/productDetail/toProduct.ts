/*
 * Turns an older week's detail record into the product model that the rest of the state uses.
 * Missing parts get defaults: an empty image, empty lists, a quantity of 1. A discount that is no
 * number becomes 0, while the text '15' becomes 15.
 */
import { IMAGE_BASE_URL } from '@/services/images';
import { cartSkuOf } from '../cart/productParams';
import { getDisplayProductType } from '../products/mappers';
import { getProductTypeFromCart, ProductAttributes, type ProductModel } from '../products/model';
import { hasAttribute } from '../products/productRules';
import type { Named, ProductDetailRecord } from './types';

// The places of a picture's sizes among its renditions. The page shows the small one.
export const SMALL = 6;
/** @public */
export const SMALL2X = 7;
/** @public */
export const THUMB = 9;
/** @public */
export const THUMB2X = 9;

/**
 * Entries that are null or have no name vanish, because `flatMap` flattens the empty array to
 * nothing: 'Milk', null and '' give just ['Milk'].
 */
const namesOf = (list: Named | undefined): string[] =>
  (list ?? []).flatMap((each) => each?.name || []);

/** An older week's record in the words of all other products, under the SKU that the cart knows. */
export function mapDetailRecordToProduct(record: ProductDetailRecord): ProductModel {
  const legacyType = getProductTypeFromCart(record.legacyType ?? '');
  // Only the first picture is used. If it lacks a rendition at this place, `path` is undefined and
  // the image becomes an empty string, not a bare base address.
  const path = record.images?.[0]?.images?.[SMALL]?.path;
  // Of the two spellings `mayContains` wins if it is there at all, even as an empty list;
  // `mayContain` only fills in for a missing one.
  const { contains, mayContains, mayContain } = record.allergens ?? {};
  return {
    id: String(record.id),
    sku: cartSkuOf(record) || (record.parentSKU ?? ''),
    legacyType,
    displayProductType: getDisplayProductType(record.quantity?.namePlural, legacyType),
    name: record.name,
    subtitle: record.subtitle,
    description: record.description,
    image: path ? `${IMAGE_BASE_URL}${path}` : '',
    tags: record.tags ?? [],
    attributes: record.attributes ?? [],
    price: {
      ...record.price,
      msrpDiscountPercentage: Number(record.price?.msrpDiscountPercentage) || 0,
    },
    isInStock: true,
    quantity: record.quantity ?? { quantity: 1 },
    weight: record.weight,
    is4PortionOnly: false,
    isFrozen: hasAttribute(record.attributes, ProductAttributes.IS_FROZEN),
    prepTime: record.prepTime,
    allergens: namesOf(contains),
    mayContains: namesOf(mayContains ?? mayContain),
    needs: namesOf(record.needs),
    steps: record.steps,
  };
}
