/** The values by their remote keys, as the service gives them: each a text. */
export type RemoteConfigValues = { [key: string]: { _value: string } };

export type RemoteConfigSettings = {
  fetchTimeoutMillis: number;
  /** Values younger than this are not asked for again. */
  minimumFetchIntervalMillis: number;
};

export type RemoteConfig = {
  /** What an earlier run has fetched, as far as the device keeps it. */
  held(): Promise<RemoteConfigValues>;
  /** Fetches the values, makes them the current ones and gives them all. */
  fetchAndActivate(settings: RemoteConfigSettings): Promise<RemoteConfigValues>;
};
