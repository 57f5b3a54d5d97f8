/*
 * Turns raw lists of records, in each of three generations, into products. All three ways run
 * through one pipeline: texts are made numbers at the places named for that generation, unreadable
 * records are dropped, and the rest are mapped one by one. The callers differ only in which
 * places, which check and which mapper they hand in.
 */
import translate from '@/i18n';
import { getLanguageCode } from '@/i18n/language';
import { withNumbers } from '@/utilities/numbers';
import { readableOf } from '../../readable';
import type { ProductModel } from '../model';
import { NUMBERS_OF_V1, numbersOfHit, numbersOfV2 } from './numbers';
import { isProductHit, isProductHitV1, isProductHitV2 } from './readable';
import { mapSearchItemToProduct } from './v1';
import { mapSearchItemToV2Product } from './v2';
import { mapSearchItemToV3Product } from './v3';

/** Who the products are for, and when. */
export interface Shopper {
  /**
   * Also the key under which a current record holds its prices.
   */
  province?: string;
  /** "family_4_4" */
  plan?: string;
  /**
   * How many people the plan feeds, from which the portion size is chosen.
   */
  userPortionNumber?: number;
  deliveryDate: string;
  /**
   * Of the three list mappers, only mapV2Products uses it.
   */
  facility?: string;
}

/**
 * The numbers have to be converted before the check, or a price sent as text would be judged in
 * its raw form. A mapper returns null for what is not sold to this customer, and the empty array
 * in its place makes flatMap drop it without a report.
 */
const mapReadable = <Hit>(
  records: readonly unknown[],
  numbers: readonly string[],
  isReadable: (record: unknown) => record is Hit,
  map: (hit: Hit) => ProductModel | null,
): ProductModel[] =>
  readableOf(withNumbers(records, numbers), isReadable, 'Products').flatMap(
    (hit) => map(hit) ?? [],
  );

/** The current records that are sold to this customer, as products. */
export function mapV3Products(
  records: readonly unknown[],
  { userPortionNumber, province, plan }: Omit<Shopper, 'deliveryDate'>,
  withPrimaryProtein = true,
): ProductModel[] {
  // Read once for the whole list, so that all its products are in one language.
  const language = getLanguageCode();
  // The same province goes to the number places, the check and the mapper, so prices are converted
  // and checked where they are later read.
  return mapReadable(
    records,
    numbersOfHit(province, plan),
    (record) => isProductHit(record, province),
    (hit) =>
      mapSearchItemToV3Product(
        hit,
        language,
        userPortionNumber,
        province,
        plan,
        withPrimaryProtein,
      ),
  );
}

/** The same for the records of an older week. */
export function mapV2Products(
  records: readonly unknown[],
  { deliveryDate, userPortionNumber, province, facility, plan }: Shopper,
): ProductModel[] {
  // Translated once here and handed to each call, instead of anew for every record.
  const servings = translate('servingTypes.servings');
  return mapReadable(records, numbersOfV2(plan), isProductHitV2, (hit) =>
    mapSearchItemToV2Product(
      hit,
      deliveryDate,
      userPortionNumber,
      province,
      facility,
      plan,
      servings,
    ),
  );
}

export const mapV1Products = (records: readonly unknown[], deliveryDate: string): ProductModel[] =>
  mapReadable(records, NUMBERS_OF_V1, isProductHitV1, (hit) =>
    mapSearchItemToProduct(hit, deliveryDate),
  );
