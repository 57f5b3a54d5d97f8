/*
 * Lets a customer begin, change and cancel a subscription, and look up the last one cancelled. The
 * routes that begin or change one settle whose it is, have the readers of requests.ts check what
 * was sent, and only then call changes.ts, so a refusal by a reader comes before any change.
 * Cancelling needs nothing but a reason.
 */
import type { Context } from 'hono';

import { optionalText, readFields, requiredText } from '../../http/bodies.ts';
import { refusal } from '../../http/refusal.ts';
import type { Module } from '../../module.ts';
import { askingCustomer, ownCustomer } from '../access.ts';
import { activeSubscription, cancelSubscription, subscriptionsOf } from '../subscriptions.ts';
import { begin, changePlan, reschedule } from './changes.ts';
import { readCoupon, readPlan, readSchedule, requireAddressAndCard } from './requests.ts';

export const subscriptionsModule: Module = (server, world) => {
  /** The subscription named in the path: only one's own, and only while it runs. */
  function ownSubscription(c: Context) {
    const customer = askingCustomer(c, world);
    const subscription = customer && activeSubscription(world, customer);
    // Somebody unknown, somebody without a running subscription and a number that isn't theirs all
    // get the same 404. The id is compared as text because a path parameter is a string.
    if (!customer || !subscription || String(subscription.id) !== c.req.param('subscriptionId')) {
      throw refusal(404);
    }
    return { customer, subscription };
  }

  // The first check that fails gives the answer: whoever has a running subscription gets the 409
  // even if the rest of the request is wrong too.
  server.post('/api/subscription', async (c) => {
    const sent = await readFields(c);
    const customer = ownCustomer(c, world, String(sent.user_id));
    if (activeSubscription(world, customer)) throw refusal(409, 'subscription-already-exists');
    if (sent.subscription_type !== 'SCHEDULED') throw refusal(400);
    // Called for its check alone: the terms have to be named, but aren't kept with the
    // subscription.
    requiredText(sent, 'terms_id');
    requireAddressAndCard(world, customer, sent);
    const plan = readPlan(world, customer, sent.product_id);
    const schedule = readSchedule(world, customer, sent);
    const coupon = readCoupon(world, customer, sent);
    return c.json(begin(world, customer, { plan, schedule, coupon }), 201);
  });

  server.patch('/api/subscription/:subscriptionId/plan/:planId', (c) => {
    const { customer, subscription } = ownSubscription(c);
    changePlan(world, customer, subscription, readPlan(world, customer, c.req.param('planId')));
    // changePlan altered this same object, so the answer already shows the new plan.
    return c.json(subscription);
  });

  server.patch('/api/subscription/:subscriptionId/delivery-day/:weekday', (c) => {
    const { customer, subscription } = ownSubscription(c);
    // No first day is passed on, so asking for the weekday that is already set changes nothing.
    const schedule = readSchedule(world, customer, { delivery_day: c.req.param('weekday') });
    reschedule(world, customer, subscription, schedule);
    return c.json(subscription);
  });

  // The body may name a first day as well, and then reschedule acts even if the weekday stays the
  // same.
  server.patch('/api/subscription/:subscriptionId/delivery-schedule', async (c) => {
    const sent = await readFields(c);
    const { customer, subscription } = ownSubscription(c);
    reschedule(world, customer, subscription, readSchedule(world, customer, sent));
    return c.json(subscription);
  });

  server.post('/api/user/:userId/cancel', async (c) => {
    const customer = ownCustomer(c, world);
    // It may be empty: nobody has to say why.
    const reason = optionalText(await readFields(c), 'reason');
    // The comparison is with undefined because a test for falsiness would refuse an empty reason
    // too.
    if (reason === undefined) throw refusal(400);
    cancelSubscription(world, customer, reason);
    return c.json({});
  });

  server.get('/api/user/:userId/subscription/last-cancelled', (c) => {
    // New subscriptions are pushed at the end, so the last match is the one that began latest. The
    // answer is a copy, and create_payload isn't added to the record itself.
    const last = subscriptionsOf(world, ownCustomer(c, world)).findLast(
      ({ state }) => state === 'CANCELLED',
    );
    return c.json(last ? { ...last, create_payload: { delivery_day: last.delivery_day } } : null);
  });
};
