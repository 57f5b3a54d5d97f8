/*
 * Makes up a customer's card from their story and tells whether it can be charged on a given day.
 * The route and cardProblemOn both read cardsOf, which holds one card or none.
 */
import { dayOf, type Day } from '../calendar.ts';
import type { Customer } from '../customers.ts';
import type { Module } from '../module.ts';
import { perCustomer, type World } from '../world.ts';
import { ownCustomer } from './access.ts';

export type Card = {
  id: string;
  last4: string;
  brand: string;
  name: string;
  exp_year: number;
  exp_month: number;
  billing_address: {
    address_line1: string;
    address_city: string;
    address_state: string;
    address_postalCode: string;
  };
};

export const cardsOf = perCustomer((world, { firstName, lastName, story }): Card[] => {
  if (!story.card) return [];
  // The expiry is counted from the service's clock and not the real date. With the clock in 2026,
  // an expired card ends in 2025-11 and a good one in 2029-11.
  const thisYear = Number(dayOf(world.now()).slice(0, 4));
  return [
    {
      id: `card_${world.nextId()}`,
      last4: '4242',
      brand: 'Visa',
      name: `${firstName} ${lastName}`,
      exp_year: story.card === 'expired' ? thisYear - 1 : thisYear + 3,
      exp_month: 11,
      billing_address: {
        address_line1: story.home?.street ?? '',
        address_city: story.home?.city ?? '',
        address_state: 'QC',
        address_postalCode: story.home?.postalCode ?? '',
      },
    },
  ];
});

/** Why the customer's card can't be charged on a day; nothing when it can. */
export function cardProblemOn(world: World, customer: Customer, day: Day) {
  const [card] = cardsOf(world, customer);
  if (!card) return 'user-missing-payment-info';
  // The padding makes comparing text the same as comparing dates: "2026-05" > "2025-11" means
  // expired. A card stays good to the end of its last month.
  const lastMonth = `${card.exp_year}-${String(card.exp_month).padStart(2, '0')}`;
  return day.slice(0, 7) > lastMonth ? 'expired_card' : undefined;
}

export const cardsModule: Module = (server, world) => {
  server.get('/api/user/:userId/card', (c) => c.json(cardsOf(world, ownCustomer(c, world))));
};
