/*
 * Checks that the app recovers by itself from requests that failed. The first three journeys log
 * in once, save the browser's storage and restart the app from it in contexts of their own: one
 * undisturbed run records the requests and the words of each page, then parallel runs each fail a
 * share of those requests and must end with the same words. This works because requests are
 * compared by a simplified name and pages are read only when traffic has settled. The last two
 * journeys cover a single failed content request on the page in front, and a lost network.
 */
import assert from 'node:assert/strict';
import { setTimeout as wait } from 'node:timers/promises';

import type { BrowserContext, Page, Request } from 'playwright-core';

import { journey } from '../kit/journey.ts';
import { PATIENCE } from '../kit/person.ts';
import { phoneOf } from '../kit/phone.ts';
import { clock } from '../menu/menu.ts';
import { asCustomer } from '../plans/amounts.ts';
import { opensInAccount } from '../subscription/account.ts';

const KNOWN = 'camille@example.com';
const opensTab = (screen: string) => (page: Page) => phoneOf(page).opens('MainTabs', { screen });

const PAGES: Readonly<Record<string, (page: Page) => Promise<unknown>>> = {
  Home: opensTab('HomeTab'),
  'My Menu': opensTab('MyMenuTab'),
  cart: (page) => phoneOf(page).opens('Cart'),
  account: (page) => opensInAccount(page, 'UserAccount'),
  subscriptions: (page) => opensInAccount(page, 'UserSubscriptions'),
};
const REACTIVATION = {
  reactivation: (page: Page) => opensInAccount(page, 'Reactivation'),
};

/** What was asked, whoever asks: "GET /api/user/#/card". Contents are known by their query. */
function nameOf(request: Request): string {
  // Ids of three or more digits become "#", so /api/user/1234/card gives /api/user/#/card, while a
  // shorter number stays. Of the search parameters only `query` counts: requests that differ in
  // others share a name, and with it a single failure.
  const { pathname, searchParams } = new URL(request.url());
  const query = searchParams.get('query') ?? '';
  return `${request.method()} ${pathname.replace(/\d{3,}/g, '#')} ${query.replace(/\s+/g, ' ')}`;
}

/** The time that is left for an offer runs down meanwhile. */
async function wordsOf(page: Page): Promise<string> {
  const text = await page.evaluate(() => document.body.innerText);
  // White space is collapsed first, so that a countdown still matches when a line break parts it
  // from its words: "12:34 to use" becomes "a while to use".
  return text.replace(/\s+/g, ' ').replace(/\d\d:\d\d to use/, 'a while to use');
}

/** In milliseconds. By then the requests that follow from an answer have been sent. */
const QUIET_TIME = 600;

/** Waits until nothing has been on its way for a while. */
async function rests(page: Page): Promise<void> {
  const onTheirWay = new Set<Request>();
  // Starting from now makes even a page that asks for nothing wait the full quiet time. This is
  // the time of the test process, which the page's installed clock doesn't touch.
  let since = Date.now();
  const begins = (request: Request) => onTheirWay.add(request);
  const ends = (request: Request) => {
    onTheirWay.delete(request);
    since = Date.now();
  };
  page.on('request', begins).on('requestfinished', ends).on('requestfailed', ends);
  while (onTheirWay.size > 0 || Date.now() - since < QUIET_TIME) await wait(50);
  page.off('request', begins).off('requestfinished', ends).off('requestfailed', ends);
}

/** The number of runs. In each of them other requests fail once. */
const HANDS = 4;

