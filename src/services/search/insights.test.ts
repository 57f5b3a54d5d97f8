/*
 * Checks the user token of an event that names nobody, by catching the request body in a replaced
 * `fetch`.
 */
import { searchInsights } from './insights';

test('a guest’s event belongs to somebody, or the service would refuse it', async () => {
  let sent = '';
  global.fetch = async (_url, init) => {
    sent = String(init?.body);
    // A bare `Response` has status 200, so `send` does not throw.
    return new Response();
  };
  await searchInsights.init({ appId: 'APP', apiKey: 'key' });
  await searchInsights.setUserToken('');
  const event = { eventName: 'ViewProductPage', userToken: '', objectIDs: ['RTC-101'], index: 'i' };
  await searchInsights.send('viewedObjectIDs', event);
  expect(JSON.parse(sent).events[0].userToken).toMatch(/^[\w-]{10,}$/);
});
