import { openPrompt } from '@/navigation/navigationRef';
import { IS_ANDROID, IS_IOS, PLATFORM_VERSION } from '@/services/device/platform';
import { NOTIFICATION_PERMISSIONS, notifications } from '@/services/permissions';
import { getPermissions } from './permissions';

/** The Android version from which subscribers are asked. */
const ASKING_ANDROID = 35;

/** Lets what follows a loaded user settle before another screen covers it. */
const DELAY = 200;

async function isToBeAsked(): Promise<boolean> {
  if (IS_IOS) return (await getPermissions()) === NOTIFICATION_PERMISSIONS.NOT_DETERMINED;
  return IS_ANDROID && Number(PLATFORM_VERSION) >= ASKING_ANDROID && notifications.canAsk();
}

/** The record is read again and again, and the question must not come up each time. */
let wasPrompted = false;

/**
 * Subscribers hear of their deliveries by notification, so they are asked for the permission: once in
 * each run of the app, until they have answered.
 */
export async function checkAndPromptForNotificationPermission(
  isSubscriber: boolean,
): Promise<void> {
  if (!isSubscriber || !(await isToBeAsked()) || wasPrompted) return;
  wasPrompted = true;
  setTimeout(() => openPrompt('EnablePermissions'), DELAY);
}
