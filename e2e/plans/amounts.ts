import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import type { Service } from '../kit/service.ts';

export const money = (cents: number) => `$${(Math.round(cents) / 100).toFixed(2)}`;

/** Waits until the plan summary holds these words in this order, each piece as it is written. */
export async function summaryReads(page: Page, ...pieces: string[]) {
  const inOrder = pieces.map((piece) => piece.replace(/[$.()]/g, '\\$&')).join('.*');
  await page
    .getByTestId('plan-summary')
    .filter({ visible: true, hasText: new RegExp(inOrder) })
    .waitFor();
}

interface Week {
  id: number;
  delivery_date: string;
}

interface Wish {
  quantity?: number;
  protein?: string;
}

/** The customer's own requests to the service, made beside the app. */
export async function asCustomer({ address }: Service, email: string, password = 'dinner-at-six') {
  const signIn = await fetch(
    `${address}/identitytoolkit.googleapis.com/v1/accounts:signInWithPassword`,
    { method: 'POST', body: JSON.stringify({ email, password }) },
  );
  const { idToken } = await signIn.json();
  const ask = async (method: string, path: string, body?: object) => {
    const answer = await fetch(`${address}/api${path}`, {
      method,
      headers: { authorization: `Bearer ${idToken}` },
      body: body && JSON.stringify(body),
    });
    assert.ok(answer.ok, `${method} ${path}: ${answer.status}`);
    return answer.json();
  };
  const user = await ask('GET', '/user');

  return {
    movesTo: (postalCode: string) =>
      ask('PATCH', `/address/${user.addresses[0].id}`, { postal_code: postalCode }),
    entersCode: (coupon_code: string) =>
      ask('PATCH', `/cart/${user.carts[0].id}/coupon`, { coupon_code }),
    cancels: () => ask('POST', `/user/${user.id}/cancel`, { reason: 'OTHER' }),

    /** The next box. */
    async skips() {
      const [week] = await ask('GET', `/user/${user.id}/cart`);
      const delivery_date = week.delivery_date.slice(0, 10);
      return ask('POST', `/cart/user/${user.id}/skip`, { delivery_date });
    },

    /** The first dish of the next box. Gives its name. */
    async leavesOutADish(): Promise<string> {
      const [week] = await ask('GET', `/user/${user.id}/cart`);
      const [{ product }] = (await ask('GET', `/cart/${week.id}`)).items;
      const line = { sku: product.sku, quantity: 0, product_type: 'recipe' };
      await ask('POST', `/v2/cart/${week.id}/items/remove`, { items: [line] });
      return product.name;
    },

    /** Puts this quantity of a dish, for four, into the box of a day. Gives the cart. */
    async puts(
      date: string,
      sku: string,
      { quantity = 1, protein }: Wish,
    ): Promise<{ id: number }> {
      const weeks: Week[] = await ask('GET', `/user/${user.id}/cart`);
      const week = weeks.find(({ delivery_date }) => delivery_date.startsWith(date));
      const items = [
        { sku, quantity, product_type: 'recipe', size: '4' },
        ...(protein
          ? [{ sku: protein, parent_sku_id: sku, quantity, product_type: 'protein' }]
          : []),
      ];
      return ask('POST', `/v2/cart/${week?.id}/items/add`, { items });
    },

    /** What the service will charge for each of the open boxes. */
    async charges(): Promise<string[]> {
      const weeks: { id: number }[] = await ask('GET', `/user/${user.id}/cart`);
      const carts = await Promise.all(weeks.map(({ id }) => ask('GET', `/cart/${id}`)));
      return carts.map(({ summary }) => money(summary.grand_total * 100));
    },
  };
}
