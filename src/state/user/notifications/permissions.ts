import { crashReporter } from '@/services/crashReporter';
import { notifications, type NotificationPermission } from '@/services/permissions';
import { toError } from '@/utilities/toError';

type Permission = Promise<NotificationPermission | undefined>;

const orReported = (answer: Permission): Permission =>
  answer.catch((error: unknown) => {
    crashReporter.recordError(toError(error), 'notification-permission');
    return undefined;
  });

/** Whether notifications may be shown; undefined when the phone does not say. Never rejects. */
export const getPermissions = (): Permission => orReported(notifications.check());

/** The same, after the phone has asked its owner. */
export const requestPermission = (): Permission => orReported(notifications.request());
