import type { Customer } from '../../customers.ts';
import { perCustomer, type World } from '../../world.ts';
import { ordersOf } from '../boxes/box.ts';
import { passTime } from '../boxes/passTime.ts';
import { creditOf } from '../account/credit.ts';
import { GIFT, giftFrom } from '../pricing/offers.ts';
import { isSubscriber, subscriptionsOf } from '../subscriptions.ts';

/** Dollars off for the friend, and dollars of credit for the customer who invited them. */
export const GIVE_GET = { id: 1, give: GIFT, get: 25 };

export type LeadStatus = 'LEAD' | 'PROSPECT' | 'SUBSCRIBED' | 'FIRST-ORDER-PLACED';

export type Lead = {
  id: number;
  /** In small letters. */
  email: string;
  isReminded: boolean;
  /** The friend's first order has earned its credit, which happens once. */
  isRewarded: boolean;
  /** How far a scenario's friend has come, who is no customer of this world. */
  told?: LeadStatus;
};

export const leadsOf = perCustomer((world, { story }): Lead[] =>
  Object.entries(story.invited ?? {}).map(([email, told]) => ({
    id: world.nextId(),
    email,
    isReminded: false,
    isRewarded: told === 'FIRST-ORDER-PLACED',
    told,
  })),
);

export const freeBoxesOf = perCustomer((_, { story }) => ({
  granted: story.freeBoxes ?? 2,
  sentTo: new Set<string>(),
}));

export const customerWith = (world: World, email: string): Customer | undefined =>
  world.customers.find((customer) => customer.email.toLowerCase() === email);

export function statusOf(world: World, { email, told, isRewarded }: Lead): LeadStatus {
  if (isRewarded) return 'FIRST-ORDER-PLACED';
  const friend = customerWith(world, email);
  if (!friend) return told ?? 'LEAD';
  return isSubscriber(world, friend) ? 'SUBSCRIBED' : 'PROSPECT';
}

/** Lists a friend among those that the customer invited, once. */
export function listFriend(world: World, customer: Customer, email: string): void {
  const leads = leadsOf(world, customer);
  if (leads.some((lead) => lead.email === email)) return;
  leads.unshift({ id: world.nextId(), email, isReminded: false, isRewarded: false });
}

/** Whoever subscribed with the code of the customer's link was invited too. */
function addFriendsByLink(world: World, customer: Customer): void {
  const { code } = giftFrom(customer.id);
  for (const friend of world.customers) {
    const came = subscriptionsOf(world, friend).some(({ coupon_code }) => coupon_code === code);
    if (came && friend !== customer) listFriend(world, customer, friend.email.toLowerCase());
  }
}

/** Credits the customer for each friend who has placed a first order since they last asked. */
export function rewardInvitations(world: World, customer: Customer): void {
  addFriendsByLink(world, customer);
  for (const lead of leadsOf(world, customer)) {
    const friend = lead.isRewarded ? undefined : customerWith(world, lead.email);
    if (!friend) continue;
    passTime(world, friend);
    if (ordersOf(world, friend).length === 0) continue;
    lead.isRewarded = true;
    creditOf(world, customer).cents += GIVE_GET.get * 100;
  }
}
