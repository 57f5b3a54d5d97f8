/*
 * Plays the delivery step of the sign-up, where contact, address and first date are given, and the
 * ways back to it from the payment step. The journeys type into the form, leave it and return, and
 * check that nothing is lost, sent twice or passed over when saving fails. Several hold an answer
 * back to see the page while it waits. The clock is set, so the dates can be named: addresses
 * differ in the days they are served, and a move to '12 Robson' costs a date that is not offered
 * there. Some journeys go on to subscribe and check the date in the order.
 */
import assert from 'node:assert/strict';

import type { Locator } from 'playwright-core';

import { keyboardOf } from '../accessibility/keyboard.ts';
import { addressField, choosesStreet } from '../address/form.ts';
import { holdBack } from '../kit/holdBack.ts';
import { journey } from '../kit/journey.ts';
import { phoneOf } from '../kit/phone.ts';
import { continues } from './answers.ts';
import {
  choosesDate,
  confirmsDelivery,
  entersDelivery,
  givesDelivery,
  savesCard,
  subscribes,
} from './forms.ts';
import {
  clock,
  CONTACT,
  HOW_TO_PAY,
  isSubscribedOnce,
  passesQuestions,
  reachesDelivery,
  reachesPayment,
  sentTo,
} from './stepsKit.ts';

const ONLY_CONTACT_SAVED = 'We saved your contact details, but not your address. Please try again.';
const ONLY_ADDRESS_SAVED = 'We saved your address, but not your contact details. Please try again.';
const WRONG = 'Please fix the errors above and move to the next step.';
const UPDATED = 'Your information has been updated.';

/** Waits until the page that this part stands on shows its beginning. */
async function isAtTop(part: Locator) {
  // Climbs from the part through all its parents and stops at the first box that is scrolled down.
  // Only if none is does `box` end as null, which makes the condition true; until then the browser
  // keeps asking.
  await part.page().waitForFunction(
    (element) => {
      let box: Element | null = element;
      while (box && box.scrollTop === 0) box = box.parentElement;
      return !box;
    },
    await part.elementHandle(),
  );
}

journey(
  'a postal code that is not served, then Back, and nothing is typed twice',
  { clock },
  async (tools) => {
    const { page, press, sees, missesSight, service } = tools;
    await reachesDelivery(tools);
    await confirmsDelivery(page);
    await sees('This field is required');
    await givesDelivery(page, '12 Main Whitehorse');
    await sees('Unsupported postal code');
    await choosesStreet(page, '9 Queen');
    await missesSight('Unsupported postal code');
    // Filled in after the street is chosen, and expected as `address_line_2` in the request below.
    await addressField(page, 'unit').fill('3B');

    await press('Back');
    await continues(tools);
    // The address stays unsaved while she goes back and returns. The step must still show that it
    // is busy, and then move on to payment by itself once the answer arrives, without another
    // press.
    const letItArrive = await holdBack(page, '**/api/address');
    await confirmsDelivery(page);
    await press('Back');
    await continues(tools);
    await page.getByRole('progressbar').first().waitFor();
    letItArrive();
    await sees(HOW_TO_PAY);
    const [contact] = await sentTo(service, 'PATCH', '/api/user/*');
    assert.deepEqual(contact?.body, {
      first_name: 'Kim',
      last_name: 'Nguyen',
      phone: '5145550142',
      email: 'kim@example.com',
    });
    const addresses = await service.requests('/api/address*');
    // One request in all: leaving and coming back in the middle of saving must not send the
    // address again.
    assert.equal(addresses.length, 1);
    assert.partialDeepStrictEqual(addresses[0]?.body, {
      address_line_2: '3B',
      city: 'Toronto',
      province_code: 'ON',
      building_type: 'house',
      is_default: true,
    });
  },
);

