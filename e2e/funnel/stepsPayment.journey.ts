/*
 * Plays the payment step when something goes wrong around it: a declined card, a refused coupon,
 * lost answers, a date that has passed. Faults are set on the service before the press that is to
 * meet them, and the screen is read after it. The recorded requests are compared at the end,
 * because a second card or subscription would not show on the screen.
 */
import assert from 'node:assert/strict';

import { holdBack } from '../kit/holdBack.ts';
import { journey } from '../kit/journey.ts';
import { CARDS, cardField } from '../payment/card.ts';
import { answerForReadyToEat, openQuestionnaire, QUESTIONS } from './answers.ts';
import {
  confirmsDelivery,
  createsAccount,
  entersDelivery,
  givesDelivery,
  paysWithWallet,
  savesCard,
  subscribes,
} from './forms.ts';
import {
  clock,
  HOW_TO_PAY,
  isSubscribedOnce,
  NOT_SUBSCRIBED,
  passesQuestions,
  reachesDelivery,
  reachesPayment,
  sentTo,
} from './stepsKit.ts';

const ON_FILE = '**** **** **** 4444';
/**
 * Used in two ways: as a path for the service's faults, and with `**` in front as a pattern for
 * holding back the page's request. A change has to suit both.
 */
const CHECK = '/api/user/*/does-coupon-apply-acquisition/*';
const DROPPED = 'We had to remove the code WELCOME20';
/**
 * Given as the body of an answer, without an error status: the check itself works, and what it
 * says is no.
 */
const EXPIRED = { code: 'WELCOME20', is_valid: false, error: 'coupon-expired' };

journey(
  'a declined card, then every request fails once, and the coupon stays',
  { clock },
  async (tools) => {
    const { page, sees, missesSight, press, pressTwice, service } = tools;
    // Without `times` this fault lasts until the faults are deleted below. The one on the next
    // line is used up by a single request.
    await service.fail({ path: '/payment/status', status: 503 });
    await service.fail({ path: '/api/user/*/card', status: 400, times: 1 });
    await reachesPayment(tools);
    await sees('We couldn’t open the secure card form');
    // The faults have to go before the press, or the form would fail to open a second time.
    await service.control('DELETE', 'faults');
    await press('Try again');

    await savesCard(page, CARDS.declined);
    await page.getByTestId('payment-error').waitFor();
    // `count()` does not wait, so the error has to be on the screen first. Until a card is saved
    // there is nothing to subscribe with.
    assert.equal(await page.getByRole('button', { name: 'Subscribe' }).count(), 0);
    await cardField(page, 'number').fill(CARDS.good);
    await service.fail({ path: '/api/card', status: 502, times: 1 });
    await press('Save');
    await sees('Sorry, something went wrong with your payment.');
    // The 502 was for one request only, so the same form can be saved again without typing the
    // number anew.
    await press('Save');
    await sees(ON_FILE);

    // First the coupon check fails, then the subscription itself. In the second round the message
    // of the first is still there before the press, so holding the request back shows that a new
    // press removes the old message. Without that pause the new message could take its place
    // unnoticed.
    for (const path of [CHECK, '/api/subscription']) {
      await service.fail({ path, status: 503, times: 1 });
      const letItArrive = await holdBack(page, `**${path}`);
      await subscribes(page);
      await missesSight(NOT_SUBSCRIBED);
      letItArrive();
      await sees(NOT_SUBSCRIBED);
    }
    await pressTwice('Subscribe');
    assert.equal((await isSubscribedOnce(tools)).coupon_code, 'WELCOME20');
    // Two in all: the 503 from the second round of the loop, and one for the double press. The
    // first round ended at the coupon check and sent no subscription.
    assert.equal((await service.requests('/api/subscription')).length, 2);
  },
);

journey(
  'a refused coupon is explained and dropped, and the next press subscribes',
  { clock },
  async (tools) => {
    const { page, sees, missesSight, insists, service } = tools;
    await reachesPayment(tools);
    await savesCard(page);
    await sees(ON_FILE);
    await sees('$71.44');

    await service.fail({ path: CHECK, body: EXPIRED });
    // The price fails too, and goes on failing, so that the coupon is dropped while the new total
    // can't be shown.
    await service.fail({ path: '/api/plan', status: 400 });
    await subscribes(page);
    await sees(DROPPED);
    await sees(/expired/);
    // Not at a price that she has not seen.
    await sees('We couldn’t load the price of your plan');
    await missesSight('First box total');
    // Pressed while no price is shown. That this sends nothing is checked below, once the price is
    // there.
    await subscribes(page);
    await service.control('DELETE', 'faults');
    // The price without the coupon, $14.99 more than the $71.44 that she saw before.
    await insists('$86.43');
    // Neither press has got this far: the first ended at the refused coupon, the second at the
    // missing price.
    assert.deepEqual(await service.requests('/api/subscription'), []);

    await subscribes(page);
    assert.equal((await isSubscribedOnce(tools)).coupon_code, undefined);
  },
);

