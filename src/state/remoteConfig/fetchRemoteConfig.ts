import { reportAs } from '@/services/crashReporter/reportAs';
import { remoteConfig } from '@/services/remoteConfig';
import type { StoreAccess } from '../contract';
import { setRemoteConfigParams } from './actions';

export const remoteConfigDefaults = {
  /** The service is asked again after six hours. */
  CACHE_TIME: 21_600_000,
};

const LONGEST_FETCH = 1_800_000;

/**
 * Reads all remote values. Without them every feature that they switch is off: until they come, and when
 * they can't be had, those of an earlier run hold.
 */
export async function fetchRemoteConfig(store?: StoreAccess): Promise<void> {
  let hasCome = false;
  // The request below doesn't wait for these: it is the first of a start.
  remoteConfig
    .held()
    .then((held) => {
      if (!hasCome && Object.keys(held).length > 0) store?.dispatch(setRemoteConfigParams(held));
    })
    .catch(reportAs('remote config'));
  try {
    const params = await remoteConfig.fetchAndActivate({
      fetchTimeoutMillis: LONGEST_FETCH,
      minimumFetchIntervalMillis: remoteConfigDefaults.CACHE_TIME,
    });
    hasCome = true;
    store?.dispatch(setRemoteConfigParams(params));
  } catch (error) {
    console.warn('Remote Config', error instanceof Error ? error.message : error);
    const repeat = () => void fetchRemoteConfig(store);
    store?.dispatch({ type: 'KEEP_FAILED_READ', name: 'remote config', repeat });
  }
}
