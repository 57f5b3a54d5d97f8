/** Where the records hold numbers. */
import { within } from '@/utilities/places';

/** Of all prices, those that the mappers read: a record has dozens. */
export const numbersOfHit = (province = '', plan = ''): readonly string[] => [
  'calories',
  'portions',
  'prep_time_seconds',
  'proteins.price',
  'quantity',
  ...within(province, [
    `plan_prices.${plan}`,
    'price',
    'price_base',
    'promo.purchase_limit',
    'promo_dollar_off',
    'promo_percent_off',
  ]),
];

/**
 * Both older generations use these names, the first at the top of the record, the second within
 * its facilities.
 */
const LEGACY_PRICES = ['price', 'price_msrp', 'price_unit'];

/**
 * Covers all plans, since mapV1Products is not told which one the customer has.
 */
export const NUMBERS_OF_V1 = [...LEGACY_PRICES, 'plan_prices.*', 'quantity.value', 'weight.weight'];

/**
 * The unit price and the quantity are listed twice, because they can stand on the record itself
 * and on a facility's entry.
 */
export const numbersOfV2 = (plan = ''): readonly string[] => [
  'calories',
  'prep_time',
  'price_unit',
  'quantity.value',
  'weight.weight',
  ...within('facilities', [
    ...LEGACY_PRICES,
    'attributes.purchase_limit',
    'end_date',
    `plan_prices.${plan}`,
    'quantity.value',
    'start_date',
  ]),
];
