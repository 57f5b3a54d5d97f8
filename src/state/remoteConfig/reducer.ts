import { createReducer } from '../contract';

declare module '../contract' {
  interface RootState {
    remoteConfigReducer: RemoteConfigState;
  }
}

/** All remote values by key, as the remote-configuration service returns them. */
export type RemoteConfigParams = Readonly<Record<string, { _value: string }>>;

export interface RemoteConfigState {
  /** Absent until the values have been fetched: every key then reads as 0. */
  params?: RemoteConfigParams;
}

export const remoteConfigReducer = createReducer<RemoteConfigState>(
  {},
  { 'remoteConfig/SET_REMOTE_CONFIG_PARAMS': (_, { params }) => ({ params }) },
);