journey(
  'whoever lives in a house that the search doesn’t know gets her box there',
  { clock },
  async (tools) => {
    const { page, press, sees, missesSight, service } = tools;
    const holds = async (street: string, postalCode: string) => {
      assert.equal(await addressField(page, 'street').inputValue(), street);
      assert.equal(await addressField(page, 'postalCode').inputValue(), postalCode);
    };
    await reachesDelivery(tools);
    await entersDelivery(page, '2 Relmar Road');
    await sees('Please enter a valid postal code');
    // The search gives only the first half of the postal code, which is refused until the rest is
    // typed.
    await holds('2 Relmar Road', 'M5P');
    await addressField(page, 'postalCode').fill('M5P 2Y4');
    // The search doesn't know the full code of this house either, so the 'M5P 2Y4' typed by hand
    // has to survive the choice of another street.
    await choosesStreet(page, '4 Relmar Road');
    await missesSight('Please enter a valid postal code');
    await holds('4 Relmar Road', 'M5P 2Y4');

    await press('Back');
    await continues(tools);
    await confirmsDelivery(page);
    await sees(HOW_TO_PAY);
    const [address] = await sentTo(service, 'POST', '/api/address');
    assert.partialDeepStrictEqual(address?.body, {
      address_line_1: '4 Relmar Road',
      postal_code: 'M5P 2Y4',
    });
  },
);

journey(
  'the return key leads from line to line, and the last one sends the form',
  { clock },
  async (tools) => {
    const { page, sees } = tools;
    await reachesDelivery(tools);
    const field = (name: string) => addressField(page, name);
    await field('name').fill('Kim');
    await field('name').press('Enter');
    // Enter was already pressed in `name`, so the list starts with the line it leads to. Before
    // each further press the error text must be absent, which shows that the form was not sent
    // early; the press in `postalCode` sends it.
    for (const line of ['lastName', 'phone', 'street', 'unit', 'city', 'postalCode']) {
      await keyboardOf(page).isOn(field(line));
      assert.equal(await page.getByText(WRONG).count(), 0);
      await field(line).press('Enter');
    }
    // `name` holds 'Kim', so the first line with an error is `lastName`, and the focus goes there.
    await keyboardOf(page).isOn(field('lastName'));
    await sees(WRONG);

    await field('deliveryInstructions').fill('Ring twice.');
    await field('deliveryInstructions').press('Enter');
    // Here Enter makes a new line instead of sending. The text is typed key by key because `fill`
    // would replace what is there.
    await field('deliveryInstructions').pressSequentially('Mind the cat.');
    assert.equal(await field('deliveryInstructions').inputValue(), 'Ring twice.\nMind the cat.');
  },
);

journey(
  'the step goes on only when address and contact are both saved',
  { clock },
  async (tools) => {
    const { page, press, pressTwice, sees, missesSight, service } = tools;
    // While the answer is held back, the message must not be there yet. It may appear only after
    // the answer has arrived.
    const failsToSave = async (address: string, told: string) => {
      const letItArrive = await holdBack(page, address);
      await confirmsDelivery(page);
      await missesSight(told);
      letItArrive();
      await sees(told);
    };
    await reachesDelivery(tools);
    await entersDelivery(page, '12 Robson');
    await sees('Monday (May 11)');
    await service.fail({ path: '/api/address', status: 400, times: 1 });
    await failsToSave('**/api/address', ONLY_CONTACT_SAVED);
    // By now the address is saved and only the contact fails, so the other message is due.
    await service.fail({ path: '/api/user/*', method: 'PATCH', status: 400, times: 1 });
    await failsToSave('**/api/user/*', ONLY_ADDRESS_SAVED);

    // The user is read again for the new address long before the new name has arrived.
    await addressField(page, 'name').fill('Kimberly');
    await service.fail({ path: '/api/user/*', method: 'PATCH', times: 1, delay: 500 });
    await pressTwice(page.getByTestId('delivery-continue'));
    await sees('Monday, May 11, 2026');
    const addresses = await service.requests('/api/address*');
    // The first attempt failed, the second created the address, and the third changes that same
    // one. Although the button was pressed twice, there is a single PATCH.
    assert.deepEqual(
      addresses.map(({ method, status }) => `${method} ${status}`),
      ['POST 400', 'POST 201', 'PATCH 200'],
    );
    await press('Back');
    await sees('Kimberly Nguyen');
  },
);

