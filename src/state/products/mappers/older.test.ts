/*
 * Covers the two older generations of records. Those of older weeks go through the whole of
 * mapV2Products, so that being sold or not shows as a product or nothing; the cart's add-ons
 * mostly go straight to their mapper. The discount helper is tested on its own at the end.
 */
import { crashReporter } from '@/services/crashReporter';
import { anOlderProductHit } from '@/testing/aProduct';
import type { ProductFacilityEntry, ProductHitV1, ProductHitV2 } from '../model';
import { mapV1Products, mapV2Products } from '.';
import { discountPercentNearest5Cents } from './legacyRules';
import { mapSearchItemToProduct } from './v1';

/**
 * The weekday matters: stock is looked up by its English name.
 */
const TUESDAY = '2025-03-04';
const GROCERY = 'standalone-product';
/**
 * A date without a time is parsed as midnight UTC, and the records count in seconds, not
 * milliseconds.
 */
const seconds = (date: string) => Date.parse(date) / 1000;

describe('a record of an older week', () => {
  // The facility is in small letters on purpose, to show that case does not matter when it is
  // compared.
  const shopper = { deliveryDate: TUESDAY, province: 'QC', facility: 'mtl', plan: 'family_4_4' };
  // Lays the entry over the first facility of a sample record. A field given as undefined
  // overwrites the sample's value, which is how a missing start is made. The result is undefined
  // if the record is not sold.
  function map(entry: ProductFacilityEntry, fields: Partial<ProductHitV2> = {}) {
    const hit = anOlderProductHit(fields);
    return mapV2Products(
      [{ ...hit, facilities: [{ ...hit.facilities?.[0], ...entry }] }],
      shopper,
    )[0];
  }

  // Both ends of the period count, so an entry that starts and ends on the delivery day is sold.
  // An entry without a start is not, and neither is a grocery whose is_flex is false.
  test.each<[string, boolean, ProductFacilityEntry, Partial<ProductHitV2>?]>([
    ['at our facility in other letters', true, {}, {}],
    ['at another facility', false, { facility: 'TOR' }, {}],
    ['in another province', false, { province: 'ON' }, {}],
    ['on this day alone', true, { start_date: seconds(TUESDAY), end_date: seconds(TUESDAY) }, {}],
    ['from the day after', false, { start_date: seconds('2025-03-05') }, {}],
    ['until the day before', false, { end_date: seconds('2025-03-03') }, {}],
    ['without a start', false, { start_date: undefined }, {}],
    ['without a picture', false, {}, { image: undefined }],
    ['as a grocery for the weekly box', true, { is_flex: true }, { type: GROCERY }],
    ['as a grocery for other deliveries', false, { is_flex: false }, { type: GROCERY }],
  ])('offered %s is sold: %p', (_, isSold, entry, fields) => {
    expect(!!map(entry, fields)).toBe(isSold);
  });

  // The recipe's discount compares 9.99, not the 11.49 shown, with 12.99: 23.09 percent, cut to
  // 23.05. A price for another plan is not borrowed, so displayPrice stays undefined. A unit price
  // beats the list price of 20 and rules out a discount.
  test.each([
    ['recipe', { price: 9.99, price_msrp: 12.99 }, [11.49, 12.99, 23.05]],
    ['recipe', { plan_prices: { classic_2_3: 9 } }, [undefined, 11.49, 0]],
    [GROCERY, { is_flex: true, price: 8, price_msrp: 10 }, [8, 10, 20]],
    [GROCERY, { is_flex: true, price_unit: 2.99, price_msrp: 20 }, [2.99, 2.99, 0]],
  ])(
    'a %s at %j shows %p',
    (type, entry, [displayPrice, displayPriceMsrp, msrpDiscountPercentage]) => {
      expect(map(entry, { type })?.price).toEqual({
        displayPrice,
        displayPriceMsrp,
        msrpDiscountPercentage,
      });
    },
  );

  // A pack of six counts as 6 only when it is priced as a pack; with a unit price each piece is
  // ordered by itself. For a recipe the value is not used as the count.
  test.each([
    ['recipe', {}, 1],
    [GROCERY, { is_flex: true }, 6],
    [GROCERY, { is_flex: true, price_unit: 2.99 }, 1],
  ])('a %s at %j, of which a pack holds six, counts %i', (type, entry, count) => {
    expect(map(entry, { type, quantity: { value: 6 } })?.quantity.quantity).toBe(count);
  });

  // An attribute that is false is left out of the list, but still shows as isFrozen: false.
  test('has the attributes that are set, and its limit', () => {
    expect(
      map({ attributes: { is_on_promo: true, is_frozen: false, purchase_limit: 3 } }),
    ).toMatchObject({
      attributes: [{ code: 'is_on_promo' }, { code: 'purchase_limit', value: 3 }],
      isOnSale: true,
      isFrozen: false,
      quantityLimit: 3,
    });
  });

  // A recipe needs its own weekday to be set: Monday alone does not help a Tuesday delivery. A
  // grocery is not looked up by weekday.
  test('is in stock by the weekday of the delivery itself', () => {
    expect(map({}, { in_stock: { Tuesday: true } })?.isInStock).toBe(true);
    expect(map({}, { in_stock: { Monday: true } })?.isInStock).toBe(false);
    expect(map({ is_flex: true }, { type: GROCERY })?.isInStock).toBe(true);
  });

  // The comparison with the translated word is exact, so the small first letter in 'servings' is
  // enough to leave the grocery a grocery.
  test.each([
    ['Servings', 'recipe'],
    ['servings', GROCERY],
  ])('a grocery counted in %p is shown as %p', (namePlural, displayProductType) => {
    const product = map({ is_flex: true }, { type: GROCERY, quantity: { namePlural, value: 2 } });
    expect(product).toMatchObject({ displayProductType, quantity: { quantity: 2 } });
  });
});

