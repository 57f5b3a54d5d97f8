import { crashReporter } from '@/services/crashReporter';
import { notifications, type NotificationPermission } from '@/services/permissions';
import { toError } from '@/utilities/toError';

/** Whether notifications may be shown; undefined when the phone does not say. Never rejects. */
export const getPermissions = (): Promise<NotificationPermission | undefined> =>
  notifications.check().catch((error: unknown) => {
    crashReporter.recordError(toError(error), 'notification-permission');
    return undefined;
  });
