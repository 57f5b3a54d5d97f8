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
  assert.doesNotMatch(opened?.headers.cookie ?? '', /fbtoken/);
});
