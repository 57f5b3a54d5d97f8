import type { Context } from 'hono';

import { languageOf } from '../catalogue/words.ts';
import { refusal } from '../http/refusal.ts';
import type { Module } from '../module.ts';
import { askingCustomer, ownCustomer } from './access.ts';
import { audienceOf, couponInForce, nextUse, problemWith } from './boxes/discount.ts';
import { couponRecord } from './pricing/couponRecord.ts';
import { comeback, findCoupon, welcome, type Coupon } from './pricing/offers.ts';

/** Which coupons there are for whom. A box takes one through its cart. */
export const couponsModule: Module = (server, world) => {
  function judged(c: Context, coupon: Coupon) {
    const language = languageOf(c.req.query('locale') ?? c.req.header('accept-language'));
    const customer = askingCustomer(c, world);
    const next = nextUse(world, customer, coupon);
    return couponRecord(next, language, problemWith(world, customer, coupon));
  }

  function check(c: Context) {
    const code = c.req.param('code') ?? '';
    const coupon = findCoupon(code);
    return c.json(
      coupon ? judged(c, coupon) : { code, is_valid: false, error: 'coupon-not-found' },
    );
  }

  server.get('/api/coupon/is-valid/:code', check);
  for (const question of ['does-coupon-apply', 'does-coupon-apply-acquisition']) {
    server.get(`/api/user/:userId/${question}/:code`, (c) => {
      ownCustomer(c, world);
      return check(c);
    });
  }

  // For a subscriber it comes as not valid, or the app would put it on their next box.
  server.get('/api/coupon/default', (c) => {
    const hasLeft = audienceOf(world, askingCustomer(c, world)) === 'former subscribers';
    return c.json(judged(c, hasLeft ? comeback : welcome));
  });

  server.get('/api/coupon/user/:userId', (c) => {
    const coupon = couponInForce(world, ownCustomer(c, world));
    return c.json(coupon ? judged(c, coupon) : {});
  });

  // Only one's own: by their numbers anybody could read the codes of all.
  server.get('/api/coupon/:couponId{[0-9]+}', (c) => {
    const customer = askingCustomer(c, world);
    const coupon = customer && couponInForce(world, customer);
    if (!coupon || String(coupon.id) !== c.req.param('couponId')) throw refusal(404);
    return c.json(judged(c, coupon));
  });
};
