/*
 * Tests what a customer is told when the service has carried out a change but its answer is lost.
 * One table holds the changes, each with the request it concerns and a walk from the start to the
 * last words read. The loop at the end makes a journey of each: it sets the fault, takes the walk,
 * and then looks at what the service received. A change passes only if the screen tells the truth
 * and the request arrived exactly once.
 */
import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import { opensCard, SUBSCRIBER } from '../account/accountTab.ts';
import { open, rowOf } from '../deliveries/places.ts';
import { journey } from '../kit/journey.ts';
import type { Person } from '../kit/person.ts';
import { phoneOf } from '../kit/phone.ts';
import type { Service } from '../kit/service.ts';
import { CARDS, entersCard } from '../payment/card.ts';
import { choosesDay, opensInAccount, PROBLEM } from '../subscription/account.ts';

type Tools = Person & { page: Page; service: Service };

interface Change {
  name: string;
  scenario?: string;
  /**
   * Names both the request whose answer gets lost and the requests counted afterwards, so it must
   * match nothing else that the walk sends.
   */
  path: string;
  /** From the start of the app to what the customer reads in the end. */
  walk: (tools: Tools) => Promise<void>;
}

/** The service makes each of these changes, and none of its answers arrives. */
const CHANGES: Change[] = [
  {
    name: 'a skip is shown, and the second half of a double press does not take it back',
    path: '/api/cart/user/*skip',
    async walk({ page, logsIn, pressTwice, canPress }) {
      await logsIn();
      await open(page, 'ManageFutureDeliveries');
      const row = rowOf(page, '2026-05-12');
      // The first press turns the button into its opposite, so the second one lands where "Unskip"
      // is about to stand. The row must stay skipped, and the button must be usable again
      // afterwards.
      await pressTwice(row.getByRole('button'), {
        outcome: () => row.getByText('Delivery Skipped').waitFor(),
      });
      await canPress(row.getByRole('button', { name: /^Unskip/ }));
    },
  },
  {
    name: 'a gift card is confirmed at the next try, when the network has died with it',
    path: '/api/giftcard/*',
    async walk(tools) {
      const { page, service, press, sees, types } = tools;
      await opensCard(tools, /^Redeem a gift card/);
      await types('Enter your code', 'GIFT-25');
      // The Account tab has read it too.
      await service.answered('/api/user/*/credit', 2);
      // The statuses are given out in order, a 200 and then a 503. A read still under way from
      // before would use up the first, which is why two answers are awaited above.
      await service.fail({ path: '/api/user/*/credit', statuses: [200, 503] });
      await press('Redeem');
      await sees(PROBLEM);
      await press('Redeem');
      await sees('$25.00 credits have been added to your account!');
      await phoneOf(page).pressBack();
      // The card's $25.00 is counted once on top of $12.50. Counted for both presses it would read
      // $62.50.
      await sees('Store Credit: $37.50');
    },
  },
  {
    name: 'another card is shown as the one on file',
    path: '/api/card/*',
    async walk({ page, logsIn, press, sees }) {
      await logsIn();
      await opensInAccount(page, 'UserPayment');
      await press('Edit');
      await entersCard(page, CARDS.good);
      await press('Save');
      await sees('**** **** **** 4444');
    },
  },
  {
    name: 'another day is saved, and shown as soon as the account can be read',
    path: '/api/subscription/*/delivery-day/*',
    async walk({ page, service, logsIn, press, sees }) {
      await logsIn();
      await opensInAccount(page, 'EditFlexSubscription');
      await choosesDay(page, 'Friday');
      // Set just before the save, so that the account fails to load after it. The customer must
      // hear that the day is saved although the page could not refresh, and coming back to the app
      // brings the new day.
      await service.fail({ path: '/api/user', statuses: [200, 503] });
      await press('Save');
      await sees(/^That’s saved, but we couldn’t refresh your account/);
      await phoneOf(page).comeBack();
      await opensInAccount(page, 'UserSubscriptions');
      await sees('Friday');
    },
  },
  {
    name: 'a cancellation is confirmed',
    path: '/api/user/*/cancel',
    async walk(tools) {
      const { page, press, sees } = tools;
      await opensCard(tools, /^Subscriptions/);
      await press('Cancel subscription');
      await press('No thanks, I prefer to cancel');
      await press('It is out of my budget');
      await press('Continue');
      await sees('Your subscription has been cancelled');
      await phoneOf(page).pressBack();
      await sees('Reactivate');
    },
  },
  {
    name: 'stars are thanked for',
    scenario: 'delivery to rate',
    path: '/api/v2/ratings/save',
    async walk({ page, logsIn, press, sees }) {
      await logsIn();
      await press(page.getByRole('radio', { name: '2 Stars' }).first());
      await press('Save & continue');
      await sees('Thank you for helping us out!');
    },
  },
  {
    name: 'the last free box is announced as sent',
    scenario: 'friends invited',
    path: '/api/user/*/promotion/freebox',
    async walk({ logsIn, press, sees, types }) {
      await logsIn();
      await press('Kindrell');
      await press(/^Free boxes to give: 1/);
      await types('Email address', 'lou@example.com');
      await press('Send');
      await sees(/^Congrats! 1 free meal box/);
    },
  },
];

for (const { name, scenario = SUBSCRIBER.scenario, path, walk } of CHANGES) {
  journey(`without its answer, ${name}`, { ...SUBSCRIBER, scenario }, async (tools) => {
    // Comes before the walk, because the walk includes the login and everything after it.
    await tools.service.fail({ path, answer: 'lost' });
    await walk(tools);
    const sent = await tools.service.requests(path);
    // One request with status 200 means that the service made the change, and that the app did not
    // send it again for want of an answer. This holds for the gift card too, although its button
    // is pressed twice.
    assert.deepEqual(
      sent.map(({ status }) => status),
      [200],
    );
  });
}
