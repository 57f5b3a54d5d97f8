import { reportAs } from '@/services/crashReporter/reportAs';
import { IS_IOS } from '@/services/device/platform';
import { NOTIFICATION_PERMISSIONS } from '@/services/permissions';
import type { Dispatch } from '../../contract';
import { getPermissions, requestPermission } from './permissions';
import { registerPhone } from './registerPhone';

const { AUTHORIZED, NOT_DETERMINED } = NOTIFICATION_PERMISSIONS;

/** An iPhone asks once in its life: whoever has answered before is left alone. */
async function isAllowed(): Promise<boolean> {
  const current = await getPermissions();
  if (IS_IOS && current !== NOT_DETERMINED) return false;
  return (current === AUTHORIZED ? current : await requestPermission()) === AUTHORIZED;
}

/**
 * Lets the phone ask whether we may send notifications. Done once the customer has answered: the
 * phone is registered in the background.
 */
export async function askForNotifications(dispatch: Dispatch): Promise<void> {
  if (await isAllowed()) registerPhone(dispatch).catch(reportAs('notifications'));
}
