/*
 * Checks how content from outside the app's own screens opens, and how it recovers from a failure.
 * What leaves the app is read from the phone's opened addresses, and what is loaded from the
 * requests at the service.
 */
import assert from 'node:assert/strict';

import { journey } from '../kit/journey.ts';
import { phoneOf } from '../kit/phone.ts';

journey('the footer opens our pages in the app, and an e-mail outside', {}, async (tools) => {
  const { page, service, logsIn, press, missesSight } = tools;
  await logsIn('alex@example.com');
  await press('Account');
  await press('Write to us');
  assert.deepEqual(await phoneOf(page).openedUrls(), ['mailto:support@vessimo.example']);
  await missesSight('Get the app');

  await press('Careers');
  await service.answered('/web/careers');
  const [opened] = await service.requests('/web/careers');
  assert.deepEqual(opened?.query, { isMobileApp: 'true' });
  // The page is told that the app shows it, but no cookie named `fbtoken` goes along.
  assert.doesNotMatch(opened?.headers.cookie ?? '', /fbtoken/);
});

journey('a wallet without a plan in it can be asked for again', {}, async (tools) => {
  const { page, service, logsIn, press, sees } = tools;
  await logsIn('alex@example.com');
  await service.fail({ path: '/content/*', status: 400 });
  await phoneOf(page).opens('MainTabs', {
    screen: 'AccountTab',
    params: { screen: 'Wallet', initial: false },
  });
  await sees('We couldn’t load this page');
  // The fault was set without a count, so it has to be lifted before the next try.
  await service.control('DELETE', 'faults');
  await press('Try again');
  await sees('Can I combine discounts?');
});
