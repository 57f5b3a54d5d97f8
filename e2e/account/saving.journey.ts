/*
 * Drives a table of forms through slow saves and checks that the app ends up showing what the
 * service holds. `FORMS` describes each form as data, and the two loops at the end turn its
 * entries into journeys. The first loop holds a request back three times, for a customer who
 * stays, one who leaves the form and one who signs out, and lets it through only then. The second
 * takes the entries with `reopens` and checks that a reopened form waits for the save already
 * under way. The turns of one journey share one service, so each begins with what the last one
 * left.
 */
import assert from 'node:assert/strict';

import { choosesStreet, addressField } from '../address/form.ts';
import { holdBack } from '../kit/holdBack.ts';
import { journey } from '../kit/journey.ts';
import { personAt, type Person } from '../kit/person.ts';
import { phoneOf } from '../kit/phone.ts';
import type { Service } from '../kit/service.ts';
import { cardField, entersCard } from '../payment/card.ts';
import { asCustomer } from '../plans/amounts.ts';
import { choosesDay, dayField, opensInAccount } from '../subscription/account.ts';
import { SUBSCRIBER } from './accountTab.ts';
import type { Locator, Page } from 'playwright-core';

/**
 * `opens` runs at the start of each of the three turns, so it must work from wherever the last
 * turn ended, even from a form that a refusal has left open.
 */
interface Form {
  /**
   * Without it the journey starts as `SUBSCRIBER`. Only the first loop reads it.
   */
  start?: { scenario: string; clock?: string };
  opens: (page: Page, service: Service) => Promise<unknown>;
  /** Opens the form once more. Only for those that then show the save that still runs. */
  reopens?: (page: Page, person: Person) => Promise<unknown>;
  /** Enters a value, and does what leads to the request that is held back. */
  changes: (page: Page, value: string, person: Person) => Promise<void>;
  /** One of its fields. */
  field: (page: Page) => Locator;
  request: string;
  /** The page that shows the value, and how. */
  seenAt?: string;
  /**
   * Turns the entered value into the words on `seenAt`. Without it the value itself is looked for.
   */
  looks?: (value: string) => string | RegExp;
  /** For what no page shows. */
  isHeld?: (value: string, service: Service) => Promise<boolean>;
  /** A restart forgets it. */
  isForOneRun?: boolean;
  /** What a customer who has left the form is told. */
  told?: string | RegExp;
  /**
   * Set once, before the first turn. Without `refusal` it merely shapes an answer, and the form is
   * still expected to save.
   */
  fault?: Parameters<Service['fail']>[0];
  /** For what can be done only once: `fault` refuses it to those who stay or leave, in these words. */
  refusal?: string;
  /** It waits on the phone for the card, and is lost when the customer signs out. */
  isLostAtSignOut?: boolean;
  /** What is entered by a customer who stays, by one who leaves, and by one who signs out. */
  values: readonly [string, string, string];
}

/**
 * Only a card in sight counts, should the document hold the same one in a hidden page.
 */
const recipes = (page: Page, count: string) =>
  page.getByTestId(`plan-recipe-card-${count}`).filter({ visible: true });

const saves = (page: Page) =>
  personAt(page).press(page.getByTestId('update-address-button').last());

/**
 * Shared by two entries that reach the same choice by different pages. `opens` is left out of the
 * type, so that each of them has to give its own.
 */
const ANOTHER_DAY: Omit<Form, 'opens'> = {
  changes: async (page, value, { press }) => {
    await choosesDay(page, value);
    await press('Save');
  },
  field: dayField,
  request: '**/delivery-day/*',
  seenAt: 'UserSubscriptions',
  values: ['Wednesday', 'Thursday', 'Friday'],
};

