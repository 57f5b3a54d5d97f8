import { reportAs } from '@/services/crashReporter/reportAs';
import { NOTIFICATION_PERMISSIONS } from '@/services/permissions';
import { push, type PushMessage } from '@/services/push';
import translate from '@/i18n';
import { goToMain } from '@/navigation/goToMain';
import type { StoreAccess } from '@/state/contract';
import { getPermissions } from '@/state/user/notifications/permissions';
import { registerPhone } from '@/state/user/notifications/registerPhone';

const reportFailure = reportAs('push-messages');

/** Installs what answers to push messages, once. Where that fails the app starts all the same. */
export function followPushMessages(store: StoreAccess): void {
  try {
    install(store);
  } catch (error) {
    reportFailure(error);
  }
}

function install(store: StoreAccess): void {
  // The press that started the app leads to Home, and so does any start.
  push.getInitialNotification().catch(reportFailure);
  push.presentInForeground();
  // The phone itself shows what arrives in the background.
  push.setBackgroundHandler(() => Promise.resolve());
  push.onMessage((message) => {
    const notification = notificationOf(message, store.getState().userReducer.user?.id);
    if (notification) push.showNotification(notification).catch(reportFailure);
  });
  // An iPhone tells its token at each start.
  push.onTokenRefresh(async () => {
    const isAllowed = (await getPermissions()) === NOTIFICATION_PERMISSIONS.AUTHORIZED;
    if (isAllowed && store.getState().loginReducer.isAuthorized) {
      registerPhone(store.dispatch).catch(reportFailure);
    }
  });
  push.onNotificationOpened(() => goToMain());
}

/**
 * The notification that a message becomes while the app is in sight; none where the service asks for
 * silence, where there is nothing to say, or where it is meant for a former user of this phone.
 */
export function notificationOf(
  { notification, data }: PushMessage,
  userId: number | null | undefined,
) {
  const title = notification?.title;
  const message = data?.message;
  const isForSomebodyElse = !!data?.user_id && data.user_id !== String(userId ?? '');
  if (data?.ems || isForSomebodyElse || (!title && !message)) return undefined;
  return {
    title: title || 'Vessimo',
    body: message || translate('pushMessages.received'),
    userInfo: { userId: data?.user_id },
  };
}
