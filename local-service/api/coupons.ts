import type { Module } from '../module.ts';
import { records, type World } from '../world.ts';
import { ownCustomer } from './access.ts';
import { isSubscriber } from './subscriptions.ts';

export type Coupon = {
  id: number;
  code: string;
  type: 'DOLLAR' | 'PERCENT';
  value: number;
  is_valid: boolean;
  error: string | null;
  message: string;
  only_for_old_clients: boolean;
  how_many_times: number;
};

const coupon = (id: number, code: string, type: Coupon['type'], value: number): Coupon => ({
  id,
  code,
  type,
  value,
  is_valid: true,
  error: null,
  message: '',
  only_for_old_clients: false,
  how_many_times: 1,
});

const coupons = records((): [welcome: Coupon, loyal: Coupon] => [
  coupon(1, 'WELCOME20', 'PERCENT', 20),
  coupon(2, 'THANKS10', 'DOLLAR', 10),
]);

export const findCoupon = (world: World, code: string): Coupon | undefined =>
  coupons(world).find((one) => one.code === code.toUpperCase());

/** What a coupon takes off a price, both in cents. */
export const deductionOf = ({ type, value }: Coupon, price: number): number =>
  type === 'PERCENT' ? Math.round((price * value) / 100) : Math.min(price, value * 100);

export const couponsModule: Module = (server, world) => {
  server.get('/api/coupon/default', (c) => c.json(coupons(world)[0]));

  server.get('/api/coupon/user/:userId', (c) => {
    const customer = ownCustomer(c, world);
    return c.json(isSubscriber(world, customer) ? coupons(world)[1] : {});
  });
};
