import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import type { Day } from '../../local-service/calendar.ts';
import { keyOf } from '../../local-service/vendors/search/keys.ts';
import { PATIENCE } from '../kit/person.ts';
import type { Service } from '../kit/service.ts';

/** Camille's weeks are then those of May 12, 19 and 26. */
export const IN_MAY = { scenario: 'subscriber with three weeks', clock: '2026-05-06T09:00-04:00' };

export const SEARCHES = '/1/indexes/*/queries';

/** A recipe with one of its proteins. */
export type Dish = {
  sku: string;
  allergens: string[];
  calories: number;
  prep_time_seconds: number;
  variant_sku: string;
  /** With the protein that it comes with. */
  isPrimary: boolean;
  categories: string[];
  QC?: { plan_prices: Record<string, number> };
};

/** All that Camille can order for a day, for a journey to work out by itself what filters leave. */
export async function dishesOf(service: Service, day: Day, tab = '3MKMain'): Promise<Dish[]> {
  const answer = await fetch(`${service.address}/1/indexes/product-variants-en-prod/query`, {
    method: 'POST',
    headers: { 'x-algolia-api-key': keyOf(day), 'x-algolia-application-id': 'LOCAL00000' },
    body: JSON.stringify({ filters: `categories_hierarchy.L1:${tab}`, distinct: false }),
  });
  const { hits }: { hits: Dish[] } = await answer.json();
  return hits.filter((dish) => dish.QC);
}

/** Scrolls through the menu, which must hold these dishes and no other. */
export async function seesOnly(page: Page, dishes: readonly Dish[]): Promise<void> {
  const expected = inOrder(dishes.map(({ sku }) => sku));
  const until = Date.now() + PATIENCE;
  let seen: string[];
  do seen = inOrder(await readMenu(page));
  while (seen.join() !== expected.join() && Date.now() < until);
  assert.deepEqual(seen, expected);
}

const inOrder = (skus: string[]) => [...new Set(skus)].sort();

async function readMenu(page: Page): Promise<string[]> {
  const card = page
    .getByTestId(/^product-card-lg-/)
    .filter({ visible: true })
    .first();
  return card.evaluate(async (first) => {
    let list: Element = first;
    while (list.parentElement && getComputedStyle(list).overflowY !== 'auto')
      list = list.parentElement;
    const skus: string[] = [];
    for (let top = 0; top < list.scrollHeight; top += list.clientHeight) {
      list.scrollTop = top;
      for (let frame = 0; frame < 4; frame++) await new Promise(requestAnimationFrame);
      for (const each of list.querySelectorAll('[data-testid^="product-card-lg-"]')) {
        skus.push(each.getAttribute('data-testid')?.replace('product-card-lg-', '') ?? '');
      }
    }
    list.scrollTop = 0;
    return skus;
  });
}
