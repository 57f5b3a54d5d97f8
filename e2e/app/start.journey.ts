/*
 * Walks through the app as a guest, then checks that a phone set to French passes its language and
 * clock on to the page and to the service.
 */
import assert from 'node:assert/strict';

import { journey } from '../kit/journey.ts';

journey('a guest opens the app and looks around', {}, async ({ press, sees }) => {
  await sees('My Menu');
  await press('Account');
  await press('Home');
});

journey(
  'the app speaks the language of the phone, to the person and to the service',
  { language: 'fr', platform: 'ios', fontScale: 1.5, clock: '2026-05-06T09:00-04:00' },
  async ({ page, sees, service }) => {
    await sees('Accueil');
    const asked = await service.requests('/api/*');
    // An empty list would skip the loop and let the header checks pass unseen.
    assert.ok(asked.length > 0);
    for (const { at, headers } of asked) {
      assert.equal(headers['accept-language'], 'fr');
      // 09:00 at an offset of -04:00 is 13:00 in UTC; seconds are left open because the clock may
      // run on.
      assert.match(at, /^2026-05-06T13:00/);
    }
    assert.match(await page.evaluate(() => new Date().toISOString()), /^2026-05-06T13:00/);
  },
);
