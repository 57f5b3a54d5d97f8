import assert from 'node:assert/strict';

import { holdBack } from '../kit/holdBack.ts';
import { journey } from '../kit/journey.ts';
import { phoneOf } from '../kit/phone.ts';

const SUBSCRIBER = { scenario: 'subscriber with three weeks' };
const CREDIT = '/api/user/*/credit';

journey('wrong answers take nothing from a customer', SUBSCRIBER, async (tools) => {
  const { page, service, logsIn, press, sees } = tools;
  await logsIn();
  await service.answered(CREDIT);
  await page.waitForFunction(() => /storeCredit\\":\\"\d/.test(localStorage.REDUX_STORE));

  for (const path of ['/api/user', CREDIT, '/api/user/*/upcoming-deliveries']) {
    await service.fail({ path, body: {} });
  }
  const reads = (await service.requests('/api/user')).length;
  await page.reload();
  await service.answered('/api/user', reads + 1);
  await press('Account');
  await sees('Logout');
  const saved: string = await page.evaluate(() => localStorage.REDUX_STORE);
  assert.match(saved, /Saint-Denis/);
  assert.match(saved, /storeCredit\\":\\"\d/);
});

journey(
  'a record that never comes is given up, and asked for when one returns',
  { ...SUBSCRIBER, clock: '2026-05-06T09:00-04:00' },
  async ({ page, service, press, types, sees, missesSight }) => {
    await service.answered('/api/user');
    await service.fail({ path: '/api/user', answer: 'none', times: 1 });
    await press('Log in');
    await types('Enter your email', 'camille@example.com');
    await types('Enter your password', 'dinner-at-six');
    const asked = page.waitForRequest('**/api/user?*');
    await press('Log in');
    await asked;
    await page.clock.fastForward(30_000);
    await sees(/A problem occurred|Something went wrong/i);
    await phoneOf(page).comeBack();
    await phoneOf(page).keeps('camille@');
    await missesSight('Enter your password');
  },
);

journey(
  'a web page that never comes can be tried again, and its cookie ends with the run',
  { ...SUBSCRIBER, clock: '2026-05-06T09:00-04:00' },
  async ({ page, service, logsIn, press, sees }) => {
    await logsIn();
    await service.fail({ path: '/web/terms', answer: 'none', times: 1 });
    const asked = page.waitForRequest('**/web/terms');
    const uri = `${service.address}/web/terms`;
    await phoneOf(page).opens('WebView', { title: 'Terms', uri, header: { Cookie: 'fbtoken=' } });
    await asked;
    await page.clock.fastForward(30_000);
    await sees('We couldn’t load this page');
    await press('Try again');
    await page.getByTitle('Terms').contentFrame().getByText('Terms').first().waitFor();
    assert.match(await page.evaluate(() => document.cookie), /fbtoken=.+/);
    await page.reload();
    await sees('My Menu');
    assert.equal(await page.evaluate(() => document.cookie), '');
  },
);

journey(
  'a subscriber is asked for notifications also when the version comes last',
  { ...SUBSCRIBER, platform: 'ios' },
  async ({ page, service, logsIn, sees }) => {
    await logsIn();
    await service.answered(CREDIT);
    const reads = (await service.requests(CREDIT)).length;
    const letVersionCome = await holdBack(page, '**/api/version');
    await page.goto(`${service.address}/?platform=ios&notifications=undetermined`);
    await service.answered(CREDIT, reads + 1);
    letVersionCome();
    await sees(/notifications/i);
  },
);
