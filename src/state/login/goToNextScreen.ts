import { goToMain } from '../../navigation/navigationRef';
import { crashReporter } from '../../services/crashReporter';
import { IS_ANDROID } from '../../services/device/platform';
import {
  NOTIFICATION_PERMISSIONS,
  notifications,
  type NotificationPermission,
} from '../../services/permissions';
import type { StoreAccess } from '../contract';
import { toError } from '../toError';
import { registerPhone } from '../user/registerPhone';

const reportAs = (name: string) => (error: unknown) =>
  crashReporter.recordError(toError(error), name);

/** A permission that cannot be read keeps nobody on the log-in screen: it counts as missing. */
export const readNotificationPermission = (): Promise<NotificationPermission> =>
  notifications.check().catch((error: unknown) => {
    reportAs('notification-permission')(error);
    return NOTIFICATION_PERMISSIONS.DENIED;
  });

/** The identity that a run begins with arrives while the person already looks around. */
let isOpening = true;

/**
 * Who signs in or out goes Home. Nobody is taken there who only opened the app, nor a guest who is
 * about to sign in. The sign-up funnel goes on by itself once there is an account.
 */
export function goToNextScreen(
  permission: NotificationPermission,
  { dispatch, getState }: StoreAccess,
): void {
  const { navigationReducer, userReducer } = getState();
  const { screenName } = navigationReducer;
  if (screenName === 'Upsell') return;
  if (IS_ANDROID && permission === NOTIFICATION_PERMISSIONS.AUTHORIZED) {
    registerPhone(dispatch).catch(reportAs('push-token'));
  }
  const isSigningIn = screenName === 'Login' || screenName === 'ForgotPassword';
  const staysHere = isSigningIn ? userReducer.isAnonymous : isOpening;
  isOpening = false;
  if (!staysHere) goToMain();
}
