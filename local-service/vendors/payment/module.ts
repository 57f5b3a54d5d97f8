/*
 * Checks a card's number, CVC and expiry in that order and files what is kept of it under a random
 * id, which takeToken later hands over. The card comes from the request or from the built-in
 * wallet, and both go through the same checks. A number on the decline list still gets a token,
 * which carries the decline code to whoever takes it.
 */
import { randomUUID } from 'node:crypto';

import { dayOf } from '../../calendar.ts';
import { isFields, optionalText, readFields, type Fields } from '../../http/bodies.ts';
import type { Module } from '../../module.ts';
import { records, type World } from '../../world.ts';
import { brandOf, declineCodes, isCardNumber, walletCards } from './testCards.ts';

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

/** All that is kept of a card: its number is forgotten at once. */
type Token = { card: Omit<Card, 'id'>; declineCode?: string };

const tokensOf = records(() => new Map<string, Token>());

/** A token serves once. */
export function takeToken(world: World, id: string): Token | undefined {
  const token = tokensOf(world).get(id);
  // Removed whatever the caller does next: a second call with the same id returns undefined, just
  // as an unknown id does.
  tokensOf(world).delete(id);
  return token;
}

function cardOf(sent: Fields, today: string): Fields {
  const inWallet = walletCards.find(({ id }) => id === sent.walletCard);
  // Without a usable card the result is empty, so the number check refuses it with
  // incorrect_number.
  if (!inWallet) return isFields(sent.card) ? sent.card : {};
  // Counted from the world's day, so that wallet cards stay valid when the clock is moved:
  // 2026-05-20 gives 2029.
  const exp_year = Number(today.slice(0, 4)) + 3;
  return { number: inWallet.number, cvc: '123', exp_month: 6, exp_year };
}

/** The payment provider: it takes cards and gives tokens, which the API then trades for them. */
export const paymentModule: Module = (server, world) => {
  server.get('/payment/status', (c) => c.json({ isReady: true }));
  server.get('/payment/wallet', (c) => c.json(walletCards.map(({ id, label }) => ({ id, label }))));

  server.post('/payment/tokens', async (c) => {
    const refuse = (code: string) => c.json({ error: { code } }, 402);
    const sent = await readFields(c);
    const today = dayOf(world.now());
    const card = cardOf(sent, today);
    const number = optionalText(card, 'number') ?? '';
    const [exp_year, exp_month] = [Number(card.exp_year), Number(card.exp_month)];
    if (!isCardNumber(number)) return refuse('incorrect_number');
    if (!/^\d{3,4}$/.test(optionalText(card, 'cvc') ?? '')) return refuse('incorrect_cvc');
    // Text such as "2026-05" sorts like a date, and a card is good through its last month: in May
    // 2026 "2026-05" passes and "2026-04" does not. The pattern has to be tested too, since a
    // missing year gives "NaN", which would sort after any digit.
    const lastMonth = `${exp_year}-${String(exp_month).padStart(2, '0')}`;
    if (!/^\d{4}-(0[1-9]|1[0-2])$/.test(lastMonth) || lastMonth < today.slice(0, 7)) {
      return refuse('expired_card');
    }

    const address = isFields(sent.address) ? sent.address : {};
    const id = `tok_${randomUUID().replace(/-/g, '')}`;
    tokensOf(world).set(id, {
      declineCode: declineCodes.get(number),
      card: {
        last4: number.slice(-4),
        brand: brandOf(number),
        name: optionalText(sent, 'name') ?? '',
        exp_year,
        exp_month,
        billing_address: {
          address_line1: optionalText(address, 'line1') ?? '',
          address_city: optionalText(address, 'city') ?? '',
          address_state: optionalText(address, 'state') ?? '',
          address_postalCode: optionalText(address, 'postalCode') ?? '',
        },
      },
    });
    return c.json({ id });
  });
};