const FORMS: Record<string, Form> = {
  'contact and address': {
    opens: (page) => phoneOf(page).opens('EditDelivery'),
    reopens: (page) => phoneOf(page).opens('EditDelivery'),
    changes: async (page, value) => {
      await addressField(page, 'deliveryInstructions').fill(value);
      await saves(page);
    },
    field: (page) => addressField(page, 'deliveryInstructions'),
    request: '**/api/address/*',
    seenAt: 'UserProfile',
    values: ['Ring twice', 'Ask for Ann', 'Side door'],
  },
  'a move that needs the card': {
    opens: (page) => phoneOf(page).opens('EditDelivery'),
    // The street comes first and brings up the card form. The request held back is the card's,
    // which is why `field` is the card number and not a field of the address.
    changes: async (page, value, { press }) => {
      await choosesStreet(page, value);
      await saves(page);
      await entersCard(page, '5555555555554444');
      await press('Save');
    },
    field: (page) => cardField(page, 'number'),
    request: '**/api/card/*',
    seenAt: 'UserProfile',
    // More may follow the street on the page, so only the beginning is compared.
    looks: (value) => new RegExp(`^${value}`),
    isLostAtSignOut: true,
    values: ['77 Rue Saint-Denis', '78 Rue Saint-Denis', '79 Rue Saint-Denis'],
  },
  'the card': {
    opens: (page) => opensInAccount(page, 'UserPayment'),
    reopens: (page) => opensInAccount(page, 'UserPayment'),
    changes: async (page, value, { press }) => {
      await press('Edit');
      await entersCard(page, value);
      await press('Save');
    },
    field: (page) => cardField(page, 'number'),
    request: '**/api/card/*',
    seenAt: 'UserPayment',
    // 5555555555554444 is looked for as **** **** **** 4444.
    looks: (value) => `**** **** **** ${value.slice(-4)}`,
    values: ['5555555555554444', '4111111111111111', '4012888888881881'],
  },
  'the delivery day': {
    opens: (page) => opensInAccount(page, 'EditFlexSubscription'),
    ...ANOTHER_DAY,
  },
  'the day that has to be another one': {
    opens: (page) => phoneOf(page).opens('DeliveryDateModal'),
    reopens: (page) => phoneOf(page).opens('DeliveryDateModal'),
    ...ANOTHER_DAY,
  },
  'the plan': {
    opens: (page) => opensInAccount(page, 'EditFlexSubscription'),
    reopens: (page) => opensInAccount(page, 'EditFlexSubscription'),
    changes: async (page, value, { press }) => {
      await press(recipes(page, value));
      await press('Save');
    },
    // 3 is none of the values, so what is pressed in vain is never the card just chosen.
    field: (page) => recipes(page, '3'),
    request: '**/plan/*',
    seenAt: 'UserSubscriptions',
    looks: (value) => `${value} recipes`,
    values: ['4', '2', '5'],
  },
  'a reactivation': {
    async opens(page, service) {
      // Cancels at the service, behind the app's back, and the reload lets the app learn of it.
      // Every turn needs this, since the turn before has reactivated the plan.
      await (await asCustomer(service, 'camille@example.com')).cancels();
      await page.reload();
      // Once this shows, the app knows the former plan, which is selected once.
      await page.getByText('Accept offer').filter({ visible: true }).first().waitFor();
      await opensInAccount(page, 'Reactivation');
    },
    // Goes straight to the page, as a reload like the one in `opens` would break off the request
    // that is still held.
    reopens: (page) => opensInAccount(page, 'Reactivation'),
    changes: async (page, value, { press }) => {
      await opensInAccount(page, 'ReactivationPlanSelection');
      await press(recipes(page, value));
      await press('Update');
      await press('Reactivate');
    },
    // A role query skips hidden elements by default, and then a button that is merely hidden could
    // pass for detached.
    field: (page) => page.getByRole('button', { name: 'Edit: Payment', includeHidden: true }),
    request: '**/api/subscription',
    seenAt: 'UserSubscriptions',
    looks: (value) => `${value} recipes`,
    values: ['4', '2', '5'],
  },
  'a gift card': {
    opens: (page) => opensInAccount(page, 'GiftCard'),
    changes: async (_, value, { press, types }) => {
      await types('Enter your code', value);
      await press('Redeem');
    },
    field: (page) => page.getByLabel('Enter your code'),
    request: '**/api/giftcard/*/redeem',
    seenAt: 'UserAccount',
    // `CREDIT_AFTER` is declared further down, which works because this runs only once the whole
    // module has been evaluated.
    looks: (value) => `Store Credit: $${CREDIT_AFTER[value]}`,
    told: '$50.00 credits have been added to your account!',
    values: ['GIFT-25', 'GIFT-50', 'GIFT-200'],
  },
  'a coupon': {
    start: { scenario: 'former subscriber', clock: SUBSCRIBER.clock },
    opens: (page) => opensInAccount(page, 'ReactivationPlanSelection'),
    changes: async (page, value, { press, types }) => {
      await press(
        page.getByTestId('reactivation-plan-screen').getByText('Change', { exact: true }),
      );
      await types('Enter a promo code', value);
      await press('Apply');
    },
    field: (page) => page.getByTestId('reactivation-plan-screen').getByLabel('Enter a promo code'),
    request: '**/api/coupon/is-valid/*',
    seenAt: 'ReactivationPlanSelection',
    looks: (value) => `(CODE: ${value})`,
    isForOneRun: true,
    // What it offers her otherwise is the one that she has.
    fault: {
      path: '/api/coupon/is-valid/THANKS10',
      body: { code: 'THANKS10', is_valid: true, only_for_old_clients: true },
    },
    told: 'COMEBACK30: This code has been applied.',
    isLostAtSignOut: true,
    values: ['THANKS10', 'COMEBACK30', 'THANKS10'],
  },
  'a forgotten password': {
    start: { scenario: 'newcomer and subscriber' },
    opens: async (page) => {
      await phoneOf(page).opens('MainTabs');
      await phoneOf(page).opens('ForgotPassword');
    },
    changes: async (page, value, { press }) => {
      await page.getByLabel('Enter your email').fill(value);
      await press('Send reset email');
    },
    field: (page) => page.getByLabel('Enter your email'),
    request: '**/*sendOobCode*',
    // Searches the mails of the service as text for the address. `isLostAtSignOut` makes the last
    // check ask for the second address again, not for the third.
    isHeld: async (value, service) =>
      JSON.stringify(await service.control('GET', 'mails')).includes(value),
    told: 'camille@example.com: Email Sent',
    isLostAtSignOut: true,
    values: ['alex@example.com', 'camille@example.com', 'nobody@example.com'],
  },
  'the cancellation': {
    opens: (page) => opensInAccount(page, 'CancelSubscriptionReasons'),
    changes: async (_, value, { press }) => {
      await press(value);
      await press('Continue');
    },
    field: (page) => page.getByLabel('It is time consuming'),
    request: '**/api/user/*/cancel',
    seenAt: 'UserSubscriptions',
    // Does not depend on the reason. Only the third turn gets here, as the first two are refused.
    looks: () => 'Reactivate',
    fault: { path: '/api/user/*/cancel', status: 400, times: 2 },
    refusal: 'We couldn’t cancel your subscription. Please try again.',
    values: ['It is time consuming', 'It is out of my budget', 'There is too much packaging'],
  },
  'the deletion': {
    opens: async (page) => {
      await opensInAccount(page, 'PrivacySettings');
      await opensInAccount(page, 'DeleteAccountConfirmationModal');
    },
    // Nothing is entered here, so the value is the name of the button itself and the same in all
    // three turns.
    changes: (_, value, { press }) => press(value),
    field: (page) => page.getByTestId('delete-account__confirm'),
    request: '**/api/user/*',
    seenAt: 'PrivacySettings',
    looks: () => 'Request to delete account received',
    fault: { path: '/api/user/*', method: 'DELETE', status: 400, times: 2 },
    refusal: 'We couldn’t send your request to delete your account. Please try again.',
    values: ['Confirm', 'Confirm', 'Confirm'],
  },
};

