/*
 * Opens the wallet in the account and checks discounts, the sheet with their details, and credit.
 * Two journeys follow a discount over four boxes, through a failed load and through a skipped
 * week; the third has no coupon and watches that a late banner moves nothing. Requests are counted
 * at the service where the screen can't show a needless one.
 */
import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import { holdBack } from '../kit/holdBack.ts';
import { journey } from '../kit/journey.ts';
import { phoneOf } from '../kit/phone.ts';

/** A Monday. The week of March 17 is the skipped one. */
const clock = '2026-03-02T12:00-05:00';
const FOUR_BOXES = { scenario: 'discount over four boxes', clock };

/**
 * With initial: false the account's first screen lies beneath the wallet, so there is a way back.
 */
const openWallet = (page: Page) =>
  phoneOf(page).opens('MainTabs', {
    screen: 'AccountTab',
    params: { screen: 'Wallet', initial: false },
  });

journey('a discount over four boxes comes through a failure', FOUR_BOXES, async (tools) => {
  const { page, logsIn, press, sees, missesSight, service } = tools;
  await service.fail({ path: '/api/order/user/*/coupon/*', status: 400 });
  await logsIn();
  await openWallet(page);
  await sees('We couldn’t load your discounts');

  await service.control('DELETE', 'faults');
  await press('Try again');
  await sees('1 out of 4 used');
  await press('Details');
  await press(/Discount applied this week!/);
  await sees('Get 30% off your meals today!');
  await sees('Delivery 2 (Up to $40)');
  await press('Select meals');
  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor();
  await missesSight('How it works');
});

journey('the sheet takes a skipped week back, and opens again', FOUR_BOXES, async (tools) => {
  const { page, logsIn, press, sees, missesSight, service } = tools;
  await logsIn();
  await press('My Menu');
  // The skipped week is chosen in the menu first; the sheet then offers to unskip it.
  await press(/(Mar|March)\.? 17/);
  await openWallet(page);
  await press('Details');
  await sees('You are eligible!');
  await press('Unskip & select meals');
  await service.answered('/api/cart/user/*/unskip');
  await missesSight('Your discount');

  await openWallet(page);
  await press('Details');
  await press(/Discount applied this week!/);
  await sees('How it works');
  // Opening the sheet again must not unskip a second time.
  assert.equal((await service.requests('/api/cart/user/*/unskip')).length, 1);
});

journey(
  'a subscriber without a coupon is shown their credit and how to earn more',
  { scenario: 'subscriber with three weeks', clock },
  async ({ page, logsIn, sees, service }) => {
    // Set before login, so that no request for the banner slips through.
    const letBannersCome = await holdBack(page, /content.*wallet-and-offers/);
    await logsIn();
    await openWallet(page);
    await sees('$12.50');

    // The banner above it comes later, and must not push the button away.
    const place = async () =>
      (await page.getByRole('button', { name: 'Shop now' }).boundingBox())?.y;
    const before = await place();
    // Makes sure that the first measurement was taken without the banner.
    assert.equal(await page.getByText('Your credits come off your next box').count(), 0);
    letBannersCome();
    await sees('Your credits come off your next box');
    assert.equal(await place(), before);
    await sees('Earn Credits');
    const paths = (await service.requests('/api/coupon/*')).map(({ path }) => path);
    // Lists any coupon request other than the default one and the user's own; there must be none.
    assert.deepEqual(
      paths.filter((path) => !/^\/api\/coupon\/(default|user\/\d+)$/.test(path)),
      [],
    );
  },
);
