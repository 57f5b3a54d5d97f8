/*
 * Runs the prompt against a simulated phone setting, with fake timers standing in for its delay of
 * 200 ms.
 */
import { navigationRef } from '@/navigation/navigationRef';
import { phoneSettings } from '@/services/device/browserPhone';
import { checkAndPromptForNotificationPermission } from './promptForNotifications';

const navigate = jest.spyOn(navigationRef, 'navigate').mockReturnValue(undefined);
jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);

test('an iPhone asks an owner who has not answered about notifications, once in a run', async () => {
  jest.useFakeTimers();
  for (const notifications of ['denied', 'granted', 'undetermined'] as const) {
    // Standing before each new setting, this proves that denied and granted opened nothing.
    expect(navigate).not.toHaveBeenCalled();
    phoneSettings.notifications = notifications;
    // The record may come twice in a row.
    const records = [true, true].map(checkAndPromptForNotificationPermission);
    // Both calls await the permission before either reads the flag, so the second finds it set.
    await Promise.all(records);
    jest.advanceTimersByTime(200);
  }
  await checkAndPromptForNotificationPermission(true);
  jest.advanceTimersByTime(200);
  expect(navigate.mock.calls).toEqual([['EnablePermissions']]);
});
