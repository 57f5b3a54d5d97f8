/*
 * Checks that the app runs in an iframe on a wide window, and that the switches outside it change
 * its language and customer while the language chosen stays.
 */
import { journey } from './kit/journey.ts';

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
