import assert from 'node:assert/strict';

import { journey } from '../kit/journey.ts';

journey(
  'on a wide window the app stands in a phone, with switches beside it',
  { scenario: 'guest', window: { width: 1280, height: 900 } },
  async ({ page, press, sees }) => {
    const phone = page.frameLocator('iframe');
    await phone.getByText('My Menu').waitFor();

    await press('Français');
    await phone.getByText('Mon Menu').waitFor();

    await press(/^card expired/);
    await sees('camille@example.com');
    await phone.getByText('Mon Menu').waitFor();
  },
);

journey(
  'who moves the clock in the controls sees the app in that time',
  { window: { width: 1280, height: 900 } },
  async ({ page, service }) => {
    await page.frameLocator('iframe').getByText('My Menu').waitFor();
    const controls = await page.context().newPage();
    await controls.goto(`${service.address}/control`);
    await controls.getByRole('button', { name: 'A week later' }).click();
    const [, phone] = page.frames();
    assert(phone);
    const sixDays = 6 * 24 * 60 * 60 * 1000;
    await phone.waitForFunction((then) => Date.now() > then, Date.now() + sixDays);
    await page.frameLocator('iframe').getByText('My Menu').waitFor();
  },
);
