/*
 * Opens product pages that are there to be read or that can't take an order: a guest's, a skipped
 * week's, a failed one and that of a product that is gone. A grocery on sale is added as the
 * counterpart. Where nothing can be ordered, the order bar is counted as zero after some text of
 * the page has been waited for; a count doesn't wait, so taken earlier it would pass on a page
 * that is still empty.
 */
import assert from 'node:assert/strict';

import { journey } from '../kit/journey.ts';
import { phoneOf } from '../kit/phone.ts';
import { clock, productPageOf } from './page.ts';

const SUBSCRIBER = { scenario: 'subscriber with three weeks', clock };

journey('a guest reads of a dish and cooks along, without prices', { clock }, async (tools) => {
  const { page, service, press, sees } = tools;
  const { opens, bar } = productPageOf(page);
  await service.answered('/api/user');
  await opens('RTC-101');
  await sees('Estimated cooking time: 30 min');
  await sees('Protein options');
  assert.equal(
    await page
      .getByText(/\$|your plan|servings/)
      .filter({ visible: true })
      .count(),
    0,
  );
  assert.equal(await bar.count(), 0);

  await press('Follow the recipe');
  await sees('Roast the potatoes');
  await phoneOf(page).pressBack();
  await sees('Protein options');

  // The ampersand is escaped twice, so one round of decoding would still show an entity. The bold
  // tag is half escaped and has to vanish with the paragraph's.
  const steps = [{ title: 'Salt &amp;amp; pepper', description: '<p>Stir &lt;b&gt;well</b>.</p>' }];
  await phoneOf(page).opens('Recipe', { steps });
  await sees('Salt & pepper');
  await sees('Stir well.');
});

journey(
  'a grocery on sale is added, a skipped week only looks',
  { scenario: 'order on its way', clock },
  async (tools) => {
    const { page, logsIn, press, sees } = tools;
    const { opens, bar } = productPageOf(page);
    await logsIn();
    // The store is JSON within JSON, hence two parses. An empty list gives false, so the wait goes
    // on until at least one week has been saved.
    const saved = await page.waitForFunction(() => {
      const weeks = JSON.parse(
        JSON.parse(localStorage.REDUX_STORE).deliveryReducer,
      ).userDeliveryDates;
      return weeks?.length > 0 && weeks;
    });
    const weeks: { deliveryDate: string; status: string }[] = await saved.jsonValue();
    const skipped = weeks.find(({ status }) => /CANCELLED|skipped/.test(status));

    // A week that isn't found gives undefined, and opens then falls back to WEEK.
    await opens('PL-801', 'standalone-product', weeks.at(-1)?.deliveryDate);
    await sees('$6.39');
    await sees('$7.99');
    await press(/^Add to Cart/);
    await page.getByTestId('product-card__in-cart').getByText('1 pack of 4').waitFor();
    await phoneOf(page).pressBack();

    await opens('RTC-101', 'recipe', skipped?.deliveryDate);
    await page.getByTestId('product-detail__price').getByText('Included with your plan').waitFor();
    assert.equal(await bar.count(), 0);
  },
);

for (const [scenario, path] of [
  ['subscriber with three weeks', '/api/v2/product/*'],
  ['older menu generation', '/api/product/*'],
] as const) {
  journey(
    `a page that failed offers to try again, not to add (${scenario})`,
    { scenario, clock },
    async (tools) => {
      const { page, service, logsIn, insists, sees } = tools;
      const { opens, seesChosen, bar } = productPageOf(page);
      await logsIn();
      for (const fault of [{ answer: 'closed' }, { body: {} }] as const) {
        await service.fail({ path, ...fault });
        await opens('RTC-101');
        await sees('We couldn’t load this page');
        assert.equal(await bar.count(), 0);

        // The fault has no limit of times, so it has to be lifted before the retry. Going back
        // afterwards lets the next fault meet a newly opened page.
        await service.control('DELETE', 'faults');
        await insists(bar);
        await seesChosen('Chicken');
        await phoneOf(page).pressBack();
      }
    },
  );
}

journey('a product that is gone says so', { ...SUBSCRIBER, language: 'fr' }, async (tools) => {
  const { opens, bar } = productPageOf(tools.page);
  await tools.logsIn();
  await opens('RTC-999');
  await tools.sees('Ce produit n’est pas offert');
  assert.equal(await bar.count(), 0);
});
