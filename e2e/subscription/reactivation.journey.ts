/*
 * Brings former subscribers back through the reactivation, with its card, address, day, plan and
 * coupon, and checks the order that the service receives. Journeys enter by "Accept offer" or
 * "Reactivate" and reach single steps by route name through opensInAccount. Faults set with times:
 * 1 end by themselves; those without it last until the faults are deleted, which has to happen
 * before "Try again". lastOrder reads what was finally sent, as the screen alone doesn't prove it.
 */
import assert from 'node:assert/strict';

import { addressField, choosesStreet } from '../address/form.ts';
import { choosesDate } from '../funnel/forms.ts';
import { journey } from '../kit/journey.ts';
import { phoneOf } from '../kit/phone.ts';
import type { Service } from '../kit/service.ts';
import { clock } from '../menu/menu.ts';
import { CARDS, entersCard } from '../payment/card.ts';
import { opensInAccount, PROBLEM } from './account.ts';

const FORMER = { scenario: 'former subscriber', clock };
const CONFIRMED = 'Bon Appetit!';

/**
 * Without any order, Object(undefined) gives an empty object, so a journey fails at its assertion
 * and not while taking the fields apart.
 */
const lastOrder = async (service: Service) =>
  Object((await service.requests('/api/subscription')).at(-1)?.body);

