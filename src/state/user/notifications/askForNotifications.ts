import { reportAs } from '@/services/crashReporter/reportAs';
import { IS_IOS } from '@/services/device/platform';
import { NOTIFICATION_PERMISSIONS, notifications } from '@/services/permissions';
import type { Dispatch } from '../../contract';
import { getPermissions } from './getPermissions';
import { registerPhone } from './registerPhone';

const { AUTHORIZED, NOT_DETERMINED } = NOTIFICATION_PERMISSIONS;

/** An iPhone asks once in its life: whoever has answered before is left alone. */
async function isAllowed(): Promise<boolean> {
  const current = await getPermissions();
  if (IS_IOS && current !== NOT_DETERMINED) return false;
  return (current === AUTHORIZED ? current : await notifications.request()) === AUTHORIZED;
}

const report = reportAs('notifications');

/**
 * Lets the phone ask whether we may send notifications. Done once the customer has answered: the
 * phone is registered in the background.
 */
export async function askForNotifications(dispatch: Dispatch): Promise<void> {
  try {
    if (await isAllowed()) registerPhone(dispatch).catch(report);
  } catch (error) {
    report(error);
  }
}
