/*
 * Builds the action that puts a whole set of remote values into the store, or an empty set when
 * called without one.
 */
import type { ActionOf } from '../contract';
import type { RemoteConfigParams } from './reducer';

declare module '../contract' {
  interface Actions {
    'remoteConfig/SET_REMOTE_CONFIG_PARAMS': { params: RemoteConfigParams };
  }
}

export const setRemoteConfigParams = (
  params: RemoteConfigParams = {},
): ActionOf<'remoteConfig/SET_REMOTE_CONFIG_PARAMS'> => ({
  type: 'remoteConfig/SET_REMOTE_CONFIG_PARAMS',
  params,
});
