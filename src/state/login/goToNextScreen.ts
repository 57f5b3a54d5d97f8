import { goToMain } from '@/navigation/goToMain';
import { returnToFunnel } from '@/navigation/navigationRef';
import { reportAs } from '@/services/crashReporter/reportAs';
import { identity } from '@/services/identity';
import { NOTIFICATION_PERMISSIONS, type NotificationPermission } from '@/services/permissions';
import type { StoreAccess } from '../contract';
import { selectIsInFunnel } from '../upsell/selectors';
import { registerPhone } from '../user/notifications/registerPhone';

/** Who was there at the last look; nobody yet when the app opens. */
let lastUid: string | undefined;

function isSomebodyElse(): boolean {
  const uid = identity.currentUser()?.uid;
  const hasChanged = lastUid !== undefined && uid !== lastUid;
  lastUid = uid;
  return hasChanged;
}

const isSignInScreen = (screenName?: string | null): boolean =>
  screenName === 'Login' || screenName === 'ForgotPassword';

/** At once: the guest who follows comes a second later, and must not pull anybody away by then. */
export function goHomeAtSignOut({ getState }: StoreAccess): void {
  const { screenName } = getState().navigationReducer;
  lastUid = undefined;
  if (screenName !== 'Upsell' && !isSignInScreen(screenName)) goToMain();
}

/**
 * Leads Home after a sign-in. Somebody who only opened the app or came back to it stays where they are, and
 * so does a guest who is about to sign in. The sign-up funnel goes on by itself once there is an account.
 */
export function goToNextScreen(
  permission: NotificationPermission | undefined,
  { dispatch, getState }: StoreAccess,
): void {
  const { navigationReducer, userReducer } = getState();
  const { screenName } = navigationReducer;
  const hasChanged = isSomebodyElse();
  if (screenName === 'Upsell') return;
  // Messages that arrive here are for whoever is there now, if only a guest.
  if (permission === NOTIFICATION_PERMISSIONS.AUTHORIZED) {
    registerPhone(dispatch).catch(reportAs('push-token'));
  }
  const isSigningIn = isSignInScreen(screenName);
  if (!(isSigningIn ? !userReducer.isAnonymous : hasChanged)) return;
  if (isSigningIn && selectIsInFunnel(getState())) returnToFunnel();
  else goToMain();
}