// Most cases here call the mapper directly, so neither the conversion of numbers nor the
// readability check has run.
describe('an add-on of the cart', () => {
  const map = (fields: Partial<ProductHitV1>) =>
    mapSearchItemToProduct({ id: 5, sku: 'A', type: 'recipe', ...fields }, TUESDAY);

  // Texts and numbers count as set too, except '0', which is truthy in itself and needs its own
  // rule.
  test('keeps the attributes that are set, however that is written', () => {
    const { attributes } = map({ attributes: { a: true, b: '1', c: '0', d: 1, e: null } });
    expect(attributes.map(({ code }) => code)).toEqual(['a', 'b', 'd']);
  });

  // A recipe for 4 portions only counts 4, yet takes its price from classic_2_3 and not from
  // family_4_4. Without plan prices it has none to show. For a grocery a quantity of 0 becomes 1,
  // and a unit price of 1 replaces the pack's 6 at 6 with 1 at 1. The numeric id comes out as
  // text.
  test.each<[Partial<ProductHitV1>, number, number | undefined]>([
    [{ is_4_portion_only: true, plan_prices: { classic_2_3: 10.5, family_4_4: 9.5 } }, 4, 10.5],
    [{ quantity: { value: 2 } }, 2, undefined],
    [{ type: GROCERY, quantity: { value: 0 }, price: 3 }, 1, 3],
    [{ type: GROCERY, quantity: { value: 6 }, price: 6 }, 6, 6],
    [{ type: GROCERY, quantity: { value: 6 }, price: 6, price_unit: 1 }, 1, 1],
  ])('%j counts %p at %p', (fields, quantity, displayPrice) => {
    expect(map(fields)).toMatchObject({ id: '5', quantity: { quantity }, price: { displayPrice } });
  });

  // A bare number has no unit to show beside it, so the weight is dropped altogether.
  test('shows a weight only with its unit', () => {
    expect(map({ weight: 900 }).weight).toBeUndefined();
    expect(map({ weight: { weight: 900, code: 'g' } }).weight).toEqual({ weight: 900, code: 'g' });
  });

  // Goes through mapV1Products, because the mapper alone does not check or report anything.
  test('without an identifier is left out and reported', () => {
    const report = jest.spyOn(crashReporter, 'recordError').mockImplementation();
    const records = [
      { sku: 'A', type: GROCERY },
      { id: 2, sku: 'B', type: GROCERY },
    ];
    expect(mapV1Products(records, TUESDAY).map(({ sku }) => sku)).toEqual(['B']);
    expect(report).toHaveBeenCalledTimes(1);
  });
});

// The cut is made with Math.floor, which goes down for negative values as well. For 11 against 10,
// floating point makes the discount a hair less than -10, so times 20 it floors to -201, and a
// twentieth of that is -10.05. A list price of 0 gives 0 instead of a division by zero.
test.each([
  [7.6, 8, 5],
  [11, 10, -10.05],
  [5, 0, 0],
])('%p in place of %p is %p percent off', (price, listPrice, percent) => {
  expect(discountPercentNearest5Cents(price, listPrice)).toBe(percent);
});
