/*
 * Prices the plan sizes, grouped by family, and names the one delivery rhythm. A request for plans
 * looks its coupon up once and hands it to priced for each size. Amounts stay in cents until
 * dollars writes them as text.
 */
import type { Module } from '../module.ts';
import { deductionOf, findCoupon, type Coupon } from './coupons.ts';
import { families, plans, type Plan } from './planSizes.ts';

const shipping = 999;

const dollars = (cents: number): string => (cents / 100).toFixed(2);

/**
 * Without a coupon the discount is 0 and the coupon key is left out of the record. Shipping is the
 * same 999 cents for each size: 12 portions at 999 with 2398 off make 11988 - 2398 + 999 = 10589,
 * sent as 105.89.
 */
function priced(plan: Plan, portionPrice: number, coupon: Coupon | undefined) {
  const { code, ...size } = plan;
  const portions = plan.number_of_portions * plan.number_of_recipes;
  const base = portions * portionPrice;
  const discount = coupon ? deductionOf(coupon, base) : 0;
  return {
    ...size,
    title: code,
    description: '',
    pricing: {
      base_price: dollars(base),
      price_discount: dollars(discount),
      discounted_price: dollars(base - discount),
      base_shipping: dollars(shipping),
      shipping_discount: dollars(0),
      discounted_shipping: dollars(shipping),
      total: dollars(base - discount + shipping),
      price_per_portion: dollars(portionPrice),
      discounted_price_per_portion: dollars(Math.round((base - discount) / portions)),
      ...(coupon && { coupon }),
    },
  };
}

export const plansModule: Module = (server, world) => {
  server.get('/api/plan', (c) => {
    const coupon = findCoupon(world, c.req.query('coupon_code') ?? '');
    return c.json(
      Object.fromEntries(
        families.map(({ code, price }) => [
          code,
          plans.filter((plan) => plan.code === code).map((plan) => priced(plan, price, coupon)),
        ]),
      ),
    );
  });

  // One rhythm is offered: a box each week.
  server.get('/api/subscription/frequency', (c) =>
    c.json([{ id: 1, frequency_value: 7, frequency_unit: 'DAY' }]),
  );
};
