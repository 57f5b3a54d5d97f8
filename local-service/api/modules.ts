import type { Module } from '../module.ts';
import { identityOf } from './access.ts';
import { addressesModule } from './addresses.ts';
import { cardsModule } from './cards.ts';
import { catalogueModule } from './catalogue.ts';
import { couponsModule } from './coupons.ts';
import { creditModule } from './credit.ts';
import { deliveryModule } from './delivery/module.ts';
import { devicesModule } from './devices.ts';
import { ordersModule } from './orders.ts';
import { plansModule } from './plans.ts';
import { promotionsModule } from './promotions.ts';
import { ratingsModule } from './ratings.ts';
import { subscriptionsModule } from './subscriptions.ts';
import { usersModule } from './users.ts';
import { versionModule } from './version.ts';
import { weeksModule } from './weeks.ts';

/** Everything below stands behind it: no token, no answer. */
const guardModule: Module = (server, world) => {
  server.use('/api/*', async (c, next) => {
    identityOf(c, world);
    await next();
  });
};

export const apiModules: Module[] = [
  // The app asks for the version before it has any identity.
  versionModule,
  guardModule,
  addressesModule,
  cardsModule,
  catalogueModule,
  couponsModule,
  creditModule,
  deliveryModule,
  devicesModule,
  ordersModule,
  plansModule,
  promotionsModule,
  ratingsModule,
  subscriptionsModule,
  usersModule,
  weeksModule,
];