journey(
  'after a restart, a former subscriber comes back with a new card and a new address',
  { scenario: 'back with an expired card', clock },
  async ({ page, service, logsIn, press, pressTwice, sees, missesSight }) => {
    const saveCard = () => press(page.getByTestId('update-payment-info'));
    await logsIn();
    await sees('Accept offer');
    await page.reload();
    // Stays in force over both presses below: the card can't be loaded, and "Reactivate" then
    // tells of a problem.
    await service.fail({ path: '/api/user/*/card', status: 400 });
    await press('Accept offer');
    await sees('We couldn’t load your card');
    await press('Reactivate');
    await sees(PROBLEM);
    await service.control('DELETE', 'faults');
    await press('Try again');
    await sees('**** **** **** 4242');

    // With an expired card this press leads to the card form instead of an order.
    await press('Reactivate');
    await entersCard(page, CARDS.declined);
    await saveCard();
    await sees(/^Sorry, we are unable to process payment/);
    await entersCard(page, CARDS.good);
    await saveCard();
    await sees('**** **** **** 4444');
    await missesSight(/^Your card has expired/);

    await opensInAccount(page, 'ReactivationUpdateAddress');
    await sees('Tuesday (May 12)');
    await choosesStreet(page, '9 Water Street');
    // The new street moves the first box from Tuesday to Wednesday even before the address is
    // saved.
    await sees('Wednesday (May 13)');
    await press('Update');
    // Another address asks for the card again, although one was saved a moment ago. The new street
    // shows in the overview only after that.
    await sees('As a security measure, kindly enter your credit card information.');
    await entersCard(page, CARDS.good);
    await saveCard();
    await sees(/^9 Water Street, St\. John's NF/);
    await sees('Wednesday');
    // Nothing has been ordered up to here, despite two presses of "Reactivate" and two saved
    // cards.
    assert.deepEqual(await service.requests('/api/subscription'), []);

    await service.fail({ path: '/api/subscription', status: 400, times: 1 });
    await press('Reactivate');
    await sees('An error has occurred. Please resubscribe.');
    await pressTwice(page.getByTestId('reactivate-button'));
    await sees(CONFIRMED);
    await sees('Wednesday, May 13, 2026.');
    // One order was refused and one accepted, so the double press sent a single order.
    assert.equal((await service.requests('/api/subscription')).length, 2);
    const { card_id, initial_cycle_date, coupon_code } = await lastOrder(service);
    assert.ok(card_id);
    assert.deepEqual([initial_cycle_date, coupon_code], ['2026-05-13', 'COMEBACK30']);

    await press(page.getByTestId('modal__close-button'));
    await missesSight(CONFIRMED);
    await press('Home');
    // The offer must be gone from Home without a restart.
    await missesSight('Accept offer');
  },
);

journey(
  'the dish that appears where “Reactivate” was takes no press at first',
  FORMER,
  async ({ page, service, logsIn, press, pressTwice, sees, canPress }) => {
    const reactivate = page.getByTestId('reactivate-button');
    await logsIn();
    await service.fail({ path: '/api/user/*/card', status: 400, times: 1 });
    await press('Accept offer');
    await sees('We couldn’t load your card');
    // The fault is spent after one request, so this press brings the card in. The second press
    // falls on whatever has taken the button's place by then.
    await pressTwice(reactivate, { outcome: () => sees('**** **** **** 4242') });
    // The button must still be within reach, which shows that the second press opened nothing over
    // it.
    await canPress(reactivate);
  },
);

journey(
  'a customer who closes the reactivation is back in the tab in which she opened it',
  FORMER,
  async ({ page, logsIn, press, sees }) => {
    const closes = async (tab: string) => {
      // Looked for within the reactivation screen, because the confirmation has a close button
      // with the same test id.
      await press(page.getByTestId('reactivation-screen').getByTestId('modal__close-button'));
      await page.getByRole('tab', { name: tab, selected: true }).waitFor();
    };
    await logsIn();
    await press('Accept offer');
    await opensInAccount(page, 'ReactivationPlanSelection');
    await press('Cancel');
    await closes('Home');
    // The second round starts from the account, so that closing must lead to another tab than in
    // the first. A fixed way back to Home would fail here.
    await phoneOf(page).opens('MainTabs', { screen: 'AccountTab' });
    await opensInAccount(page, 'UserSubscriptions');
    await press('Reactivate');
    await sees('First box total');
    await closes('Account');
  },
);

journey(
  'the address step stays until it is saved, and says when it is not',
  { ...FORMER, language: 'fr' },
  async ({ page, service, logsIn, press, sees }) => {
    const step = page.getByTestId('reactivation-address-screen');
    await logsIn();
    await press("Accepter l'offre");
    await sees('Mardi');
    await opensInAccount(page, 'ReactivationUpdateAddress');
    await addressField(page, 'deliveryInstructions').fill('Porte de côté');
    await service.fail({ path: '/api/address/*', status: 400, delay: 300, times: 1 });
    await press(page.getByTestId('update-address-button'));
    await sees(/^Impossible d’enregistrer vos modifications/);
    // A refused save must keep both the step and what was typed, so the second press can send it
    // unchanged.
    assert.equal(await addressField(page, 'deliveryInstructions').inputValue(), 'Porte de côté');
    await press(page.getByTestId('update-address-button'));
    await step.waitFor({ state: 'detached' });

    await press(page.getByTestId('reactivate-button'));
    await sees('mardi 12 mai 2026.');
    // The service gets the day's English name in capitals, though the page says "mardi".
    assert.equal((await lastOrder(service)).delivery_day, 'TUESDAY');
  },
);

journey(
  'a weekday that is not served gives way to the nearest, and comes back with the address that has it',
  FORMER,
  async ({ page, service, logsIn, press, sees }) => {
    const OTHER_DAY =
      'We can’t deliver to your address on Tuesday. Your first box comes on Wednesday, May 13.';
    // Saving a new address includes entering the card again, so both belong to one move.
    const movesTo = async (street: string) => {
      await opensInAccount(page, 'ReactivationUpdateAddress');
      await choosesStreet(page, street);
      await press('Update');
      await entersCard(page, CARDS.good);
      await press(page.getByTestId('update-payment-info'));
    };
    await logsIn();
    await press('Accept offer');
    await movesTo('9 Water Street');
    await sees(OTHER_DAY);
    await sees('Wednesday');

    // Neither "Cancel" nor "Update" chooses the day that stands there.
    await opensInAccount(page, 'ReactivationUpdateAddress');
    // Thursday is shown in the step but dropped by "Cancel": the overview still speaks of
    // Wednesday.
    await choosesDate(page, '2026-05-14');
    await sees('Thursday (May 14)');
    await press('Cancel');
    await sees(OTHER_DAY);
    await opensInAccount(page, 'ReactivationUpdateAddress');
    await sees('Wednesday (May 13)');
    // Saves with Wednesday merely standing there. Were that taken as her choice, Tuesday would not
    // come back with the next address.
    await press('Update');
    await sees(OTHER_DAY);

    await movesTo('4200 Rue Saint-Denis');
    await sees('Tuesday');
    await press('Reactivate');
    await sees('Tuesday, May 12, 2026.');
    // The order carries the weekday and the date of the first box, and both must have returned to
    // Tuesday.
    const { delivery_day, initial_cycle_date } = await lastOrder(service);
    assert.deepEqual([delivery_day, initial_cycle_date], ['TUESDAY', '2026-05-12']);
  },
);

journey(
  'the plan that is chosen outlasts a coupon and a change of address, and is the one bought',
  FORMER,
  async (tools) => {
    const { page, service, logsIn, press, sees, types } = tools;
    await logsIn();
    await sees('Accept offer');
    await service.fail({ path: '/api/plan', status: 400 });
    await page.reload();
    await sees('We couldn’t load the price of your plan');
    await service.control('DELETE', 'faults');
    await press('Try again');
    await sees('$95.41');

    await press('Review your details');
    await opensInAccount(page, 'ReactivationPlanSelection');
    await press(page.getByTestId('meal-plan-classic'));
    await press(page.getByTestId('plan-recipe-card-2'));
    await press(page.getByTestId('plan-serving-card-2'));
    await sees('2 meals for 2 people per week');
    await press(page.getByTestId('reactivation-plan-screen').getByText('Change', { exact: true }));
    await types('Enter a promo code', 'SUMMER15');
    await press('Apply');
    await sees('Coupon has expired.');

    // Counted before the coupon is applied, so that the wait below is for a new reading of the
    // prices. Without it the plan could be checked before the coupon has had any effect.
    const pricesRead = (await service.requests('/api/plan')).length;
    // Given a body, the fault answers with that coupon instead of an error.
    await service.fail({
      path: '/api/coupon/is-valid/*',
      body: { code: 'THANKS10', is_valid: true, only_for_old_clients: true },
    });
    await types('Enter a promo code', 'THANKS10');
    await press('Apply');
    await service.answered('/api/plan', pricesRead + 1);
    await sees('2 meals for 2 people per week');
    await press('Update');

    // A saved address has the customer's record read again, and their last subscription with it.
    const LAST = '/api/user/*/subscription/last-cancelled';
    const timesRead = (await service.requests(LAST)).length;
    await opensInAccount(page, 'ReactivationUpdateAddress');
    await addressField(page, 'unit').fill('3');
    await press('Update');
    // Only after this reading could the last subscription overwrite the chosen plan, so
    // "Reactivate" has to wait for it.
    await service.answered(LAST, timesRead + 1);
    await press('Reactivate');
    await sees(CONFIRMED);
    assert.equal((await lastOrder(service)).product_id, 101);
  },
);
