/*
 * Checks the app as a whole: in the phone that a wide window draws around it, and on its own while
 * slow answers come in. On a wide window the app runs in an iframe, so its texts are looked up
 * through `frameLocator`, while the switches belong to the page around it. The last journey has no
 * such frame and compares positions before and after an answer is let through.
 */
import assert from 'node:assert/strict';

import type { Locator } from 'playwright-core';

import { holdBack } from '../kit/holdBack.ts';
import { journey } from '../kit/journey.ts';
import { phoneOf } from '../kit/phone.ts';

journey(
  'on a wide window the app stands in a phone, with switches beside it',
  { scenario: 'guest', window: { width: 1280, height: 680 } },
  async ({ page, press, sees }) => {
    const phone = page.frameLocator('iframe');
    await phone.getByText('My Menu').waitFor();
    const historyLength = () => page.evaluate(() => history.length);
    // Taken once the app is drawn, so that only the switches pressed from here on could add to the
    // history.
    const before = await historyLength();

    await press('Français');
    await phone.getByText('Mon Menu').waitFor();

    await press(/^card expired/);
    await sees('camille@example.com');
    // The language was chosen for the customer before, and has to stay when another one takes
    // over.
    await phone.getByText('Mon Menu').waitFor();
    // The browser's back button would lead to an empty phone.
    assert.equal(await historyLength(), before);

    // Whoever scrolls on at the end of Home scrolls the page around it.
    await page.evaluate(() => scrollTo(0, document.body.scrollHeight));
    const { y, height } = (await page.locator('iframe').boundingBox()) ?? assert.fail();
    // The whole phone has to be in the window: from 20 with a height of 640 it ends at 660 and
    // passes, while a top of -10 fails.
    assert(y >= 0 && y + height <= 680, `The phone is drawn from ${y} to ${y + height}`);
  },
);

journey(
  'one press beside the phone logs a customer in, whoever was there before',
  { scenario: 'newcomer and subscriber', window: { width: 1280, height: 680 } },
  async ({ page, service, press, pressTwice }) => {
    const phone = page.frameLocator('iframe');
    // The app in another tab keeps its hold on what both of them share.
    const otherTab = await page.context().newPage();
    await otherTab.goto(service.address);
    await otherTab.frameLocator('iframe').getByText('My Menu').waitFor();
    // Somebody else is logged in first and goes on inside the phone, so the later press has a
    // former customer to replace.
    await press('alex@example.com');
    await press(phone.getByText('See the plans'));
    await press('Français');
    await pressTwice('camille@example.com');
    await phone.getByText('Bonjour Camille,').waitFor();
  },
);

journey(
  'when the clock is moved in the controls, the app lives in that time',
  { window: { width: 1280, height: 900 } },
  async ({ page, service, press }) => {
    await page.frameLocator('iframe').getByText('My Menu').waitFor();
    const controls = await page.context().newPage();
    await controls.goto(`${service.address}/control`);
    await press(controls.getByRole('button', { name: 'A week later' }));
    // The first frame is the page itself, the second one the phone.
    const [, phone] = page.frames();
    assert(phone);
    const sixDays = 6 * 24 * 60 * 60 * 1000;
    // The limit is reckoned by the test's own clock, and compared with the clock inside the phone.
    // A week later is a day beyond it, and an unmoved clock stays far below.
    await phone.waitForFunction((then) => Date.now() > then, Date.now() + sixDays);
    await page.frameLocator('iframe').getByText('My Menu').waitFor();
  },
);

journey(
  'the cart and the menu stand where they will stand, while slow answers come in',
  { scenario: 'discount over four boxes', clock: '2026-05-04T12:00-04:00' },
  async ({ page, logsIn, press, sees }) => {
    const phone = phoneOf(page);
    const topOf = async (part: Locator) => (await part.boundingBox())?.y;
    const week = page.getByTestId('weekly-summary');
    // Looked up anew at each measurement, so it finds the placeholder first and the loaded cart
    // later, in the same place.
    const cartBelowItsHeader = page.getByTestId('cart-screen').locator('> *').last();
    await logsIn();
    await phone.keeps('2026-05-12');
    await phone.keeps('homeBanners');

    // Has to be in place before the reload, or the answer could arrive before the first
    // measurement.
    const letCouponCome = await holdBack(page, /\/api\/coupon\/user\//);
    await page.reload();
    await press('My Menu');
    await sees("What's in your box");
    const menuTop = await topOf(week);
    letCouponCome();
    await sees('You are getting 30% off');
    // Measured only after the discount is shown, since before that nothing could have moved yet.
    assert.equal(await topOf(week), menuTop);

    // The `$` holds back the cart itself, but no request for a path below it.
    const letCartCome = await holdBack(page, /\/api\/cart\/\d+$/);
    await page.reload();
    await page.getByRole('tab').first().waitFor();
    await phone.opens('Cart');
    // The placeholder proves that the cart has not come yet when its position is taken.
    await page.getByTestId('cart-screen-skeleton').waitFor();
    const cartTop = await topOf(cartBelowItsHeader);
    letCartCome();
    await sees(/more for FREE delivery!$/);
    assert.equal(await topOf(cartBelowItsHeader), cartTop);
  },
);
