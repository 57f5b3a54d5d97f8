/*
 * Takes the browser's notification permission on each platform from never asked, through a
 * refusal, to a second request.
 */
import { NOTIFICATION_PERMISSIONS, notifications } from '.';
import { phoneSettings, vessimoPhone } from '../device/browserPhone';

test.each([
  ['android', NOTIFICATION_PERMISSIONS.DENIED],
  ['ios', NOTIFICATION_PERMISSIONS.NOT_DETERMINED],
] as const)('asks once for notifications on %s and respects the answer', async (platform, open) => {
  phoneSettings.platform = platform;
  // The settings outlive a row, so without this reset the second row would start from the refusal
  // of the first.
  vessimoPhone.change({ notifications: 'undetermined', answer: 'denied' });
  expect(await notifications.check()).toBe(open);
  expect(await notifications.canAsk()).toBe(true);

  expect(await notifications.request()).toBe(NOTIFICATION_PERMISSIONS.DENIED);
  expect(await notifications.canAsk()).toBe(false);

  // A second request that still asked would now give AUTHORIZED.
  vessimoPhone.change({ answer: 'granted' });
  expect(await notifications.request()).toBe(NOTIFICATION_PERMISSIONS.DENIED);
});
