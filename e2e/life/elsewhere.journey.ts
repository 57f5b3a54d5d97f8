import { rowOf } from '../home/home.ts';
import { journey } from '../kit/journey.ts';
import { phoneOf } from '../kit/phone.ts';
import { clock } from '../menu/menu.ts';
import { asCustomer } from '../plans/amounts.ts';
import { opensInAccount } from '../subscription/account.ts';

journey(
  'what she changes on the web site shows once she is back in the app',
  // The phone's clock jumps, and a service that is a second behind would not jump with it.
  { scenario: 'subscriber with three weeks', clock, habits: [] },
  async ({ page, service, logsIn, sees }) => {
    await logsIn();
    await rowOf(page, '2026-05-12').getByText('Upcoming').waitFor();
    const onTheWebSite = await asCustomer(service, 'camille@example.com');
    await onTheWebSite.entersCode('FOURBOXES');
    await phoneOf(page).comeBack();
    // It was read when she logged in, and is again once a minute has passed.
    await page.clock.fastForward(60_000);
    await sees('You are getting 50% off');
    await opensInAccount(page, 'UserProfile');
    await sees(/H2J\s2K8/);
    await onTheWebSite.movesTo('H2X 1Y4');
    await phoneOf(page).comeBack();
    await sees(/H2X\s1Y4/);
  },
);
