/*
 * Builds customer records and addresses for tests. The variants pass through `aUser` and spread
 * the caller's fields last, so these win over any default. The spread is shallow: a given
 * `subscriptions` replaces the whole list.
 */
import type { ApiAddress, ApiUser } from '@/state/user/types';

export const anAddress = (fields: Partial<ApiAddress> = {}): ApiAddress => ({
  id: 31,
  user_id: 7,
  address_line_1: '12 Maple Street',
  address_line_2: null,
  city: 'Toronto',
  province: 'Ontario',
  province_code: 'ON',
  country_code: 'CA',
  postal_code: 'M5V 2T6',
  building_type: 'house',
  company: null,
  special_instructions: null,
  is_default: true,
  ...fields,
});

/** A customer's record as the service sends it. */
export const aUser = (fields: Partial<ApiUser> = {}): ApiUser => ({
  id: 7,
  email: 'ann@example.com',
  first_name: 'Ann',
  last_name: 'Tremblay',
  phone: '5145551234',
  addresses: [],
  default_postal_code: 'H4T 0A1',
  province_code: 'QC',
  available_delivery_days: ['MONDAY', 'THURSDAY'],
  earliest_delivery_date: '2024-05-06',
  scheduled_subscription_ids: [],
  subscriptions: [],
  carts: [],
  ...fields,
});

/**
 * Id 90 stands in both lists, so a test that changes it has to change both. Product 4,
 * `family_4_4`, is the plan that `plansArrive` brings by default.
 */
export const aSubscriber = (fields: Partial<ApiUser> = {}): ApiUser =>
  aUser({
    scheduled_subscription_ids: [90],
    subscriptions: [
      {
        id: 90,
        subscription_type: 'SCHEDULED',
        state: 'ACTIVE',
        delivery_day: 'MONDAY',
        product: { id: 4, code: 'family', plan_tag: 'family_4_4', number_of_portions: 4 },
      },
    ],
    ...fields,
  });

/**
 * The fields are set to undefined rather than left out, since otherwise the defaults of `aUser`
 * would show through.
 */
export const aGuest = (fields: Partial<ApiUser> = {}): ApiUser =>
  aUser({
    id: null,
    email: undefined,
    first_name: undefined,
    last_name: undefined,
    phone: undefined,
    ...fields,
  });
