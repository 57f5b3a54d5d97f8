/*
 * Gives a test its own running service and a signed-in subscriber, with short helpers over the
 * HTTP routes. Requests to the API go through `ask`, which signs in first; `read` adds a check for
 * status 200 and hands back just the body. The customer's id is fetched once at the start and then
 * built into the paths. Helpers that change something return the whole answer, so that a test can
 * look at a refusal too, which outcomeOf puts in short form.
 */
import assert from 'node:assert/strict';
import type { TestContext } from 'node:test';

import { aService } from '../../testing.ts';
import type { cartRecord, weekRecord } from './cartRecord.ts';

/**
 * Taken from the functions that build the answers, so a field that changes there shows up as a
 * type error in the tests.
 */
export type Cart = ReturnType<typeof cartRecord>;
export type Week = ReturnType<typeof weekRecord>;
export type Order = {
  order_id: number;
  delivery_date: string;
  status: string;
  invoice_uri: string;
  line_items: { sku: string; name: string; quantity: number }[];
};

/** A Monday. The box of Tuesday 12 May can be changed until the end of Wednesday 6 May. */
export const monday = new Date('2026-05-04T16:00:00Z');

type Wish = { protein?: string; size?: string; through?: 'add' | 'remove' };

/** Camille, signed in to a service of her own. */
export async function aSubscriber(
  test: TestContext,
  scenario = 'subscriber with three weeks',
  clock = monday,
) {
  const service = await aService(test, { scenario, clock });
  // Signing in anew for each request keeps her token valid wherever the clock goes.
  const session = () => service.signIn('camille@example.com');
  const ask = async (method: string, path: string, sent?: unknown) =>
    (await session()).ask(method, `/api${path}`, sent);
  const read = async (path: string) => {
    const { status, body } = await ask('GET', path);
    assert.equal(status, 200, path);
    return body;
  };
  const id: number = (await read('/user')).id;
  const weeks = (): Promise<Week[]> => read(`/user/${id}/cart`);
  const cart = (cartId?: number): Promise<Cart> => read(`/cart/${cartId}`);

  return {
    service,
    session,
    id,
    ask,
    read,
    weeks,
    cart,
    // Promise.all keeps the order of its input, so the carts come back in the order of the weeks
    // although they are fetched side by side.
    carts: async () => Promise.all((await weeks()).map((week) => cart(week.id))),
    firstCart: async () => cart((await weeks())[0]?.id),
    upcoming: (): Promise<Order[]> => read(`/user/${id}/upcoming-deliveries`),
    history: (query = ''): Promise<Order[]> => read(`/order/user/${id}/history?${query}`),
    credit: async (): Promise<string> => (await read(`/user/${id}/credit`)).credit_amount,
    /** "skip", "unskip-future" and the like. */
    mark: (how: string, day: string) =>
      ask('POST', `/cart/user/${id}/${how}`, { delivery_date: day }),
    setClock: (now: string) => service.send('POST', '/control/clock', { now }),
    // A protein travels as a second item in the same request, tied to its dish by parent_sku_id
    // and with the same quantity.
    put(cartId: number, sku: string, quantity: number, wish: Wish = {}) {
      const { protein, size = '4', through = 'add' } = wish;
      const type = sku.startsWith('PL') ? 'product' : 'recipe';
      const items = [
        { sku, quantity, product_type: type, size },
        ...(protein
          ? [{ sku: protein, parent_sku_id: sku, quantity, product_type: 'protein' }]
          : []),
      ];
      return ask('POST', `/v2/cart/${cartId}/items/${through}`, { items });
    },
  };
}

/** An answer as "200", or as "409 item_exception". */
export const outcomeOf = (answer: {
  status: number;
  body: { entityError?: { errors: string[] } };
}) => [answer.status, ...(answer.body.entityError?.errors ?? [])].join(' ');

/**
 * Rounding is needed because the product can miss the whole cent: 19.99 * 100 gives
 * 1998.9999999999998, which becomes 1999.
 */
export const centsIn = (amount: string | number): number => Math.round(Number(amount) * 100);
