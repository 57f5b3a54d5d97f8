/*
 * Prices the plan sizes for whoever asks, and weighs the families by the answers of a
 * questionnaire. Both plan routes go through sizesOf, which works out the province, postal code,
 * coupon and language from the request and the customer, and then lets priced do the sums for each
 * size. Amounts stay in cents until dollars writes them.
 */
import type { Context } from 'hono';

import { languageOf, type Language } from '../../catalogue/words.ts';
import type { Module } from '../../module.ts';
import { askingCustomer } from '../access.ts';
import { homeOf } from '../account/addresses.ts';
import { nextUse, problemWith } from '../boxes/discount.ts';
import { defaultArea } from '../delivery/areas.ts';
import { families, isSoldIn, plans, type Plan } from './sizes.ts';
import { portionPriceOf } from '../pricing/bill.ts';
import { couponRecord } from '../pricing/couponRecord.ts';
import { deliveryFee, ruralFee } from '../pricing/fees.ts';
import { dollars, sumOf } from '../pricing/money.ts';
import { deductionOf, findCoupon, suitsFamily, type Discount } from '../pricing/offers.ts';
import { taxesOn } from '../pricing/taxes.ts';

type Buyer = { provinceCode: string; postalCode: string; next?: Discount; language: Language };

/** What a box of a plan costs, by the same rules as a cart: of such a box only the fees are taxed. */
function priced(plan: Plan, { provinceCode, postalCode, next, language }: Buyer) {
  const { code, ...size } = plan;
  const portions = plan.number_of_portions * plan.number_of_recipes;
  const base = portions * portionPriceOf(plan);
  // A coupon that doesn't suit this family is dropped for it alone, so one answer can hold plans
  // with and without a discount.
  const offered = next && suitsFamily(next.coupon, code) ? next : undefined;
  const discount = offered ? deductionOf(offered, base) : 0;
  const shipping = deliveryFee(base, provinceCode);
  const fees = shipping.amount + ruralFee(postalCode).amount;
  // For 12 portions at 999 in QC, with no rural fee: 11988 + 999 for delivery + 150 of tax on that
  // fee = 13137. At 16 portions delivery is free, and then no tax is left either.
  const tax = sumOf(taxesOn(fees, provinceCode), ({ amount }) => amount);
  // With steps of 50, 30, 20 and 10 and a number of 1, this leaves 30, 20 and 10. The list is sent
  // only when more than one step is left.
  const coming = offered ? offered.coupon.steps.slice(offered.number) : [];
  return {
    ...size,
    // The content names the plans, and the app those that it doesn't.
    title: '',
    description: '',
    pricing: {
      base_price: dollars(base),
      price_discount: dollars(discount),
      discounted_price: dollars(base - discount),
      base_shipping: dollars(shipping.usual),
      shipping_discount: dollars(shipping.usual - shipping.amount),
      discounted_shipping: dollars(shipping.amount),
      total: dollars(base - discount + fees + tax),
      price_per_portion: dollars(portionPriceOf(plan)),
      discounted_price_per_portion: dollars(Math.round((base - discount) / portions)),
      ...(offered && { coupon: couponRecord(offered, language) }),
    },
    ...(offered &&
      coming.length > 1 && {
        variable_coupon_pricing: coming.map(({ value }, later) => ({
          price_discount: dollars(
            deductionOf({ ...offered, number: offered.number + later }, base),
          ),
          coupon: { type: offered.coupon.type, value },
        })),
      }),
  };
}

export const plansModule: Module = (server, world) => {
  /** A coupon that the person would not get changes no price. */
  function sizesOf(c: Context, family: string) {
    const customer = askingCustomer(c, world);
    const named = findCoupon(c.req.query('coupon_code') ?? '');
    const next =
      named && !problemWith(world, customer, named) ? nextUse(world, customer, named) : undefined;
    const postalCode = (customer && homeOf(world, customer)?.postal_code) ?? '';
    const language = languageOf(c.req.query('locale') ?? c.req.header('accept-language'));
    // An empty province_code falls back to the default too, which ?? would let through.
    const provinceCode = c.req.query('province_code') || defaultArea.provinceCode;
    return plans
      .filter(({ code }) => code === family && isSoldIn(code, provinceCode))
      .map((plan) => priced(plan, { provinceCode, postalCode, next, language }));
  }

  server.get('/api/plan', (c) =>
    c.json(Object.fromEntries(families.map(({ code }) => [code, sizesOf(c, code)]))),
  );

  server.get('/api/v2/plan/recommended', (c) => {
    const answers = (c.req.query('preferences') ?? '').split(',');
    // A family with no leaning is left out of the answer; the others stay in it even at a weight
    // of 0. The doubled brackets keep each pair whole, since flatMap takes one layer off.
    const weighed = families.flatMap(({ code, leaning }) => {
      if (!leaning) return [];
      // Going through the leanings and not the answers means that an unknown answer, or one such
      // as constructor, adds nothing, and a repeated one counts once.
      const given = Object.entries(leaning).filter(([answer]) => answers.includes(answer));
      const weight = sumOf(given, ([, points]) => points);
      return [[code, sizesOf(c, code).map((size) => ({ ...size, weight }))]];
    });
    return c.json({ plan: Object.fromEntries(weighed) });
  });

  // One rhythm is offered: a box each week.
  server.get('/api/subscription/frequency', (c) =>
    c.json([{ id: 1, frequency_value: 7, frequency_unit: 'DAY' }]),
  );
};
