import { fetchAndActivate, getAll, getRemoteConfig } from '@react-native-firebase/remote-config';

import type { RemoteConfig } from './types';

export type { RemoteConfig, RemoteConfigSettings, RemoteConfigValues } from './types';

export const remoteConfig: RemoteConfig = {
  async fetchAndActivate(settings) {
    const client = getRemoteConfig();
    client.settings = settings;
    await fetchAndActivate(client);
    return Object.fromEntries(
      Object.entries(getAll(client)).map(([key, value]) => [key, { _value: value.asString() }]),
    );
  },
};