journey(
  'the first date stays as chosen back and forth, until a move costs it, and that is said',
  { clock },
  async (tools) => {
    const { page, press, sees, missesSight } = tools;
    const GONE = /^We can’t deliver to your address on Friday, May 15\. Your first box comes on/;
    await reachesDelivery(tools);
    await entersDelivery(page);
    await choosesDate(page, '2026-05-12');
    await press('Back');
    await continues(tools);
    await sees('Tuesday (May 12)');
    await confirmsDelivery(page);
    await sees('Tuesday, May 12, 2026');

    await press('Back');
    await choosesDate(page, '2026-05-15');
    const FRIDAY = 'Friday (May 15)';
    // Closing the address form without a move must leave the chosen Friday alone, whichever button
    // ends it. The date has to vanish first; otherwise the last check could pass on the page as it
    // was before the form opened.
    for (const end of ['Cancel', 'Update']) {
      await press('Change');
      await missesSight(FRIDAY);
      await press(end);
      await sees(FRIDAY);
      await isAtTop(page.getByRole('heading', { name: CONTACT }));
    }
    await press('Back');
    await continues(tools);
    await sees(FRIDAY);

    await press('Change');
    // Friday is not offered at this address, so the choice is lost and the page has to say so.
    // Choosing Wednesday takes the message away again.
    await choosesStreet(page, '12 Robson');
    await press('Update');
    await sees(GONE);
    await choosesDate(page, '2026-05-13');
    await missesSight(GONE);
    await confirmsDelivery(page);
    await sees('Wednesday, May 13, 2026');
    await savesCard(page);
    await subscribes(page);
    assert.partialDeepStrictEqual(await isSubscribedOnce(tools), {
      delivery_day: 'WEDNESDAY',
      initial_cycle_date: '2026-05-13',
    });
  },
);

journey('the first date goes with the sign-up that it was chosen in', { clock }, async (tools) => {
  const { page, press, sees } = tools;
  await reachesDelivery(tools);
  await entersDelivery(page);
  await choosesDate(page, '2026-05-12');
  await confirmsDelivery(page);
  await sees('Tuesday, May 12, 2026');
  await press('Close');
  await passesQuestions(tools);
  // Closing has ended the first sign-up and its Tuesday with it. The new one shows the Sunday that
  // stands there when nobody has chosen.
  await sees('Sunday (May 10)');
});

journey(
  'a newcomer who moves at the payment step to where her date is not offered chooses another',
  { clock },
  async (tools) => {
    const { page, press, sees } = tools;
    await reachesPayment(tools);
    await sees('Sunday, May 10, 2026');
    for (const end of ['Back', 'Cancel']) {
      await press('Edit');
      await press(end);
      await sees(HOW_TO_PAY);
    }
    await press('Edit');
    // Sunday is offered here too, so this move keeps her at the payment step with the new address.
    await choosesStreet(page, '9 Queen');
    await press('Update');
    await sees(/^9 Queen.*Toronto ON/);

    await press('Edit');
    await choosesStreet(page, '12 Robson');
    await press('Update');
    await sees(UPDATED);
    // This move does cost her Sunday. She is back at the delivery step, with Monday now shown, and
    // has to confirm it before she can pay.
    await sees('Monday (May 11)');
    await confirmsDelivery(page);
    await savesCard(page);
    await subscribes(page);
    assert.partialDeepStrictEqual(await isSubscribedOnce(tools), {
      delivery_day: 'MONDAY',
      initial_cycle_date: '2026-05-11',
    });
  },
);

journey(
  'a stored address that is not served has to be changed first',
  { clock, scenario: 'address not served' },
  async (tools) => {
    const { page, logsIn, press, sees, missesSight, service } = tools;
    await logsIn('alex@example.com');
    await passesQuestions(tools);
    await sees(/^We don’t deliver to this address yet/);
    // As long as the stored address is not served, there is no button to go on with.
    assert.equal(await page.getByTestId('delivery-continue').count(), 0);
    await press('Change');
    await choosesStreet(page, '4200 Saint-Denis');
    await press('Update');
    await sees(UPDATED);

    await press('Change');
    // The phone's own back key has to close the address form and lead to the stored details, not
    // out of the step.
    await phoneOf(page).pressBack();
    await sees('Alex Morgan');
    await press('Change');
    await missesSight(UPDATED);
    // No `times` is given, so the dates go on failing until the faults are deleted below.
    await service.fail({ path: '/api/delivery/available-cycles/*', status: 400 });
    // What is known of them is too old by then.
    await page.clock.fastForward('10:00');
    await press('Cancel');
    await sees('We couldn’t load the delivery dates.');
    await service.control('DELETE', 'faults');
    await press('Try again');
    await confirmsDelivery(page);
    await sees(HOW_TO_PAY);
    // The stored address was changed in place; no second one may have been created.
    assert.deepEqual(await sentTo(service, 'POST', '/api/address'), []);
  },
);
