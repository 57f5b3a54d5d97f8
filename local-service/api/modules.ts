/*
 * Puts together the modules that make up the API, in an order that matters because Hono runs
 * matching handlers as they were registered. A request under /api first has its identity checked,
 * then the customer's boxes are brought up to date, and then the route itself answers.
 */
import type { Module } from '../module.ts';
import { askingCustomer, identityOf } from './access.ts';
import { addressesModule } from './account/addresses.ts';
import { cartsModule } from './boxes/cartsModule.ts';
import { passTime } from './boxes/passTime.ts';
import { weeksModule } from './boxes/weeksModule.ts';
import { cardsModule } from './account/cards.ts';
import { couponsModule } from './coupons.ts';
import { creditModule } from './account/credit.ts';
import { deliveryModule } from './delivery/module.ts';
import { devicesModule } from './account/devices.ts';
import { giftCardsModule } from './account/giftCards.ts';
import { invoiceModule } from './orders/invoice.ts';
import { ordersModule } from './orders/module.ts';
import { plansModule } from './plans/module.ts';
import { productDetailsModule } from './products/details.ts';
import { productListsModule } from './products/lists.ts';
import { searchKeyModule } from './products/searchKey.ts';
import { ratingsModule } from './ratings.ts';
import { rewardInvitations } from './referrals/invitations.ts';
import { leadsModule } from './referrals/leads.ts';
import { linkModule } from './referrals/link.ts';
import { promotionsModule } from './referrals/promotions.ts';
import { subscriptionsModule } from './subscribing/module.ts';
import { usersModule } from './account/users.ts';
import { versionModule } from './version.ts';
import { waitlistModule } from './plans/waitlist.ts';

/** Everything below stands behind it: no token, no answer. */
const guardModule: Module = (server, world) => {
  server.use('/api/*', async (c, next) => {
    // The result isn't needed. The request is stopped only if this call throws; otherwise it goes
    // on to the next handler.
    identityOf(c, world);
    await next();
  });
};

/** Whatever a customer asks, the boxes whose cut-off has passed have become orders by then. */
const timeModule: Module = (server, world) => {
  server.use('/api/*', async (c, next) => {
    const customer = askingCustomer(c, world);
    // An identity that has no customer yet passes through, as there are no boxes to bring up to
    // date.
    if (customer) {
      // Runs first, so rewardInvitations already finds the orders made or taken back here.
      passTime(world, customer);
      rewardInvitations(world, customer);
    }
    await next();
  });
};

/**
 * A route under /api placed ahead of guardModule answers without the identity check, and one ahead
 * of timeModule may see boxes that are past their cut-off but not yet ordered. The invoice page
 * lies outside /api, so neither step covers it and it does both for itself.
 */
export const apiModules: Module[] = [
  // The app asks for the version before it has any identity.
  versionModule,
  guardModule,
  timeModule,
  addressesModule,
  cardsModule,
  cartsModule,
  couponsModule,
  creditModule,
  deliveryModule,
  devicesModule,
  giftCardsModule,
  invoiceModule,
  leadsModule,
  linkModule,
  ordersModule,
  plansModule,
  productDetailsModule,
  productListsModule,
  promotionsModule,
  ratingsModule,
  searchKeyModule,
  subscriptionsModule,
  usersModule,
  waitlistModule,
  weeksModule,
];
