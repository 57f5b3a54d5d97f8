import { remoteConfigLibrary } from '../vendors.native';
import type { RemoteConfig } from './types';

export type { RemoteConfig, RemoteConfigSettings, RemoteConfigValues } from './types';

export const remoteConfig: RemoteConfig = {
  async fetchAndActivate(settings) {
    const library = remoteConfigLibrary();
    if (!library) return {};
    const { fetchAndActivate, getAll, getRemoteConfig } = library;
    const client = getRemoteConfig();
    client.settings = settings;
    await fetchAndActivate(client);
    return Object.fromEntries(
      Object.entries(getAll(client)).map(([key, value]) => [key, { _value: value.asString() }]),
    );
  },
};
