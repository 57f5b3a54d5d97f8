import { readRemoteNumber, type RemoteConfigKey } from '@/state/remoteConfig/keys';
import { useAppSelector } from './store';

/** A remote value as a whole number: 0 until it has arrived, `NaN` when it isn't a number. */
export const useRemoteConfigValue = (key: RemoteConfigKey): number =>
  useAppSelector((state) => readRemoteNumber(state.remoteConfigReducer.params, key));
