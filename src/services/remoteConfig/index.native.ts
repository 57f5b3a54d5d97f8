/*
 * Reads remote values through the phone's library and reshapes each into `{ _value }`. Both
 * methods look the library up at each call, wait for one of its calls to end and then read
 * everything through `valuesOf`. Without the library they give an empty object.
 */
import { remoteConfigLibrary } from '../vendors.native';
import type { RemoteConfig, RemoteConfigValues } from './types';

export type { RemoteConfig, RemoteConfigSettings, RemoteConfigValues } from './types';

type Library = NonNullable<ReturnType<typeof remoteConfigLibrary>>;

const valuesOf = ({ getAll, getRemoteConfig }: Library): RemoteConfigValues =>
  Object.fromEntries(
    Object.entries(getAll(getRemoteConfig())).map(([key, value]) => [
      key,
      { _value: value.asString() },
    ]),
  );

export const remoteConfig: RemoteConfig = {
  async held() {
    const library = remoteConfigLibrary();
    if (!library) return {};
    // The library knows no value before one of its own calls has ended. This one needs no network.
    await library.activate(library.getRemoteConfig()).catch(() => undefined);
    return valuesOf(library);
  },
  async fetchAndActivate(settings) {
    const library = remoteConfigLibrary();
    if (!library) return {};
    const client = library.getRemoteConfig();
    // Must come before the fetch, which takes its timeout and minimum interval from the client.
    client.settings = settings;
    await library.fetchAndActivate(client);
    return valuesOf(library);
  },
};
