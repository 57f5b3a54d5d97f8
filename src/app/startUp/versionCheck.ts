import { device } from '@/services/device';
import { ask } from '@/state/ask';
import { STATES, type StoreAccess } from '@/state/contract';
import { fetchMinAppVersion, setMinAppVersionError } from '@/state/minAppVersion/actions';

/** After this long the app opens without an answer; one that still arrives counts all the same. */
const LONGEST_WAIT = 10_000;

/**
 * Asks whether the installed version is still supported, and ends with the answer. A check that fails
 * never blocks the app.
 */
export async function checkVersion(store: StoreAccess): Promise<void> {
  const { dispatch, getState } = store;
  const giveUp = (message: string) => {
    const { state } = getState().minAppVersionReducer;
    if (state !== STATES.SUCCESS && state !== STATES.ERROR) {
      dispatch(setMinAppVersionError({ message }));
    }
  };
  setTimeout(() => giveUp('The version service did not answer in time'), LONGEST_WAIT);
  try {
    await ask(store, fetchMinAppVersion(await device.getVersion()));
  } catch {
    giveUp('The installed version cannot be read');
  }
}
