/*
 * Follows a guest, who has no account, through the menu: browsing weeks, scrolling a very long
 * list, and getting in while parts of the service fail. The journeys find cards, weeks and the
 * list through the shared menu helper, and count the service's requests where the screen can't
 * tell. Faults are set and lifted one stage after another, so each stage shows how the menu copes
 * with its own failure.
 */
import assert from 'node:assert/strict';

import { journey } from '../kit/journey.ts';
import { clock, menuOf, NOT_LOADED, SEARCHES } from './menu.ts';

journey(
  'a guest browses four weeks without prices, and is invited to join',
  { clock },
  async (tools) => {
    const { page, service, press, sees, missesSight } = tools;
    const menu = menuOf(page);
    await menu.opens();
    await press('Skip for now');
    await missesSight('Skip for now');

    // The menu opens on the week of May 10, so these three make it four.
    for (const day of [17, 24, 31]) {
      await menu.choosesWeek(day);
      await page.getByRole('heading', { name: 'Family' }).waitFor();
    }
    // One search for the first week and one for each of the three chosen, 1 + 3 = 4. A week
    // searched twice would fail here.
    assert.equal((await service.requests(SEARCHES)).length, 4);
    assert.equal(await page.getByTestId('product-card-price-row').count(), 0);
    assert.equal(await page.getByRole('dialog').count(), 0);

    await press(menu.cards.first().getByRole('link'));
    await service.answered('/api/v2/product/*');
    const [asked] = await service.requests('/api/v2/product/*');
    // The week chosen last was May 31, and the dish has to be asked for with that date.
    assert.equal(asked?.query.deliveryDate, '2026-05-31');
    await press('Back');

    await press(menu.cards.first().getByRole('button', { name: 'Add to Cart' }));
    await sees('Skip for now');
  },
);

journey(
  'a long menu draws what is near the window, under tabs that stay within reach',
  { clock, scenario: 'large menu', language: 'fr', fontScale: 1.4 },
  async ({ page, press }) => {
    const menu = menuOf(page);
    await menu.opens();
    await page.getByRole('dialog').waitFor();
    await page.keyboard.press('Escape');
    await page.getByRole('dialog').waitFor({ state: 'detached' });

    // The first card is remembered by its id, because after the scroll the first card in the list
    // is another one.
    const first = await menu.cards.first().getAttribute('data-testid');
    await menu.list.evaluate((list) => (list.scrollTop = 40_000));
    await page.getByTestId(first ?? '').waitFor({ state: 'detached' });

    // The page of a dish is looked at, and the menu is found as it was left.
    const dish = await menu.cards.first().getAttribute('data-testid');
    const link = page.getByTestId(dish ?? '').getByRole('link');
    // Hovering scrolls the link into view if needed. Doing it before the position is read keeps
    // the later press from moving the list away from that position.
    await link.hover();
    const place = await menu.list.evaluate((list) => list.scrollTop);
    await press(link);
    await press('Retour');
    await menu.cards.first().waitFor();
    assert.ok((await menu.cards.count()) < 10);
    assert.ok(Math.abs((await menu.list.evaluate((list) => list.scrollTop)) - place) < 844);

    // Rows are used again, and the keyboard still meets them from the top downwards, and back.
    const focusedRow = () =>
      page.evaluate(() => {
        // Focus outside a card gives NaN, which fails both comparisons below, so a key that leads
        // out of the list is caught as well.
        const card = document.activeElement?.closest('[data-testid^="product-card-lg-"]');
        return card?.closest<HTMLElement>('[style*="absolute"]')?.offsetTop ?? NaN;
      });
    await link.focus();
    for (const [key, direction] of [
      ['Tab', 1],
      ['Shift+Tab', -1],
    ] as const) {
      // Counts rows and not key presses, since a row can hold several places for the focus. From a
      // row at 1200 to one at 1500, Tab gives 300; on the way back, Shift+Tab gives -300 * -1 =
      // 300. A step within a row gives 0 and is not counted.
      for (let rows = 0, before = await focusedRow(); rows < 8;) {
        await page.keyboard.press(key);
        // Until it stands still, which gives the list its turn to draw the next row.
        await page.locator(':focus').scrollIntoViewIfNeeded();
        const now = await focusedRow();
        const way = (now - before) * direction;
        assert.ok(way >= 0 && way < 844, `${key} led from the row at ${before} to ${now}`);
        if (way > 0) rows++;
        before = now;
      }
    }

    const pill = page.getByRole('tab', { name: 'Classique', exact: true });
    const pinnedAt = await pill.boundingBox();
    assert.ok(pinnedAt && pinnedAt.y > 0 && pinnedAt.y < 150);
    await press(pill);
    await page
      .getByTestId('product-list')
      .getByTestId(/^product-card-lg-/)
      .first()
      .waitFor();
    // The list was far down, so a small offset shows that the tab led back to the top.
    assert.ok((await menu.list.evaluate((list) => list.scrollTop)) < 200);
  },
);

journey(
  'a guest gets through to the menu with each service down in turn',
  { clock },
  async (tools) => {
    const { page, service, press, insists, sees } = tools;
    const menu = menuOf(page);
    const mends = () => service.control('DELETE', 'faults');

    await service.fail({ path: '/content/*', status: 503 });
    await service.fail({ path: '/api/algolia/search-key', status: 503 });
    // The reload makes the app start with the faults in place, instead of going on with what it
    // has loaded.
    await page.reload();
    await menu.opens();
    await sees(NOT_LOADED);

    await mends();
    // This time the search does answer, but with an object that holds no results, which must lead
    // to the same message as an error.
    await service.fail({ path: SEARCHES, body: {} });
    await insists('Groceries');
    await service.answered(SEARCHES);
    await sees(NOT_LOADED);

    await mends();
    await insists('Skip for now');
    await press('Skip for now');
    await page.getByRole('heading', { name: 'Family' }).waitFor();
  },
);
