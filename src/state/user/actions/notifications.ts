/*
 * Builds the request that registers a phone's push token and the two plain actions that end it.
 * `setNotificationPermissionToken` names the other two creators as `nextAction` and `errorAction`,
 * so the reply or the failure comes back as an action of its own. The three types are merged into
 * the shared `Actions` interface, from which `ActionOf` takes their payloads.
 */
import { config } from '@/services/config';
import { shape } from '@/utilities/shapes';
import type { ActionOf, Failure } from '../../contract';

declare module '../../contract' {
  interface Actions {
    'user/NOTIFICATION_PERMISSION_TOKEN/FETCHING': Fetching;
    'user/SET_NOTIFICATION_PERMISSION_STATUS': { permissionStatus: unknown };
    'user/SET_NOTIFICATION_PERMISSION/ERROR': { error: Failure };
  }
}

/** Tells the service where to send push messages for whoever is signed in. */
export const setNotificationPermissionToken = ({
  notificationToken = '',
  deviceId = '',
}: {
  /**
   * Either field may be left out and is then posted as an empty text, but the argument object
   * itself is required.
   */
  notificationToken?: string;
  deviceId?: string;
}): ActionOf<'user/NOTIFICATION_PERMISSION_TOKEN/FETCHING'> => ({
  type: 'user/NOTIFICATION_PERMISSION_TOKEN/FETCHING',
  fetch: {
    url: `${config.apiBaseUrl}/notification/token`,
    verb: 'post',
    params: { token: notificationToken, device_id: deviceId },
    expects: shape.anything,
    nextAction: setNotificationPermissionStatus,
    errorAction: setNotificationPermissionError,
  },
});

/**
 * The request expects `shape.anything`, so the reply arrives unchecked and stays `unknown` until a
 * reader narrows it.
 */
export const setNotificationPermissionStatus = (
  permissionStatus: unknown,
): ActionOf<'user/SET_NOTIFICATION_PERMISSION_STATUS'> => ({
  type: 'user/SET_NOTIFICATION_PERMISSION_STATUS',
  permissionStatus,
});

export const setNotificationPermissionError = (
  error: Failure,
): ActionOf<'user/SET_NOTIFICATION_PERMISSION/ERROR'> => ({
  type: 'user/SET_NOTIFICATION_PERMISSION/ERROR',
  error,
});
