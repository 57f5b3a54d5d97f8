/*
 * Asks the service which version it still supports, and turns the answer into a verdict on the
 * installed one. The request names its own follow-ups: `setMinAppVersion` for a reply whose
 * `minimal` is text, and `setMinAppVersionError` for a failure. The installed version travels
 * along as `nextActionParams`, so the comparison waits for the reply, and the store gets the reply
 * and the verdict in one action.
 */
import { config } from '@/services/config';
import { shape } from '@/utilities/shapes';
import type { ActionOf, Failure } from '../contract';
import { isLowerVersion } from './isLowerVersion';

declare module '../contract' {
  interface Actions {
    'min_app_version/FETCHING': Fetching;
    'min_app_version/SET': { minAppVersion: MinAppVersionReply; updateRequired: boolean };
    'min_app_version/ERROR': { error: Failure };
  }
}

export interface MinAppVersionReply {
  /** The lowest version that the service still supports: "2.10.0". */
  minimal: string;
}

export const fetchMinAppVersion = (
  installedVersion = '',
): ActionOf<'min_app_version/FETCHING'> => ({
  type: 'min_app_version/FETCHING',
  fetch: {
    url: `${config.apiBaseUrl}/version`,
    expects: shape.record({ minimal: shape.text }),
    nextAction: setMinAppVersion,
    nextActionParams: installedVersion,
    errorAction: setMinAppVersionError,
    isPublic: true,
  },
});

/** Throws when either version cannot be read, which ends the check in its error state. */
export const setMinAppVersion = (
  minAppVersion: MinAppVersionReply,
  installedVersion: string,
): ActionOf<'min_app_version/SET'> => ({
  type: 'min_app_version/SET',
  minAppVersion,
  updateRequired: isLowerVersion(installedVersion, minAppVersion.minimal),
});

export const setMinAppVersionError = (error: Failure): ActionOf<'min_app_version/ERROR'> => ({
  type: 'min_app_version/ERROR',
  error,
});
