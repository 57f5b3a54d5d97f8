/*
 * Lets a journey compare the service's own state with what the screen shows. It listens to the
 * page's requests for the authorization header and puts the latest one on its own reads. Weeks,
 * carts, lines and plans are all worked out from a newly fetched user record, so nothing read
 * earlier is used again. The waiting function repeats such a read until it gives the wanted value.
 */
import assert from 'node:assert/strict';
import { setTimeout as wait } from 'node:timers/promises';
import { isDeepStrictEqual } from 'node:util';

import type { Page } from 'playwright-core';

import { PATIENCE } from '../kit/person.ts';
import type { Service } from '../kit/service.ts';

interface User {
  id: number;
  addresses: { address_line_1: string }[];
  subscriptions: { delivery_day: string; product: { plan_tag: string } }[];
  carts: { id: number; delivery_date: string; status: string }[];
}

interface Line {
  quantity: number;
  is_available: boolean;
  product: { sku: string; name: string; protein: { sku: string }[] | null };
}

interface Cart {
  items: Line[];
  summary: { grand_total: string };
}

/** What the service holds of the person who uses the app, read with their own token but not by the app. */
export function recordsOf(page: Page, service: Service) {
  // Stays empty until the page asks for its user, so the listener has to be in place before
  // sign-in and the reads come after it. The next customer's first such request replaces it.
  let authorization = '';
  page.on('request', (request) => {
    if (/\/api\/user\b/.test(request.url())) authorization = request.headers().authorization ?? '';
  });
  const read = async (path: string) =>
    (await fetch(`${service.address}/api/${path}`, { headers: { authorization } })).json();

  const user = (): Promise<User> => read('user');
  const week = async (date: string) =>
    (await user()).carts.find(({ delivery_date }) => delivery_date.startsWith(date));
  const cart = async (date: string): Promise<Cart> => read(`cart/${(await week(date))?.id}`);
  return {
    user,
    week,
    cart,
    /** "2 RTC-101 PRO-TOFU" */
    async line(date: string, sku: string) {
      // Undefined when the cart has no such dish. Without a protein the text keeps a space at its
      // end, as join writes undefined as nothing.
      const line = (await cart(date)).items.find(({ product }) => product.sku === sku);
      return line && [line.quantity, sku, line.product.protein?.[0]?.sku].join(' ');
    },
    /** The same for each line of a dish: in the older menu every protein has its own. */
    lines: async (date: string, sku: string) =>
      (await cart(date)).items
        .filter(({ product }) => product.sku.startsWith(sku))
        .map(({ quantity, product }) =>
          [quantity, product.sku, product.protein?.[0]?.sku].filter(Boolean).join(' '),
        ),
    plans: async () =>
      (await user()).subscriptions.map((one) => `${one.product.plan_tag} ${one.delivery_day}`),
  };
}

/** Waits until the service says so. */
export async function comesTo<Value>(read: () => Promise<Value>, wanted: Value): Promise<void> {
  const until = Date.now() + PATIENCE;
  while (Date.now() < until && !isDeepStrictEqual(await read(), wanted)) await wait(100);
  // Reads once more, so a wait that ran out fails with the difference between the two values.
  assert.deepEqual(await read(), wanted);
}
