import assert from 'node:assert/strict';

import { choosesStreet } from '../address/form.ts';
import { answerForMealKit } from '../funnel/answers.ts';
import { createsAccount, givesDelivery, savesCard, subscribes } from '../funnel/forms.ts';
import { rowOf } from '../home/home.ts';
import { journey } from '../kit/journey.ts';
import { phoneOf } from '../kit/phone.ts';
import { clock, menuOf } from '../menu/menu.ts';
import { choosesDay } from '../subscription/account.ts';
import { comesTo, recordsOf } from './records.ts';

const FIRST = '2026-05-10';
const SECOND = '2026-05-17';
const CHICKEN = 'RTC-206';
/**
 * Not her last postal code: the phone keeps that as its place, for a guest’s menu. Short words stand alone, or
 * the next customer’s tokens would hold them by chance.
 */
const HERS =
  /kim@|\bKim\b|Nguyen|Saint-Denis|\b9 Queen|\bH2J ?(2K8)?\b|514\W*555.?0142|[* "]4444|lee@|FOURBOXES/;

// One run of the app, never started anew: whatever it holds has to follow by itself.
journey('a customer’s life, and the next one on her phone', { clock }, async (tools) => {
  const { page, press, sees, missesSight, types, service, logsIn } = tools;
  const phone = phoneOf(page);
  const menu = menuOf(page);
  const held = recordsOf(page, service);
  const closes = () => press(page.getByTestId('modal__close-button'));
  const comesBackOn = async (now: string) => {
    await service.control('POST', 'clock', { now });
    await page.clock.setSystemTime(now);
    await phone.comeBack();
  };
  const seesTheBillOf = async (date: string) => {
    await press(/^Cart, /);
    await sees(`$${(await held.cart(date)).summary.grand_total}`);
    await phone.pressBack();
  };

  // She looks around.
  await menu.opens();
  await press('Skip for now');
  await menu.choosesWeek(17);
  await menu.cards.first().waitFor();
  await press('Home');

  // She signs up, with a coupon.
  await press('Sign up');
  await answerForMealKit(tools);
  await createsAccount(page);
  await givesDelivery(page);
  await savesCard(page);
  await sees('**** **** **** 4444');
  await press(page.getByText('WELCOME20').locator('..').getByText('Change'));
  await types('Enter a promo code', 'FOURBOXES');
  await press('Apply');
  await sees(/FOURBOXES\)/);
  await subscribes(page);
  await sees('Bon Appetit!');
  await closes();
  await comesTo(held.plans, ['zipora_2_3 SUNDAY']);

  // She adds a dish to her first box, and has it with another protein.
  await menu.opens();
  await menu.choosesWeek(10);
  await sees(/^You are getting 50% off/);
  await press('Change meals');
  await press(/^Family/);
  await press(menu.card(CHICKEN));
  await press(/^Add to Cart/);
  await comesTo(() => held.line(FIRST, CHICKEN), '1 RTC-206 PRO-CHICKEN-BREAST');
  await press(/Tofu/i);
  await press('Update now');
  await sees(/has been updated in your cart/);
  await comesTo(() => held.line(FIRST, CHICKEN), '1 RTC-206 PRO-TOFU');
  await phone.pressBack();
  await press('Done');
  await seesTheBillOf(FIRST);

  // She skips the second week.
  await menu.choosesWeek(17);
  await press('Skip');
  await sees(/^SKIPPED Unskip by/);
  assert.equal((await held.week(SECOND))?.status, 'CANCELLED');
  await press('Home');
  await rowOf(page, SECOND).getByText('Skipped').waitFor();

  // Her box sets out, comes, and is rated.
  await comesBackOn('2026-05-09T10:00-04:00');
  await rowOf(page, FIRST).getByText('On its way').waitFor();
  await comesBackOn('2026-05-11T18:00-04:00');
  await sees('How did you like these products?');
  await sees(/Butter Chicken/);
  await press(page.getByRole('radio', { name: '5 Stars' }).first());
  await press('Save & continue');
  await press('Continue Shopping');
  await service.answered('/api/v2/ratings/save');

  // That leads her to invite a friend.
  await types('Your friend’s email', 'lee@example.com');
  await press('Send');
  await sees(/^Congrats!/);
  assert.match(JSON.stringify(await service.control('GET', 'mails')), /"to":"lee@example.com"/);
  await press('Home');
  await rowOf(page, FIRST).waitFor({ state: 'detached' });

  // She moves to Toronto.
  await press('Account');
  await press(/^Profile/);
  await press('Edit');
  await choosesStreet(page, '9 Queen Street West');
  await press('Save');
  await savesCard(page);
  const streets = async () => (await held.user()).addresses.map((one) => one.address_line_1);
  await comesTo(streets, ['9 Queen Street West']);
  // The card’s page names the street too, after other words.
  await sees(/^9 Queen Street West/);
  await phone.pressBack();

  // She changes plan and day.
  await press(/^Subscriptions/);
  await press('Edit');
  await press(page.getByTestId('meal-plan-classic'));
  await press(page.getByTestId('plan-recipe-card-4'));
  await choosesDay(page, 'Tuesday');
  await press('Save');
  await comesTo(held.plans, ['classic_2_4 TUESDAY']);
  await rowOf(page, '2026-05-26').getByText('Upcoming').waitFor();
  await rowOf(page, '2026-05-19').getByText('Skipped').waitFor();
  await menu.opens();
  await menu.choosesWeek(26);
  await sees(/^You are getting 30% off/);
  await seesTheBillOf('2026-05-26');

  // She cancels.
  await press('Account');
  await press(/^Subscriptions/);
  await press('Cancel subscription');
  await press('No thanks, I prefer to cancel');
  await press('It is out of my budget');
  await press('Continue');
  await sees('Your subscription has been cancelled');
  await comesTo(held.plans, []);
  await press('Close');
  await press('Home');
  await sees('Accept offer');

  // In the summer she comes back.
  await comesBackOn('2026-07-13T12:00-04:00');
  await press('Accept offer');
  await sees('**** **** **** 4444');
  await press('Reactivate');
  await sees('Tuesday, July 21, 2026.');
  await comesTo(held.plans, ['classic_2_4 TUESDAY']);
  await closes();
  await press('Home');
  await rowOf(page, '2026-07-21').getByText('Upcoming').waitFor();
  await menu.opens();
  await menu.choosesWeek(21);
  await sees(/^You are getting 30% off/);
  await seesTheBillOf('2026-07-21');

  // She signs out, and Alex takes the phone.
  const traces = async () => {
    const stored = await page.context().storageState({ indexedDB: true });
    return HERS.exec(JSON.stringify(stored) + (await page.locator('#root').textContent()))?.[0];
  };
  await press('Account');
  assert.ok(await traces());
  await press('Logout');
  await sees('Sign up');
  await comesTo(traces, undefined);
  await logsIn('alex@example.com');
  for (const name of ['Kindrell', 'Account', 'Home']) {
    await press(name);
    await missesSight('Accept offer');
    assert.equal(await traces(), undefined);
  }
});
