/*
 * Checks what stays on a phone between two logins, and what happens when the customer's record
 * cannot be read after one. Saved data is looked up in the browser's storage, and the place in the
 * menu is read from the selected tab.
 */
import { pillOf } from '../home/home.ts';
import { journey } from '../kit/journey.ts';
import { phoneOf } from '../kit/phone.ts';
import { clock, menuOf } from '../menu/menu.ts';

journey(
  'a customer who signs out leaves nothing on the phone, and the next customer starts clean',
  { scenario: 'subscriber with three weeks' },
  async ({ page, press, types, sees, missesSight }) => {
    await press('Log in');
    await types('Enter your email', 'camille@example.com');
    await types('Enter your password', 'dinner-at-six');
    await press('Log in');
    await missesSight('Enter your password');
    // Waits until the address has been saved; without that, finding it gone after the logout would
    // prove nothing.
    await phoneOf(page).keeps('Saint-Denis');

    await press('Account');
    await press('Logout');
    await sees('Sign up');
    // Polls the whole storage, because it may be cleared a moment after the logout shows.
    await page.waitForFunction(
      () => !/camille|Roy|Saint-Denis|5145550123/.test(JSON.stringify(localStorage)),
    );

    await press('Log in');
    await press('Google');
    await press(/Noor/);
    await phoneOf(page).keeps('noor@example.com');
    await press('Account');
    await sees('Logout');
  },
);

journey(
  'the next customer’s menu begins at the first week, wherever a link had led to before',
  { scenario: 'subscriber with three weeks', clock },
  async ({ page, logsIn, press, sees }) => {
    const menu = menuOf(page);
    const isAt = (day: number) =>
      menu
        .week(day)
        .and(page.getByRole('tab', { selected: true }))
        .waitFor();
    await logsIn();
    // This link selects the week of the 26th, a choice that must not outlive the logout.
    await press(pillOf(page, '2026-05-26', 'Shop'));
    await isAt(26);
    await press('Account');
    await press('Logout');
    await sees('Sign up');

    await logsIn();
    await pillOf(page, '2026-05-26', 'Shop').waitFor();
    // Opened without the link this time, so the 12th must be selected, not the 26th.
    await menu.opens();
    await isAt(12);
  },
);

journey(
  'a customer whose record cannot be had is told so, and has it when they come back',
  {},
  async ({ page, press, types, sees, service }) => {
    // The guest's own read comes first, so it does not use up one of the five failures.
    await service.answered('/api/user');
    await service.fail({ path: '/api/user', status: 500, times: 5 });
    await press('Log in');
    await types('Enter your email', 'alex@example.com');
    await types('Enter your password', 'dinner-at-six');
    await press('Log in');
    await sees('Oops, something went wrong.');
    await phoneOf(page).comeBack();
    await phoneOf(page).keeps('Morgan');
  },
);
