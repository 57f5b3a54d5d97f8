/*
 * Checks that a coupon shown in the plan summary is what the service later charges. A table of
 * coupons runs through one sign-up: the code is applied at the payment step, the summary is read,
 * the customer subscribes, and her open boxes are then asked for directly from the service. A last
 * journey stays on the payment step and compares the banner with the summary while codes replace
 * one another.
 */
import assert from 'node:assert/strict';

import { givesDelivery, PASSWORD, savesCard, subscribes } from '../funnel/forms.ts';
import { clock, reachesDelivery, reachesPayment } from '../funnel/stepsKit.ts';
import { journey } from '../kit/journey.ts';
import type { Person } from '../kit/person.ts';
import { asCustomer, summaryReads } from './amounts.ts';

// The suggested plan has six servings at $12.49, and its delivery costs $9.99 and $1.50 of taxes.
const REGULAR = '$86.43';

/**
 * Returns right after the press without awaiting an answer, so the caller has to wait for the new
 * price or the error.
 */
async function enters({ press, types }: Person, code: string) {
  await types('Enter a promo code', code);
  await press('Apply');
}

// For example, 20% of $74.94 is $14.99, which leaves $59.95, or $9.99 a serving; with $11.49 for
// delivery the box comes to $71.44.
for (const { kind, code, serving, discount, boxes, street } of [
  {
    kind: 'dollars',
    code: 'THANKS10',
    serving: '$10.82',
    discount: '$10.00',
    boxes: ['$76.43', REGULAR],
  },
  {
    kind: 'a newcomer’s percent',
    code: 'WELCOME20',
    serving: '$9.99',
    discount: '$14.99',
    boxes: ['$71.44', REGULAR],
  },
  {
    // There $4.99 and $0.74 of taxes are added to each box.
    kind: 'a newcomer in the country',
    street: '12 Chemin du Village',
    code: 'WELCOME20',
    serving: '$9.99',
    discount: '$14.99',
    boxes: ['$77.17', '$92.16'],
  },
  {
    kind: 'several boxes',
    code: 'FOURBOXES',
    serving: '$6.25',
    discount: '$37.47',
    boxes: ['$48.96', '$63.95', '$71.44'],
  },
]) {
  journey(`a coupon for ${kind} is charged as it was shown`, { clock }, async (tools) => {
    const { page, press, sees, service } = tools;
    await reachesDelivery(tools);
    await givesDelivery(page, street);
    await press('Change');
    // Typed in small letters, the code must still come back in capitals in the summary.
    await enters(tools, code.toLowerCase());
    await summaryReads(
      page,
      `Price per serving$12.49${serving}`,
      `$9.99Your discount-${discount}`,
      `(CODE: ${code})`,
      `First box total${boxes[0]}`,
    );

    await savesCard(page);
    await subscribes(page);
    await sees('Bon Appetit!');
    const charges = await (await asCustomer(service, 'kim@example.com', PASSWORD)).charges();
    // More open boxes may be listed than the row names, so only the first ones are compared: those
    // with the coupon, then the price that follows.
    assert.deepEqual(charges.slice(0, boxes.length), boxes);
  });
}

journey(
  'the banner shows each box, and an expired code changes nothing',
  { clock },
  async (tools) => {
    const { page, press, sees, missesSight, service } = tools;
    await reachesPayment(tools);
    await press('Change');
    await enters(tools, 'FOURBOXES');
    // 50, 30, 20 and 10 percent of $74.94 are $37.47, $22.48, $14.99 and $7.49, together $82.43.
    await sees("You'll save $82.43 in total!");
    await press('Show more');
    for (const words of ['50% off', '30% off', '20% off', '10% off', 'Delivery 4'])
      await sees(words);

    await press('Got another coupon code?');
    const triesInBanner = async (code: string) => {
      await page.getByTestId('input__text-coupon').first().fill(code);
      await press(page.getByTestId('coupon-apply').first());
    };
    await triesInBanner('SUMMER15');
    // Beside the price stands the same.
    await summaryReads(page, 'Coupon has expired.', 'First box total$48.96');
    // count does not wait; the summary read just before makes sure that the message has arrived.
    assert.equal(await page.getByText('Coupon has expired.').count(), 2);
    const asked = await service.requests('/api/plan');
    // The last price asked for still carries the code in force, so the expired one never reached
    // the price list.
    assert.equal(asked.at(-1)?.query.coupon_code, 'FOURBOXES');

    await triesInBanner('THANKS10');
    await missesSight('Delivery 4');
    await page.getByRole('alert').getByText('$10 off your next box').waitFor();
    await summaryReads(page, '(CODE: THANKS10)', 'First box total$76.43');
  },
);