/**
 * The running total after each card, in the order of `values`: 12.50 + 25 = 37.50, then + 50 =
 * 87.50, then + 200 = 287.50. Another order would need other sums.
 */
const CREDIT_AFTER: Readonly<Record<string, string>> = {
  'GIFT-25': '37.50',
  'GIFT-50': '87.50',
  'GIFT-200': '287.50',
};

for (const [name, form] of Object.entries(FORMS)) {
  journey(
    `${name}: whoever edits, leaves or signs out while it is saved, the app shows what the service holds`,
    form.start ?? SUBSCRIBER,
    async ({ page, service, ...person }) => {
      const { sees, missesSight, press, pressInVain, logsIn } = person;
      // Looks for the value before and after a reload, as the first look may be fed by what the
      // app has in memory, while the second shows what outlasts it.
      const isSeen = async (value: string) => {
        if (form.isHeld) assert.ok(await form.isHeld(value, service));
        if (!form.seenAt) return;
        const words = form.looks?.(value) ?? value;
        await opensInAccount(page, form.seenAt);
        await sees(words);
        if (form.isForOneRun) return;
        await page.reload();
        // The app has to be up again before a page can be opened in it.
        await page.getByRole('tab', { name: 'Account' }).waitFor();
        await opensInAccount(page, form.seenAt);
        await sees(words);
      };
      // Leaves the form with its request under way but held, and returns the function that lets it
      // through, so that the caller picks the moment.
      const beginsToSave = async (value: string) => {
        await form.opens(page, service);
        // Set up after the form has opened, so that nothing requested by the opening is caught.
        // The wait below in turn starts before `changes`, or a quick request would be missed.
        const letItArrive = await holdBack(page, form.request);
        const isSent = page.waitForRequest(form.request);
        await form.changes(page, value, person);
        await isSent;
        await page.getByRole('progressbar').first().waitFor();
        return letItArrive;
      };
      const [byWhoStays, byWhoLeaves, byWhoSignsOut] = form.values;
      await logsIn();

      // Where a fault has `times: 2`, the first two turns use it up, and the save of the customer
      // who signs out goes through.
      if (form.fault) await service.fail(form.fault);
      let letItArrive = await beginsToSave(byWhoStays);
      const field = form.field(page);
      // During the save the field takes no press, and a key typed then must not find its way into
      // the value.
      await pressInVain(field);
      await page.keyboard.type('1');
      letItArrive();
      if (form.refusal) await sees(form.refusal);
      else {
        // A form that has saved closes by itself, while a refused one stays open with its message.
        await field.waitFor({ state: 'detached' });
        await isSeen(byWhoStays);
      }

      letItArrive = await beginsToSave(byWhoLeaves);
      await phoneOf(page).pressBack();
      // The answer has to find the customer elsewhere, so that the message cannot come from the
      // form itself.
      await phoneOf(page).opens('MainTabs', { screen: 'HomeTab' });
      letItArrive();
      await sees(
        form.refusal ??
          form.told ??
          /^Your (information has been updated|delivery day has been changed|subscription has)/,
      );
      if (!form.refusal) await isSeen(byWhoLeaves);

      letItArrive = await beginsToSave(byWhoSignsOut);
      await phoneOf(page).pressBack();
      await opensInAccount(page, 'UserAccount');
      await press('Logout');
      await sees('Sign up');
      // Without this wait the search for stray words could pass before the app had the answer. The
      // pattern gathers words from good and bad news alike.
      const answer = page.waitForResponse(form.request);
      letItArrive();
      await answer;
      await missesSight(
        /couldn’t|can't|wrong|updated|changed|added|applied|Sent|cancelled|received/,
      );
      // Signs in again to see what became of the third value. Normally it was saved, but with
      // `isLostAtSignOut` the second one still stands.
      await logsIn();
      await isSeen(form.isLostAtSignOut ? byWhoLeaves : byWhoSignsOut);
    },
  );
}

