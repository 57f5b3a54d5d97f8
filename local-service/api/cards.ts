import { dayOf } from '../calendar.ts';
import { perCustomer } from '../customers.ts';
import type { Module } from '../module.ts';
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

export const cardsModule: Module = (server, world) => {
  server.get('/api/user/:userId/card', (c) => c.json(cardsOf(world, ownCustomer(c, world))));
};
