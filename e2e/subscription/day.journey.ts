/*
 * Changes the delivery day of a subscription and checks both what the page says and which requests
 * reached the service. The day is picked with `choosesDay`, failures are planted with
 * `service.fail` just before the press that should meet them, and `changesAsked` then gives the
 * attempts in order, refused ones included. The journeys cover a plain change, one that cancels a
 * delivery, an address typed or saved, and a subscription that has ended meanwhile.
 */
import assert from 'node:assert/strict';

import { choosesStreet } from '../address/form.ts';
import { holdBack } from '../kit/holdBack.ts';
import { journey } from '../kit/journey.ts';
import { phoneOf } from '../kit/phone.ts';
import { clock, menuOf } from '../menu/menu.ts';
import { CARDS, entersCard } from '../payment/card.ts';
import { asCustomer } from '../plans/amounts.ts';
import { changesAsked, choosesDay, dayField, opensInAccount, PROBLEM } from './account.ts';

const CAMILLE = { scenario: 'subscriber with three weeks', clock };
const DAY = '/api/subscription/*/delivery-day/*';
const DAYS = '/api/delivery/available-cycles/v2/';

journey(
  'a day of the same week is saved without a question, in French too',
  { ...CAMILLE, language: 'fr' },
  async ({ page, service, logsIn, press, sees }) => {
    const NEW_DAY = /^Votre jour de livraison a été modifié pour vendredi/i;
    await logsIn();
    await opensInAccount(page, 'EditFlexSubscription');
    await choosesDay(page, 'Vendredi');
    // Refuses one attempt only, so the second press on the same button goes through.
    await service.fail({ path: DAY, status: 400, times: 1 });
    await press('Enregistrer');
    await page
      .getByRole('alert')
      .getByText(/problème/)
      .waitFor();
    // Has to be in place before the second save. It keeps the new user record away, so the page
    // goes on with the old weeks until `letRecordCome` is called.
    const letRecordCome = await holdBack(page, /\/api\/user\?/);
    await press('Enregistrer');
    await page.getByRole('tab', { name: 'Accueil', selected: true }).waitFor();
    assert.deepEqual(await changesAsked(service), [
      '400 delivery-day/FRIDAY',
      '200 delivery-day/FRIDAY',
    ]);

    // The weeks are still those of Tuesday, so choosing another one must not announce the new day.
    const menu = menuOf(page);
    await menu.opens();
    await menu.choosesWeek(19);
    // This reads once without waiting, and the notice is awaited only after the record has been
    // let through.
    assert.equal(await page.getByText(NEW_DAY).count(), 0);
    letRecordCome();
    await sees(NEW_DAY);
    // With the record come the weeks of Friday: the 15th is selected, and the tab of Tuesday the
    // 12th disappears.
    await menu
      .week(15)
      .and(page.getByRole('tab', { selected: true }))
      .waitFor();
    await menu.week(12).waitFor({ state: 'detached' });
    await sees('Poisson-frites au four');
  },
);

journey(
  'a day that costs the next delivery is asked about first',
  // A Thursday: it is too late for the coming Monday, but not for the coming Thursday.
  { scenario: 'western province', clock: '2026-05-07T12:00-04:00' },
  async ({ page, service, logsIn, press, pressTwice, sees, missesSight }) => {
    const QUESTION = 'Confirm delivery day change';
    await logsIn();
    await opensInAccount(page, 'EditFlexSubscription');
    await choosesDay(page, 'Monday');
    // They are read at the log-in too.
    await service.answered(`${DAYS}V6J*`);
    // The fault serves a single request. Planted before the log-in's own reading was answered, it
    // could be used up there, and the save would meet no problem.
    await service.fail({ path: `${DAYS}*`, body: {}, times: 1 });
    await press('Save');
    await sees(PROBLEM);

    await press('Save');
    await sees(/order for Thursday, May 14 will be cancelled\. .* will be on Monday, May 18\./);
    // Closing the question is not a yes: the next save has to ask again.
    await press(page.getByTestId('reschedule-modal__close'));
    await missesSight(QUESTION);

    // The question goes with the day that it is about.
    await press('Save');
    await sees(QUESTION);
    await press('Home');
    await page.getByRole('tab', { name: 'Home', selected: true }).waitFor();
    await press('Account');
    // The day that was chosen but never confirmed is gone as well, and the field is back at
    // Thursday.
    await dayField(page).getByText('Thursday').waitFor();
    assert.equal(await page.getByText(QUESTION).count(), 0);
    // Two questions were shown by now, and neither may have sent anything: only the confirmation
    // does.
    assert.deepEqual(await changesAsked(service), []);

    await choosesDay(page, 'Monday');
    await press('Save');
    await service.fail({ path: DAY, status: 400, times: 1 });
    await press('Confirm');
    // The refusal is told inside the dialog, which stays open for another try.
    await page.getByRole('dialog').getByText(PROBLEM).waitFor();
    // Two quick presses must lead to one change, which is why the list below holds a single 200.
    await pressTwice(page.getByTestId('reschedule-modal__confirm'));
    await sees(/Monday.*May 13/);
    await page.getByRole('tab', { name: 'Home', selected: true }).waitFor();
    assert.deepEqual(await changesAsked(service), [
      '400 delivery-day/MONDAY',
      '200 delivery-day/MONDAY',
    ]);

    await press('Account');
    await missesSight(QUESTION);
    await missesSight('My meal kit plan');
  },
);

