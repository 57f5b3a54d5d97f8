/*
 * Tests the address form at its edges: refused input, a long note, a street search that fails, and
 * a guest who gives only a postal code. The outcome is read from the page, from the requests that
 * were not sent, and in one case from the pixels. Order matters within a journey, since a step
 * often relies on the errors or the address that the steps before have left.
 */
import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import { journey } from '../kit/journey.ts';
import { phoneOf } from '../kit/phone.ts';
import { addressField, choosesStreet, opensAddress } from './form.ts';

/** So low that the button and the first fields are never in sight together. */
const LOW_WINDOW = { width: 390, height: 420 };

/** Waits until the page has scrolled a field into sight. */
async function comesIntoSight(page: Page, name: string) {
  // Asks the browser which element lies at the middle of the field. For a field at left 20, top
  // 100, 300 wide and 40 high, that is the point (170, 120). Outside the window no element is
  // found, and under a bar it is the bar, so the wait goes on.
  await page.waitForFunction(
    (field) => {
      const { left, top, width, height } = field?.getBoundingClientRect() ?? new DOMRect();
      return document.elementFromPoint(left + width / 2, top + height / 2) === field;
    },
    await addressField(page, name).elementHandle(),
  );
}

journey(
  'every field is wrong in turn, and the page scrolls to the first',
  { scenario: 'subscriber with three weeks', window: LOW_WINDOW },
  async ({ page, service, logsIn, press, sees }) => {
    await logsIn();
    await opensAddress(page);
    const REQUIRED = 'This field is required';
    // In the order of the fields on the page, since each press leads to the first that is still
    // wrong. The postal code is well formed, but K belongs to Ontario, and '77 Bank' is typed
    // without a choice from the list.
    const mistakes = [
      ['name', '', REQUIRED],
      ['lastName', '', REQUIRED],
      ['street', '77 Bank', 'Please choose your address from the list'],
      ['city', ' ', REQUIRED],
      ['postalCode', 'K2P 1X7', 'Please enter a valid postal code matching your province'],
      ['phone', '555-1234', 'Please enter a valid phone number'],
    ] as const;
    const right = new Map<string, string>();
    for (const [name, wrong] of mistakes) {
      // Kept before it is overwritten, to be put back once the message has been seen.
      right.set(name, await addressField(page, name).inputValue());
      await addressField(page, name).fill(wrong);
    }

    for (const [name, , message] of mistakes) {
      await press('Save');
      // Three of the fields share one message, so only the position tells which of them is meant.
      await comesIntoSight(page, name);
      await sees(message);
      await addressField(page, name).fill(right.get(name) ?? '');
    }
    await page.getByTestId('input__error-text').waitFor({ state: 'detached' });
    // Six presses of Save and no request: each was stopped in the form.
    assert.deepEqual(await service.requests('/api/address*'), []);
  },
);

journey(
  'a note for the driver is scrolled behind the name of its field, and covers none of it',
  { scenario: 'subscriber with three weeks' },
  async ({ page, logsIn }) => {
    await logsIn();
    await opensAddress(page);
    const note = addressField(page, 'deliveryInstructions');
    await note.fill('Ring twice');
    // Comes before the measuring, as the box and the clip of the screenshot both count from the
    // corner of the window.
    await note.scrollIntoViewIfNeeded();
    const { x, y, width } = (await note.boundingBox()) ?? assert.fail();
    // Within the border, which is drawn anew.
    const name = { x: x + 8, y: y + 4, width: width - 16, height: 22 };
    const looks = () => page.screenshot({ clip: name });
    const before = await looks();
    await note.fill('Ring twice\nSide door\nAsk for Ann\nMind the dog\nThank you');
    // The browser cuts a value past the end to the largest possible scroll, so the list may safely
    // overshoot.
    for (const top of [10, 20, 30, 100]) {
      await note.evaluate((field, by) => (field.scrollTop = by), top);
      assert.ok(before.equals(await looks()), `Scrolled by ${top}, the name has changed.`);
    }
  },
);

journey(
  'the search for a street fails, finds nothing, finds what is not served, then a home',
  { scenario: 'subscriber with three weeks', language: 'fr' },
  async ({ page, service, logsIn, press, sees, missesSight }) => {
    await logsIn();
    await phoneOf(page).opens('EditDelivery');

    // Answers with an empty object, so the search has to cope with a reply that holds no result.
    // The retry then gets the real answer.
    await service.fail({ path: '/maps/*', body: {}, times: 1 });
    await addressField(page, 'street').fill('9 Nulle part');
    await sees('Impossible de rechercher cette adresse.');
    await press('Réessayer');
    await sees(/^Aucune adresse trouvée/);

    await choosesStreet(page, '12 Main Street Whitehorse');
    const refusal = page.getByTestId('province-postal-code-error-alert');
    await refusal.waitFor();

    await choosesStreet(page, '9 Water Street');
    // The new choice replaces province, city and postal code together, which also lifts the
    // refusal.
    await sees('Terre-Neuve-et-Labrador');
    await missesSight('Yukon');
    await refusal.waitFor({ state: 'detached' });
    assert.equal(await addressField(page, 'city').inputValue(), "St. John's");
    assert.equal(await addressField(page, 'postalCode').inputValue(), 'A1C 1A9');
  },
);

journey(
  'a guest corrects the postal code of a header, which promises no delivery where none comes',
  {},
  async ({ page, press, types, sees }) => {
    await sees('Sign up');
    await press('Kindrell');
    await press(page.getByTestId('date-selector').filter({ visible: true }).last());
    await types('Postal code', 'Y1A 2C6');
    await press('Save');
    await page.getByRole('tab', { name: 'Kindrell', selected: true }).waitFor();
    await press('Delivery address');
    // Typed without a space, and shown with one below.
    await types('Postal code', 'V6B1A1');
    await press('Save');
    await sees('V6B 1A1');
  },
);
