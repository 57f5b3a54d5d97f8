/*
 * Compares the prices on the reactivation pages with amounts worked out here in cents from the
 * local service's own list of plans. The kits are walked through by kind, number of meals and
 * number of people in three places with different fees, and one of them is then bought to compare
 * the charge. Ready meals have a counter instead of cards, so they get journeys of their own. The
 * last journey checks that an open page takes up prices that changed overnight.
 */
import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import { families, plans } from '../../local-service/api/plans/sizes.ts';
import { choosesStreet } from '../address/form.ts';
import { journey } from '../kit/journey.ts';
import { personAt, type Person } from '../kit/person.ts';
import { phoneOf } from '../kit/phone.ts';
import { CARDS, entersCard } from '../payment/card.ts';
import { opensInAccount } from '../subscription/account.ts';
import { asCustomer, money, summaryReads } from './amounts.ts';

const FORMER = { scenario: 'former subscriber', clock: '2026-05-04T12:00-04:00' };

/** Camille is offered 30% off her next box. */
const OFFER = 0.3;
/**
 * In cents, and compared with the price before the discount: a box of $125.00 or more has free
 * delivery even if the offer brings it below that.
 */
const FREE_DELIVERY_FROM = 12_500;

type Tools = Person & { page: Page };

/**
 * Waits for the code before going on, so that the offer has arrived when the reactivation page
 * opens.
 */
async function opensOffer({ page, logsIn, sees }: Tools) {
  await logsIn();
  await sees('(CODE: COMEBACK30)');
  await opensInAccount(page, 'Reactivation');
}

const editsPlan = (page: Page) =>
  personAt(page).press(page.getByTestId('plan-summary').getByRole('button', { name: 'Edit' }));

/**
 * The new address needs a card as well: "Update" leads to the card's page, and the street is
 * looked for once the card is sent.
 */
async function movesTo([street, day]: readonly [string, string], { page, press, sees }: Tools) {
  await opensInAccount(page, 'ReactivationUpdateAddress');
  await choosesStreet(page, street);
  await sees(day);
  await press('Update');
  await entersCard(page, CARDS.good);
  await press(page.getByTestId('update-payment-info'));
  await sees(new RegExp(`^${street}`));
}

/** What the delivery costs, and what all fees and their taxes add to a box: with that, and without. */
for (const [location, home, fee, fees, otherFees] of [
  ['Montreal', undefined, 999, 999 + 150, 0],
  ['Newfoundland', ['9 Water Street', 'Wednesday (May 13)'], 1499, 1499 + 225, 0],
  ['the country', ['12 Chemin du Village', 'Tuesday (May 12)'], 999, 999 + 499 + 224, 499 + 75],
] as const) {
  journey(
    `each meal kit has its price in ${location}, and is sold at it`,
    FORMER,
    async (tools) => {
      const { page, press, sees, service } = tools;
      await opensOffer(tools);
      // Montreal has no move in its row, so there she keeps the address she has.
      if (home) await movesTo(home, tools);
      await editsPlan(page);

      for (const { code, price, recipes, portions } of families) {
        // These are chosen with a counter and have no cards to press; the journeys below cover
        // them.
        if (code === 'heatneat') continue;
        await press(page.getByTestId(`meal-plan-${code}-title`));
        for (const meals of recipes) {
          await press(page.getByTestId(`plan-recipe-card-${meals}`));
          for (const people of portions) {
            await press(page.getByTestId(`plan-serving-card-${people}`));
            const regular = price * meals * people;
            // The discount is rounded once for the whole box, and the price per serving is derived
            // from the rest. Six servings at $11.49 make 6894 cents, less 2068 leaves 4826, which
            // is shown as $8.04 each.
            const discount = Math.round(regular * OFFER);
            // When delivery is free its taxes go too, but the fee for the country stays: there
            // 1722 cents of fees shrink to 574.
            const isFree = regular >= FREE_DELIVERY_FROM;
            await summaryReads(
              page,
              `${meals} meals for ${people} people per week`,
              `Price per serving${money(price)}${money((regular - discount) / (meals * people))}`,
              `${money(fee)}${isFree ? '$0.00' : ''}Your discount-${money(discount)}`,
              `First box total${money(regular - discount + (isFree ? otherFees : fees))}`,
            );
          }
        }
      }

      // Six servings at $11.49, less 30%.
      const total = money(4826 + fees);
      await press(page.getByTestId('meal-plan-vegetarian-title'));
      await press(page.getByTestId('plan-recipe-card-3'));
      await press(page.getByTestId('plan-serving-card-2'));
      await press('Update');
      // The plan is saved when its screen has gone; the summary read next is then that of the
      // reactivation page.
      await page.getByTestId('reactivation-plan-screen').waitFor({ state: 'hidden' });
      await summaryReads(page, 'Vegetarian', `First box total${total}`);
      await press('Reactivate');
      await sees('Bon Appetit!');
      const camille = await asCustomer(service, 'camille@example.com');
      assert.equal((await camille.charges())[0], total);
    },
  );
}

for (const [province, postalCode] of [
  ['Quebec', 'H2J 2K8'],
  ['Ontario', 'M5V 2T6'],
] as const) {
  journey(`each number of ready meals has its price in ${province}`, FORMER, async (tools) => {
    const { page, press, pressAtOnce, sees, service } = tools;
    // The address is changed at the service before she logs in, so the app starts with the other
    // province.
    await (await asCustomer(service, 'camille@example.com')).movesTo(postalCode);
    await opensOffer(tools);
    await editsPlan(page);
    await press(page.getByRole('radio', { name: /Vozu & Vuz|Ready-to-eat/ }));

    const { price, recipes } = families.find(({ code }) => code === 'heatneat') ?? assert.fail();
    const counter = page.getByTestId('heatneat-counter-input');
    await counter.fill(String(recipes[0]));
    await counter.blur();
    for (const [place, meals] of recipes.entries()) {
      // The first number is typed, and one press must lead from each number in the list to the
      // next, so the list has to be in the order of the button's steps.
      if (place > 0) await pressAtOnce(page.getByTestId('heatneat-counter-add-button'));
      await sees(`${money(price * meals)} (${money(price)}/serving)`);
    }
  });
}

journey('a page that stays open overnight has the prices of the morning', FORMER, async (tools) => {
  const { page, service } = tools;
  await opensOffer(tools);
  // Twelve servings at $9.99 are $119.88, less $35.96, plus $11.49 for delivery and taxes.
  await summaryReads(page, 'Family', 'First box total$95.41');
  const size = plans.find(({ plan_tag }) => plan_tag === 'family_4_3');
  const dearer = { ...size, pricing: { price_per_portion: '10.99', total: '143.37' } };
  await service.fail({ path: '/api/plan', body: { family: [dearer] } });
  // This changes the page's idea of now without firing its timers, so the new price is awaited
  // only after the phone comes back to the app.
  await page.clock.setSystemTime('2026-05-05T08:00-04:00');
  await phoneOf(page).comeBack();
  await summaryReads(page, 'Family', 'First box total$143.37');
});