journey(
  'the answers about address, card and subscription are lost, and she has one of each',
  { clock },
  async (tools) => {
    const { page, service } = tools;
    await reachesDelivery(tools);
    const paths = ['/api/address', '/api/card', '/api/subscription'];
    // The service does the work and records it, but the page never hears of it. It can't tell this
    // from a failure, and sending again blindly would make a second address, card or subscription.
    for (const path of paths) await service.fail({ path, answer: 'lost' });
    await givesDelivery(page);
    await savesCard(page);
    await subscribes(page);
    await isSubscribedOnce(tools);
    // Requests of any method count here, so even a read of the same path would make it two.
    for (const path of paths) assert.equal((await service.requests(path)).length, 1, path);
  },
);

journey(
  'the wallet takes the place of a card, subscribes with one press, and is not asked twice',
  { clock, phone: { hasWallet: 'true' } },
  async (tools) => {
    const { page, press, pressTwice, sees, service } = tools;
    await reachesPayment(tools);
    await press('Credit Card');
    await savesCard(page);
    await sees(ON_FILE);
    await pressTwice('Edit: Payment');
    await press('Google Pay');
    // The saved card is still on file, but with the wallet chosen the ordinary button must not be
    // offered beside it.
    assert.equal(await page.getByRole('button', { name: 'Subscribe' }).count(), 0);
    // Here the coupon is refused by the subscription request, not by the check before it, so the
    // wallet has already been used when the refusal comes.
    await service.fail({
      path: '/api/subscription',
      status: 400,
      code: 'coupon-expired',
      times: 1,
    });
    await paysWithWallet(page);
    await sees(DROPPED);
    await sees('$86.43');
    // The second attempt goes through the ordinary button. If the wallet had to be asked again,
    // this step would not be enough.
    await subscribes(page);
    assert.equal((await isSubscribedOnce(tools)).coupon_code, undefined);
  },
);

journey(
  'a customer who comes back a week later finds her card, and a date that is open',
  { clock, window: { width: 320, height: 568 } },
  async (tools) => {
    const { page, press, sees, service } = tools;
    await reachesPayment(tools);
    // The card is still being saved while she goes back and returns. The progress bar has to be
    // there again on her return, and the card has to appear without a second save.
    const letItArrive = await holdBack(page, '**/api/card');
    await savesCard(page);
    await page.getByRole('progressbar').first().waitFor();
    await press('Back');
    await confirmsDelivery(page);
    await sees(HOW_TO_PAY);
    await page.getByRole('progressbar').first().waitFor();
    letItArrive();
    await sees(ON_FILE);
    await page.reload();
    await passesQuestions(tools);
    await sees('Kim Nguyen');
    // Set after the reload and before the payment step, so that the first attempt to read the card
    // there is the one that fails.
    await service.fail({ path: '/api/user/*/card', status: 400, times: 1 });
    await confirmsDelivery(page);
    await sees('We couldn’t load your card');
    await press('Try again');
    await sees(ON_FILE);

    // The service moves from May 4 to May 11 while the page is left as it is. The page still holds
    // May 10, and finds out at the press that this day is gone.
    await service.control('POST', 'clock', { forward: { days: 7 } });
    await subscribes(page);
    await sees('Sunday (May 17)');
    const gone = page.getByText(/on Sunday, May 10\. Your first box comes on Sunday, May 17\.$/);
    await gone.waitFor();
    // An element counts as visible for Playwright even when it lies below the edge of the window.
    // In a window only 568 pixels high the notice has to be brought into sight, so its lower edge
    // is measured.
    await page.waitForFunction(
      (box) => box && box.getBoundingClientRect().bottom < window.innerHeight,
      await gone.elementHandle(),
    );
    await confirmsDelivery(page);
    await sees(HOW_TO_PAY);
    await subscribes(page);
    assert.equal((await isSubscribedOnce(tools)).initial_cycle_date, '2026-05-17');
    // One card was sent in spite of the step back, the reload and the second attempt to read it.
    assert.equal((await sentTo(service, 'POST', '/api/card')).length, 1);
  },
);

journey(
  'ready-to-eat meals are not sold to an address where they do not go',
  { clock },
  async (tools) => {
    const { page, sees, press, service } = tools;
    await openQuestionnaire(tools);
    await answerForReadyToEat(tools);
    await createsAccount(page);
    await entersDelivery(page, '12 Robson');
    await sees('Monday (May 11)');
    await confirmsDelivery(page);
    await sees('This plan isn’t available at your address');
    await savesCard(page);
    // A card is saved, so only the address stands in the way. The empty list at the end shows that
    // this press sent no subscription.
    await subscribes(page);
    await press('Choose another plan');
    await sees(QUESTIONS.kind);
    // The other kind of meal is already chosen when the question opens again, although she had
    // answered with ready-to-eat.
    await page.getByRole('radio', { name: /Ready-to-cook/, checked: true }).waitFor();
    assert.deepEqual(await service.requests('/api/subscription'), []);
  },
);
