/*
 * Holds the one card of a customer, answers the app's card requests and tells whether the card can
 * be charged on a given day. cardsOf starts the list from the story. putOnFile trades a payment
 * token for a card and writes it into that same list, where cardProblemOn and the GET route read
 * it.
 */
import { dayOf, type Day } from '../../calendar.ts';
import type { Customer } from '../../customers.ts';
import { readFields, requiredText, type Fields } from '../../http/bodies.ts';
import { refusal } from '../../http/refusal.ts';
import type { Module } from '../../module.ts';
import { takeToken, type Card } from '../../vendors/payment/module.ts';
import { perCustomer, type World } from '../../world.ts';
import { askingCustomer, ownCustomer } from '../access.ts';

export const cardsOf = perCustomer((world, { firstName, lastName, story }): Card[] => {
  if (!story.card) return [];
  // The year comes from the service's clock, so an expired card is expired at any clock setting:
  // in 2026 it ends in 2025-11, a good one in 2029-11.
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
  const lastMonth = `${card.exp_year}-${String(card.exp_month).padStart(2, '0')}`;
  // Comparing text works because both sides are a year and a two-digit month. A card that ends in
  // 2025-11 is still good on 2025-11-30 and expired on 2025-12-01.
  return day.slice(0, 7) > lastMonth ? 'expired_card' : undefined;
}

/** A customer has one card: the new one takes the place of the old, unless the bank refuses it. */
function putOnFile(world: World, customer: Customer, sent: Fields): Card {
  const token = takeToken(world, requiredText(sent, 'stripe_card_token'));
  if (!token) throw refusal(400, 'resource_missing', { errorCode: 'resource_missing' });
  const { card, declineCode } = token;
  // This comes before anything is stored, so after a decline the old card stays on file.
  if (declineCode) {
    throw refusal(402, 'stripe-card-declined', { declineCode, errorCode: 'card_declined' });
  }
  const cards = cardsOf(world, customer);
  // The new card takes over the id of the old one, so a path with that id keeps working. Only a
  // first card gets a fresh id.
  cards[0] = { ...card, id: cards[0]?.id ?? `card_${world.nextId()}` };
  return cards[0];
}

export const cardsModule: Module = (server, world) => {
  server.get('/api/user/:userId/card', (c) => c.json(cardsOf(world, ownCustomer(c, world))));

  server.post('/api/card', async (c) => {
    const sent = await readFields(c);
    return c.json(putOnFile(world, ownCustomer(c, world, String(sent.user_id)), sent));
  });

  server.patch('/api/card/:cardId', async (c) => {
    const customer = askingCustomer(c, world);
    // Without a card there is no id to match, so a first card can only come in through the POST
    // route.
    if (!customer || cardsOf(world, customer)[0]?.id !== c.req.param('cardId')) throw refusal(403);
    return c.json(putOnFile(world, customer, await readFields(c)));
  });
};
