/*
 * Gets remote values in the browser from the local service, in the shape that the phone gives too.
 * Nothing is kept between runs, so `held` is empty, and a timeout, a refusal or an unreadable
 * reply rejects.
 */
import { config } from '../config';
import type { RemoteConfig, RemoteConfigValues } from './types';

export type { RemoteConfig, RemoteConfigSettings, RemoteConfigValues } from './types';

function toValues(reply: unknown): RemoteConfigValues {
  if (typeof reply !== 'object' || reply === null) throw new Error('Unreadable remote values');
  // A reply of `{ ada_enabled: true }` becomes `{ ada_enabled: { _value: 'true' } }`.
  return Object.fromEntries(
    Object.entries(reply).map(([key, value]) => [key, { _value: String(value) }]),
  );
}

export const remoteConfig: RemoteConfig = {
  held: async () => ({}),
  // The browser asks at each start, so that a value that was changed shows after a reload.
  async fetchAndActivate({ fetchTimeoutMillis }) {
    const response = await fetch(`${config.localService}/remote-config`, {
      signal: AbortSignal.timeout(fetchTimeoutMillis),
    });
    if (!response.ok) throw new Error(`Remote values were refused with ${response.status}`);
    return toValues(await response.json());
  },
};
