import type { Customer } from '../../customers.ts';
import type { World } from '../../world.ts';
import { addressesOf, homeOf } from './addresses.ts';
import { weeksOf } from '../boxes/cartRecord.ts';
import {
  areaOf,
  defaultArea,
  defaultPostalCode,
  earliestDay,
  isServed,
  notServed,
} from '../delivery/areas.ts';
import { activeSubscription } from '../subscriptions.ts';

/**
 * The place that a customer is served for: the one that the app asks about, unless that is the default which
 * an app sends while it knows nothing. Then the customer's own address counts.
 */
function placeOf(world: World, customer: Customer, asked: string): string {
  const home = homeOf(world, customer);
  const isGuess = !asked || asked.toUpperCase().startsWith('H4T');
  return isGuess && home ? home.postal_code : asked;
}

/** How the service serves a place. A place without deliveries still shows the dates of others. */
function deliveryTo(world: World, asked: string) {
  const postalCode = asked || defaultPostalCode;
  const area = areaOf(postalCode);
  const served = isServed(area);
  const shown = served ? area : defaultArea;
  return {
    province_code: (area ?? defaultArea).provinceCode,
    default_postal_code: postalCode,
    carrier_transit_days: shown.transitDays,
    ...shown.facility,
    facility: { facilityTypes: [{ code: shown.facility.facility_type }] },
    available_delivery_days: served ? area.deliveryDays : [],
    earliest_delivery_date: earliestDay(shown, world.now()),
    ...(!served && { delivery_promise_error: notServed }),
  };
}

/** What the app knows of somebody without an account. Lists may be null where there is nothing. */
export const guestRecord = (world: World, postalCode: string) => ({
  id: null,
  email: '',
  first_name: '',
  last_name: '',
  phone: '',
  addresses: null,
  ...deliveryTo(world, postalCode),
  scheduled_subscription_ids: [],
  subscriptions: null,
  carts: null,
  qel_enabled: false,
});

export function customerRecord(world: World, customer: Customer, postalCode: string) {
  const subscription = activeSubscription(world, customer);
  return {
    ...guestRecord(world, placeOf(world, customer, postalCode)),
    id: customer.id,
    email: customer.email,
    first_name: customer.firstName,
    last_name: customer.lastName,
    phone: customer.phone,
    addresses: addressesOf(world, customer),
    scheduled_subscription_ids: subscription ? [subscription.id] : [],
    subscriptions: subscription ? [subscription] : [],
    carts: weeksOf(world, customer),
    ...(subscription && { membership: { code: 'flex' } }),
  };
}
