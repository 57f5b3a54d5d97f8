/*
 * Walks through the account and the rewards as a customer does, in two kinds of journeys. The
 * tours call `inspects` on screen after screen, which only collects what it finds, and
 * `findsNoBarrier` at the end makes the journey fail. The keyboard journeys fail at the very step
 * where the focus goes astray. Steps build on each other: most start from the page, the login or
 * the dialog that the step before left behind.
 */
import { setTimeout as wait } from 'node:timers/promises';

import { journey } from '../kit/journey.ts';
import { phoneOf } from '../kit/phone.ts';
import { clock } from '../menu/menu.ts';
import { dayField, opensInAccount } from '../subscription/account.ts';
import { inspectionOf } from './inspection.ts';
import { isFocusInSight, keyboardOf } from './keyboard.ts';

const SMALL = { width: 320, height: 568 };

journey(
  'no barrier stands in the pages of the account',
  { scenario: 'discount over four boxes', clock, window: SMALL },
  async ({ page, logsIn, press, types }) => {
    // One inspection serves the whole tour, because the list of findings belongs to it. A second
    // one would start with an empty list of its own.
    const { inspects, findsNoBarrier } = inspectionOf(page);
    // The account and the address form are looked at before the login too, so these steps can't
    // move below `logsIn`.
    await press('Account');
    await inspects('Your kitchen, your way');
    await opensInAccount(page, 'ChangeDeliveryAddress');
    await inspects('Postal code');
    await press('Close');
    await press('Home');
    await logsIn();
    await press('Account');
    await inspects('About Vessimo');
    await press(/^Profile/);
    await inspects('Type of residence');

    await opensInAccount(page, 'Wallet');
    await inspects('1 out of 4 used');
    await press('Details');
    await inspects('Your discount');
    await press(/Discount applied this week!/);
    await inspects('Get 30% off your meals today!');
    await phoneOf(page).pressBack();

    await opensInAccount(page, 'UserPayment');
    await inspects('**** **** **** 4242');
    await press('Edit');
    await press('Use my delivery address');
    await inspects('Street address');

    await opensInAccount(page, 'GiftCard');
    // Nothing is typed yet, so this brings up the message about an invalid code, and the form is
    // inspected with its error before it is used properly.
    await press('Redeem');
    await inspects('Please input a valid gift card code');
    await types('Enter your code', 'GIFT-25');
    await press('Redeem');
    await inspects('Redeem another gift card');

    await opensInAccount(page, 'Settings');
    await inspects('Push Notifications');
    await press(/^Privacy Delete/);
    await inspects('Unsubscribe');
    await press('Delete account');
    await inspects('Confirm');
    await press('Confirm');
    await inspects(/^We have received your request/);
    await phoneOf(page).pressBack();
    await press('Unsubscribe');
    await inspects('Cancel my subscription');
    await press('Cancel my subscription');
    // The chat stands in a frame, which locators of the page itself don't look into. Hence a
    // locator that goes through the frame instead of a text.
    await inspects(page.frameLocator('iframe').getByRole('log'));
    findsNoBarrier();
  },
);

journey(
  'with the keyboard, “Back” leads to the line of the account that opened the page',
  { scenario: 'subscriber with three weeks', clock, window: SMALL },
  async ({ page, logsIn, press }) => {
    const { presses, isOn } = keyboardOf(page);
    // Only visible buttons count, so one of the same name on a covered page isn't mistaken for it.
    const button = (name: RegExp) => page.getByRole('button', { name }).filter({ visible: true });
    // Waits until the line is out of view, or gone, before it goes on. Otherwise the next Tab
    // could still land on the page that is being left.
    const opens = async (name: RegExp) => {
      await presses(button(name));
      await button(name).waitFor({ state: 'hidden' });
    };
    // Having the focus is not enough: the line must also be uncovered and show its ring. This is
    // polled, as the page may still be moving.
    const goesBackTo = async (name: RegExp) => {
      await presses(button(/^Back$/));
      await isOn(button(name));
      await page.waitForFunction(isFocusInSight);
    };
    await logsIn();
    await press('Account');
    await opens(/^Profile/);
    await goesBackTo(/^Profile/);
    await opens(/^Our packaging/);
    // It gets the focus a moment later. A Tab that comes just then would lead past it, into the web page.
    await isOn(button(/^Back$/));
    await goesBackTo(/^Our packaging/);

    await opens(/^Settings/);
    await opens(/^Privacy/);
    // Two pages on, the browser has forgotten the line itself.
    await page.requestGC();
    // Goes back in the reverse order of opening: first to the line in the settings, then to the
    // one in the account.
    await goesBackTo(/^Privacy/);
    await goesBackTo(/^Settings/);

    const earnCredits = page.getByTestId('earn-credits');
    await presses(earnCredits);
    await presses(button(/^Back$/));
    await isOn(earnCredits);

    // Beneath the page that this opens lies one that nobody has seen yet. After the tabs, “Back” leads there.
    await presses(earnCredits);
    // The detour over another tab ends where it began, but it changes where “Back” leads.
    for (const name of ['Account', 'Kindrell']) await presses(page.getByRole('tab', { name }));
    await presses(button(/^Back$/));
    // No control on this page has had the focus before, so there is none to return to. The focus
    // is expected on the cart instead.
    await isOn(page.getByLabel(/^Cart, /));
  },
);

