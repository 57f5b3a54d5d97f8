import { journey } from '../kit/journey.ts';
import { phoneOf } from '../kit/phone.ts';

/** In points: the status bar, and the three buttons that many Android phones show below the app. */
const BARS = { top: 40, bottom: 48 };

const AT_THE_FOOT = {
  ForgotPassword: 'Back to log in',
  CalendarOverlayModal: 'Select',
  Upsell: 'Continue',
};

journey('the phone’s own buttons lie over none of ours', {}, async ({ page, sees }) => {
  const browser = await page.context().newCDPSession(page);
  await browser.send('Emulation.setSafeAreaInsetsOverride', { insets: BARS });
  const phone = phoneOf(page);
  await sees('Log in');
  for (const [route, name] of Object.entries(AT_THE_FOOT)) {
    await phone.opens(route);
    await sees(name);
    // Looked up each time: an element that was drawn again in between has no position any more.
    await page.waitForFunction(
      ([words, room]) => {
        const buttons = Array.from(document.querySelectorAll('[role=button], button'));
        const ours = buttons.find(({ textContent }) => textContent === words);
        const bottom = ours?.getBoundingClientRect().bottom ?? Infinity;
        return bottom <= innerHeight - room;
      },
      [name, BARS.bottom] as const,
    );
    await phone.pressBack();
  }
});
