import { navigationRef } from '@/navigation/navigationRef';
import { phoneSettings } from '@/services/device/browserPhone';
import { checkAndPromptForNotificationPermission } from './promptForNotifications';

const navigate = jest.spyOn(navigationRef, 'navigate').mockReturnValue(undefined);
jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);

test('an iPhone asks its owner about notifications until there is an answer', async () => {
  jest.useFakeTimers();
  for (const notifications of ['denied', 'granted', 'undetermined'] as const) {
    expect(navigate).not.toHaveBeenCalled();
    phoneSettings.notifications = notifications;
    await checkAndPromptForNotificationPermission(true);
    jest.advanceTimersByTime(200);
  }
  expect(navigate).toHaveBeenCalledWith('EnablePermissions');
});