for (const [name, form] of Object.entries(FORMS)) {
  const { opens, reopens, changes, request, looks, seenAt, values } = form;
  // None of the entries that pass has a `start`, so `SUBSCRIBER` serves them all.
  if (!reopens || !seenAt) continue;
  journey(
    `${name}: whoever opens the form again while it is saved waits for the same save`,
    SUBSCRIBER,
    async ({ page, service, ...person }) => {
      // Only a bar in sight counts, so that a hidden one is not taken for a running save.
      const isBusy = (state: 'visible' | 'hidden') =>
        page.getByRole('progressbar').filter({ visible: true }).first().waitFor({ state });
      await person.logsIn();
      await opens(page, service);
      const letItArrive = await holdBack(page, request);
      await changes(page, values[0], person);
      await isBusy('visible');
      await phoneOf(page).pressBack();
      // Without this step, the bar seen after the reopening could be the one of the form just
      // left.
      await isBusy('hidden');
      await reopens(page, person);
      await isBusy('visible');
      letItArrive();
      // Nothing was entered in the reopened form, yet it closes when the first save is answered.
      await form.field(page).waitFor({ state: 'detached' });
      await opensInAccount(page, seenAt);
      await person.sees(looks?.(values[0]) ?? values[0]);
    },
  );
}