journey(
  'a text field that a page was left with doesn’t get the focus back',
  { scenario: 'subscriber with three weeks', clock },
  async ({ page, logsIn, press }) => {
    const { reaches, isOn } = keyboardOf(page);
    await logsIn();
    await opensInAccount(page, 'GiftCard');
    await reaches(page.getByLabel('Enter your code'));
    // Leaves while the field still has the focus, which is the case in question.
    await opensInAccount(page, 'Settings');
    await press('Back');
    // It would call up the keyboard of a touch screen.
    await isOn(page.getByRole('button', { name: 'Back', exact: true }));
  },
);

journey(
  'no barrier meets a customer who changes a subscription, cancels it and comes back',
  // A Thursday, on which a change to Monday costs a delivery and is asked about.
  { scenario: 'western province', clock: '2026-05-07T12:00-04:00' },
  async ({ page, logsIn, press }) => {
    // The tour changes, cancels and takes up the same subscription again, so its three parts have
    // to keep this order.
    const { inspects, findsNoBarrier } = inspectionOf(page);
    const phone = phoneOf(page);
    await logsIn();
    await opensInAccount(page, 'ChangeDeliveryAddress');
    await inspects('Edit my address');
    await phone.opens('DeliveryDateModal');
    await inspects(dayField(page));
    await phone.pressBack();

    await opensInAccount(page, 'UserSubscriptions');
    await inspects('3 recipes');
    await press('Edit');
    await inspects('Number of servings');
    await press(dayField(page));
    await inspects('Monday');
    await press('Monday');
    await press('Save');
    await inspects('Confirm delivery day change');
    // Closes the question without confirming the new day.
    await press(page.getByTestId('reschedule-modal__close'));

    await opensInAccount(page, 'CancelSubscriptionBenefits');
    await inspects('Maybe this is enough');
    await press('No thanks, I prefer to cancel');
    await press('Other');
    await inspects(/other reasons/);
    await press('Continue');
    await inspects('Your subscription has been cancelled');

    await opensInAccount(page, 'Reactivation');
    await inspects('What people say at the table');
    // Each step is opened by its name, so no form has to be filled in to reach the next. `as
    // const` keeps each pair a tuple; without it, `step` could be a pattern as well as a name for
    // the compiler.
    for (const [step, sign] of [
      ['ReactivationPlanSelection', /^How many servings/],
      ['ReactivationUpdateAddress', 'Street address'],
      ['ReactivationUpdatePayment', 'Secured Payments'],
    ] as const) {
      await opensInAccount(page, step);
      await inspects(sign);
      // Leads back to the page with “Reactivate”, which is pressed after the last round.
      await phone.pressBack();
    }
    await press('Reactivate');
    await inspects('Good to know');
    findsNoBarrier();
  },
);

journey(
  'no barrier stands in the rewards',
  { scenario: 'friends invited', clock, window: SMALL },
  async ({ page, logsIn, press, types }) => {
    const { inspects, findsNoBarrier } = inspectionOf(page);
    const phone = phoneOf(page);
    // The rewards and the offer above them are seen without a login first, then again with one.
    await press('Kindrell');
    await inspects('See the plans');
    await phone.opens('UpsellModal');
    await inspects(page.getByTestId('upsell-modal-primary-button'));
    await phone.pressBack();
    await press('Home');
    await logsIn();
    await press('Kindrell');
    await inspects('Give $40, get $25');

    await press(/^Treat a friend to dinner/);
    await press('Discounts shared with friends');
    await inspects('Remind');
    await press('More information');
    await inspects(/^Once your referral has signed up/);
    await phone.pressBack();
    await types('Your friend’s email', 'kim@example.com');
    await press('Send');
    await inspects(/^Congrats!/);
    // The page scrolls smoothly until the header no longer hides them.
    const congratulations = page.getByText('Free meal boxes');
    // Measured from the top of the window: at 40 it waits on, at 57 it goes on. An element without
    // a box counts as 0 and is waited for too. The pause is Node's own timer, so the page's clock
    // has no say in it.
    while (((await congratulations.boundingBox())?.y ?? 0) <= 56) await wait(50);

    await phone.pressBack();
    await press(/^Free boxes to give/);
    await inspects('Referral Program');
    await phone.opens('RatingsConfirmationModal');
    await inspects('Continue Shopping');
    findsNoBarrier();
  },
);
