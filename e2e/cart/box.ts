import { setTimeout as wait } from 'node:timers/promises';
import { isDeepStrictEqual } from 'node:util';

import type { Page } from 'playwright-core';

import { personAt, PATIENCE, type Person } from '../kit/person.ts';

/** A Monday. The box of Tuesday, May 12 holds butter chicken, fish and chips, and spaghetti. */
export const IN_MAY = '2026-05-04T12:00-04:00';

export const NOT_SAVED = 'We couldn’t save that change to your box. Please try again.';

interface Line {
  quantity: number;
  product: { sku: string; protein: { sku: string }[] | null };
}

interface Cart {
  items: Line[];
  summary: { subtotal: string; grand_total: number };
}

type Tools = Person & { page: Page };

/** Logs in. Gives a look at the first week's cart as the service holds it. */
export async function findsFirstCart({ page, logsIn }: Tools): Promise<() => Promise<Cart>> {
  const firstRead = page.waitForRequest(/\/api\/cart\/\d+$/, { timeout: 3 * PATIENCE });
  await logsIn();
  const read = await firstRead;
  return async () => {
    const { authorization = '' } = read.headers();
    return (await fetch(read.url(), { headers: { authorization } })).json();
  };
}

/** Logs in and opens the menu. Gives a look at the lines of the first week's cart. */
export async function opensMenu(tools: Tools) {
  const cart = await findsFirstCart(tools);
  await tools.press('My Menu');
  const lines = async () => (await cart()).items;

  /** Waits until the service holds this quantity, and this protein if one is given. */
  async function holds(sku: string, quantity: number, protein?: string): Promise<void> {
    const until = Date.now() + PATIENCE;
    for (;;) {
      const line = (await lines()).find(({ product }) => product.sku === sku);
      const held = [line?.quantity ?? 0, protein && line?.product.protein?.[0]?.sku];
      if (isDeepStrictEqual(held, [quantity, protein])) return;
      if (Date.now() > until) throw new Error(`Of ${sku} the service holds: ${held.join(' ')}`);
      await wait(100);
    }
  }
  return { lines, holds };
}

/** A counter, by the stem of its identifiers. */
export function counterOf(page: Page, stem: string) {
  const part = (name: string) => page.getByTestId(stem + name).filter({ visible: true });
  const { pressAtOnce } = personAt(page);
  return {
    add: () => pressAtOnce(part('')),
    plus: () => pressAtOnce(part('-add-button')),
    minus: () => pressAtOnce(part('-subtract-button')),
    shows: (count: number) => part('-count').getByText(String(count), { exact: true }).waitFor(),
  };
}

export const cardOf = (page: Page, sku: string) => counterOf(page, `add-to-cart-button-${sku}`);

export const productPageOf = (page: Page) => counterOf(page, 'product-detail__add-to-cart');