for (const [who, scenario, hasCancelled, pages] of [
  ['a subscriber', 'subscriber with three weeks', false, PAGES],
  ['a former subscriber', 'former subscriber', false, { ...PAGES, ...REACTIVATION }],
  ['a former subscriber to ready meals', 'ready-to-eat plan', true, { ...PAGES, ...REACTIVATION }],
] as const) {
  journey(
    `${who} reads the same in the end, whatever failed once at the start`,
    { scenario, clock },
    async ({ page, service, logsIn }) => {
      // This scenario begins with a running plan, so it is cancelled at the service before the app
      // logs in and reads it.
      if (hasCancelled) await (await asCustomer(service, KNOWN)).cancels();
      await logsIn(KNOWN);
      await rests(page);
      const saved = await page.context().storageState({ indexedDB: true });

      /** Starts the app anew, on a line on which `fails` says what gets no answer. */
      async function starts(fails: (name: string) => boolean): Promise<[Page, BrowserContext]> {
        const context = await page.context().browser()?.newContext({
          viewport: page.viewportSize(),
          locale: 'en-CA',
          timezoneId: 'America/Toronto',
          storageState: saved,
        });
        assert.ok(context);
        context.setDefaultTimeout(PATIENCE);
        // Only calls for data can fail; whatever else the page loads passes, or the app couldn't
        // start at all. A failed call is answered here with 503 and doesn't reach the service.
        await context.route(/:\d+\/(api\/|content\/graphql|remote-config)/, (route) =>
          fails(nameOf(route.request())) ? route.fulfill({ status: 503 }) : route.continue(),
        );
        const restarted = await context.newPage();
        await restarted.clock.install({ time: clock });
        await restarted.goto(service.address);
        await rests(restarted);
        return [restarted, context];
      }

      const asked = new Set<string>();
      // `add` returns the set, which is truthy, so the negation notes the name and fails nothing.
      const [normal, line] = await starts((name) => !asked.add(name));
      const words: Record<string, string> = {};
      // A copy, because `asked` goes on growing while the pages are opened below.
      const atTheStart = [...asked];
      for (const [name, opens] of Object.entries(pages)) {
        await opens(normal);
        await rests(normal);
        words[name] = await wordsOf(normal);
      }
      await line.close();

      async function agrees(hand: number) {
        // Deals the names out in turn: of ten, run 1 gets places 1, 5 and 9. Together the runs
        // cover every name once.
        const toFail = new Set(atTheStart.filter((_, place) => place % HANDS === hand));
        // `delete` is true only the first time, so a name fails once and its next request goes
        // through.
        const [restarted, badLine] = await starts((name) => toFail.delete(name));
        // Requests that depend on an answer are sent, and fail, only after it has come.
        for (let left = Infinity; toFail.size < left;) {
          left = toFail.size;
          await phoneOf(restarted).comeBack();
          await rests(restarted);
        }
        for (const [name, opens] of Object.entries(pages)) {
          await opens(restarted);
          const until = Date.now() + PATIENCE;
          // A page may still be repeating a request, so its words get time to match; the assertion
          // then reads them afresh and shows the difference if they never did.
          while ((await wordsOf(restarted)) !== words[name] && Date.now() < until) await wait(50);
          assert.equal(await wordsOf(restarted), words[name], `${name}, run ${hand}`);
        }
        await badLine.close();
      }
      await Promise.all(Array.from({ length: HANDS }, (_, hand) => agrees(hand)));
    },
  );
}

journey(
  'what the page in front could not read comes while she looks at it',
  { scenario: 'former subscriber', clock },
  async ({ page, service, logsIn, press, sees }) => {
    await logsIn();
    await press('Accept offer');
    await sees('**** **** **** 4242');
    const banners = { path: '/content/*', containing: 'thankyou-page' };
    // Set only now, so that logging in and accepting the offer can't use up the one failure. The
    // next request for the same content succeeds.
    await service.fail({ ...banners, status: 503, times: 1 });
    await press('Reactivate');
    await sees('Bon Appetit!');
    await sees('Good to know');
    // Exactly one: content that is read again must not be shown twice.
    assert.equal(await page.getByText('We pack your box').count(), 1);
  },
);

journey(
  'after a minute without a network, her box comes by itself',
  { scenario: 'subscriber with three weeks', clock },
  async ({ page, logsIn, press, sees }) => {
    await logsIn();
    await press('My Menu');
    await sees('Mild Butter Chicken');
    // A phone tells the app in another way: phone/app.test.tsx.
    const browser = await page.context().newCDPSession(page);
    // Without delay or limits on speed (-1 turns them off), `offline` is all that changes.
    const loseNetwork = (offline: boolean) =>
      browser.send('Network.emulateNetworkConditions', {
        offline,
        latency: 0,
        downloadThroughput: -1,
        uploadThroughput: -1,
      });
    await loseNetwork(true);
    await press(/May 19/);
    await sees('We couldn’t load your box');
    // Runs the timers of that minute while there is still no network. Nothing is pressed after it
    // returns, so the box can only come through the app's own doing.
    await page.clock.runFor(60_000);
    await loseNetwork(false);
    await sees('Cheddar Smash Burgers');
  },
);
