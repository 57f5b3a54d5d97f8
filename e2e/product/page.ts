/*
 * Drives a product's page in the browser and reads the box back from the service, so that a
 * journey can compare what is shown with what is stored. The reader learns the cart's id and
 * authorization by listening to the app's own requests, so it has to be made before the app
 * changes the box and asked after that.
 */
import type { Page } from 'playwright-core';

import { personAt } from '../kit/person.ts';
import { phoneOf } from '../kit/phone.ts';
import type { Service } from '../kit/service.ts';

export const clock = '2026-05-06T09:00-04:00';
/** Camille's first open week on that day. */
export const WEEK = '2026-05-12';

/** What a person can do on the page of a product. */
export function productPageOf(page: Page) {
  const protein = (name: string) =>
    page.getByRole('radio', { name: new RegExp(`^${name}`) }).filter({ visible: true });
  return {
    opens: (productSKU: string, productType = 'recipe', productDeliveryDate = WEEK) =>
      phoneOf(page).opens('ProductDetail', { productSKU, productType, productDeliveryDate }),
    chooses: (name: string) => personAt(page).press(protein(name)),
    seesChosen: (name: string) => protein(name).and(page.locator('[aria-checked=true]')).waitFor(),
    bar: page.getByTestId('product-detail__button'),
  };
}

interface Line {
  quantity: number;
  product: { sku: string; protein: { sku: string }[] | null };
}

/** Reads the box from the service itself: "2 RTC-101 PRO-SALMON" for each line of one dish. */
export function boxReaderOf(page: Page, service: Service) {
  let read: { url: string; authorization: string } | undefined;
  page.on('request', (request) => {
    const { authorization = '' } = request.headers();
    // The id is the part between cart/ and /items: /api/v2/cart/ab12/items/add gives ab12. A later
    // match replaces the earlier one.
    const [cart] = /\/api\/v2\/cart\/(\w+)\/items/.exec(request.url())?.slice(1) ?? [];
    if (cart) read = { url: `${service.address}/api/cart/${cart}`, authorization };
  });
  return async (sku: string): Promise<string[]> => {
    if (!read) throw new Error('The app has changed no box.');
    const answer = await fetch(read.url, { headers: { authorization: read.authorization } });
    const { items }: { items: Line[] } = await answer.json();
    // The start of the sku is enough, so RTC-101 also finds RTC-101-SALMON. A line without a
    // protein gives "1 RTC-101", as filter(Boolean) drops the undefined part.
    return items
      .filter(({ product }) => product.sku.startsWith(sku))
      .map(({ quantity, product }) =>
        [quantity, product.sku, product.protein?.[0]?.sku].filter(Boolean).join(' '),
      );
  };
}