journey(
  'an address that is only typed leaves the days of an open editor alone',
  CAMILLE,
  async ({ page, service, logsIn }) => {
    await logsIn();
    await opensInAccount(page, 'EditFlexSubscription');
    await dayField(page).getByText('Tuesday').waitFor();
    await phoneOf(page).opens('EditDelivery');
    await choosesStreet(page, '9 Water Street');
    // Waits for the second answer, so that the day is not chosen before the typed address could
    // have had an effect.
    await service.answered('/api/delivery/earliest-date', 2);
    await phoneOf(page).pressBack();
    // Nothing was saved, so Friday must still be on offer in the editor that was open all along.
    await choosesDay(page, 'Friday');
  },
);

journey('after a move, a day that is not served there is replaced', CAMILLE, async (tools) => {
  const { page, service, logsIn, press, sees, missesSight } = tools;
  const CHOOSE = 'Choose a delivery day available for your new location.';
  const modal = page.getByTestId('delivery-date-modal');
  await logsIn();
  await opensInAccount(page, 'ChangeDeliveryAddress');
  await sees('4200 Rue Saint-Denis');
  await press('Edit my address');
  await choosesStreet(page, '9 Water Street');
  await press('Save');
  await entersCard(page, CARDS.good);
  await press(page.getByTestId('update-payment-info'));
  await sees(CHOOSE);
  // Nobody has picked this day: the field comes with a replacement already filled in.
  await dayField(page).getByText('Wednesday').waitFor();

  // Two refusals cover two different tries: Wednesday uses up the first, Thursday after the reload
  // the second, and the third request succeeds.
  await service.fail({ path: DAY, status: 400, times: 2 });
  await press(modal.getByRole('button', { name: 'Save' }));
  await sees(PROBLEM);
  await press(modal.getByRole('button', { name: 'Close' }));
  await missesSight(CHOOSE);

  // Closing the dialog did not settle the matter, so it has to come back by itself after a reload.
  await page.reload();
  await choosesDay(page, 'Thursday');
  await press(modal.getByRole('button', { name: 'Save' }));
  await sees(PROBLEM);
  await press(modal.getByRole('button', { name: 'Save' }));
  await missesSight(CHOOSE);
  assert.deepEqual(await changesAsked(service), [
    '400 delivery-day/WEDNESDAY',
    '400 delivery-day/THURSDAY',
    '200 delivery-day/THURSDAY',
  ]);
  await opensInAccount(page, 'UserSubscriptions');
  await sees('Thursday');
});

journey(
  'a customer whose subscription has ended elsewhere learns it where they change it',
  CAMILLE,
  async ({ page, service, logsIn, press, sees }) => {
    await logsIn();
    await opensInAccount(page, 'EditFlexSubscription');
    await choosesDay(page, 'Thursday');
    // Ends the subscription through the service, behind the back of the open page. It comes after
    // the day is chosen and before the save, so the editor still takes the subscription for a
    // running one.
    await (await asCustomer(service, 'camille@example.com')).cancels();
    await press('Save');
    await sees('Your subscription has ended.');
    await sees('Reactivate');
  },
);
