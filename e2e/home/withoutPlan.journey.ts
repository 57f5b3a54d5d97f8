/*
 * Looks at Home and the rewards for people without a running plan: guests, newcomers, former
 * subscribers, and a customer whose new plan is not known yet. While an answer is slow or missing,
 * the screens must offer a wait or another try instead of a wrong offer. Home and the rewards can
 * be in the page together, so texts that both may show are looked for inside the screen that is
 * meant.
 */
import assert from 'node:assert/strict';

import { holdBack } from '../kit/holdBack.ts';
import { journey } from '../kit/journey.ts';
import { phoneOf } from '../kit/phone.ts';
import { clock, menuOf } from '../menu/menu.ts';

const INVITATION = 'A box of good dinners, every week';

journey(
  'A guest is asked to log in, and as a customer without a plan invited to one',
  { scenario: 'guest' },
  async ({ page, service, logsIn, sees }) => {
    await sees('Log in');
    // Checked after the page has shown the login, since before that an empty list would prove
    // nothing.
    assert.deepEqual(await service.requests('/api/ratings'), []);
    await logsIn('alex@example.com');
    await sees(INVITATION);
    assert.equal(await page.getByTestId('home-deliveries').count(), 0);
    await page.getByTestId('home-screen-no-subscription__rewards-activation').waitFor();
  },
);

journey(
  'An invitation that could not be loaded is not a blank page, on Home or among the rewards',
  { scenario: 'guest' },
  async ({ page, service, logsIn, press, sees }) => {
    // Only content with this word in the request fails, and it goes on failing until the faults
    // are deleted, so both screens meet it.
    await service.fail({ path: '/content/*', containing: 'upsell', status: 400 });
    await logsIn('alex@example.com');
    await sees('Try again');
    await press('Kindrell');
    // The button is looked for within the rewards, because Home has one of its own.
    await page.getByTestId('rewards-screen').getByTestId('try-again').waitFor();

    await service.control('DELETE', 'faults');
    await press('Try again');
    await page.getByTestId('rewards-screen').getByText(INVITATION).waitFor();
    // Home gets no press of its own: the second attempt among the rewards has to serve it as well.
    await press('Home');
    await page.getByTestId('home-screen').getByText(INVITATION).waitFor();
  },
);

journey(
  'A former subscriber is offered her plan, and never the invitation for newcomers',
  { scenario: 'former subscriber' },
  async ({ page, service, logsIn, sees }) => {
    // The answer about her former plan comes a second late. In that second she looks like a
    // newcomer, which is when the wrong invitation could appear.
    await service.fail({ path: '*last-cancel*', delay: 1_000 });
    await logsIn();
    await service.answered('/api/ratings');
    // Asked now and again after the offer is shown, because `count()` sees one moment only.
    assert.equal(await page.getByTestId('home-screen-no-subscription').count(), 0);
    await sees('Reactivate your previous plan');
    assert.equal(await page.getByTestId('home-screen-no-subscription').count(), 0);
  },
);

journey(
  'The invitation stays when a customer comes back, on the first look at the rewards and later',
  { scenario: 'guest', clock },
  async ({ page, logsIn, press, sees }) => {
    const rewards = page.getByTestId('rewards-screen');
    const placeholder = rewards.getByRole('progressbar').first();
    await logsIn('alex@example.com');
    await sees(INVITATION);
    // The first round meets the rewards unopened, the second after they have been looked at. The
    // held requests are never let go, so the invitation has to stay without their answers.
    for (const late of ['**/last-cancelled*', '**/promotion']) {
      await holdBack(page, late);
      // The waiting starts before the page comes back, or the request could pass unseen.
      const isAsked = page.waitForRequest(late);
      // They are read once a minute at most.
      await page.clock.fastForward(60_000);
      await phoneOf(page).comeBack();
      await isAsked;
      await press('Kindrell');
      // Waits for whichever of the two comes first. The count after it then tells that it was not
      // the placeholder; waiting for the invitation alone would pass over a short flicker.
      await rewards.getByText(INVITATION).or(placeholder).waitFor();
      assert.equal(await placeholder.count(), 0);
    }
  },
);

journey(
  'A customer whose record did not come can ask for it again',
  { scenario: 'subscriber with three weeks' },
  async ({ service, page, press, types, sees }) => {
    // The guest's own request must be finished first, or it would use up the single failure that
    // is meant for the login.
    await service.answered('/api/user');
    await service.fail({ path: '/api/user', status: 400, times: 1 });
    await press('Log in');
    await types(/email/i, 'camille@example.com');
    await page.locator('input[type=password]').fill('dinner-at-six');
    await press(page.getByTestId('home-screen').getByTestId('try-again'));
    await sees('Hi Camille,');
  },
);

journey(
  'A customer who has just subscribed is offered no plan while her record is slow, or does not come',
  { scenario: 'former subscriber' },
  async ({ page, service, logsIn, press, sees }) => {
    const OFFER = 'Reactivate your previous plan';
    const home = page.getByTestId('home-screen');
    await logsIn();
    await press('Accept offer');
    await sees('**** **** **** 4242');
    // The question mark belongs to the pattern: the record itself is held back, while longer paths
    // such as those for the card go through.
    const letRecordCome = await holdBack(page, /\/api\/user\?/);
    await press('Reactivate');
    await sees('Bon Appetit!');
    await press(page.getByTestId('modal__close-button'));
    await press('Home');
    // Her old record still says that she has no plan. Home has to show that it is waiting, and not
    // repeat the offer she has just accepted.
    await home.getByRole('progressbar').first().waitFor();
    assert.equal(await home.getByText(OFFER).count(), 0);

    // Set before the held request is let go, so that it runs into the failure.
    await service.fail({ path: '/api/user', status: 400 });
    letRecordCome();
    await home.getByTestId('try-again').waitFor();
    await press('Kindrell');
    await page.getByTestId('rewards-screen').getByTestId('try-again').waitFor();
    // Deleted before the press, so that one attempt among the rewards is enough, and Home fills
    // from it too.
    await service.control('DELETE', 'faults');
    await press('Try again');
    await press('Home');
    await home.getByText('Upcoming').first().waitFor();
  },
);

journey(
  'A dish of any week leads a customer without a plan to the invitation',
  { scenario: 'guest', clock },
  async ({ page, logsIn, press, sees }) => {
    const menu = menuOf(page);
    await logsIn('alex@example.com');
    await menu.opens();
    // The week has to be chosen before a card is pressed, or the dish would come from the week
    // with which the menu opens.
    await menu.choosesWeek(24);
    await press(menu.cards.first());
    await press(page.getByTestId('product-detail__add-to-cart'));
    await sees('Choose a plan to start filling your box:');
  },
);
