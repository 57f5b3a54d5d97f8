import AsyncStorage from '@react-native-async-storage/async-storage';
import { createTransform, type PersistConfig } from 'redux-persist';
import autoMergeLevel2 from 'redux-persist/lib/stateReconciler/autoMergeLevel2';
import { crashReporter } from '@/services/crashReporter';
import { STATES, type RootState } from '@/state/contract';
import { SAVED_SLICES, soundFieldsOf } from './savedSlices';
import { withoutPastWeeks } from './withoutPastWeeks';

/**
 * Resets what belongs to the last run: requests that were under way or had failed, and a sign-out that had not
 * ended. None of these would ever end in this run.
 */
export const settle = (saved: unknown): unknown => {
  if (saved === STATES.FETCHING || saved === STATES.ERROR) return STATES.DEFAULT;
  if (Array.isArray(saved)) return saved.map(settle);
  if (typeof saved !== 'object' || saved === null) return saved;
  return Object.fromEntries(
    Object.entries(saved).map(([key, value]) => [
      key,
      key === 'isLoggingOut' ? false : settle(value),
    ]),
  );
};

export const persistConfig: PersistConfig<RootState> = {
  key: 'REDUX_STORE',
  keyPrefix: '',
  storage: AsyncStorage,
  whitelist: Object.keys(SAVED_SLICES),
  // By default the library waits five seconds for the saved state. On a slow phone it would then start without
  // it and overwrite it.
  timeout: 0,
  transforms: [
    // The saved file isn't encrypted, so tokens are left out of it.
    createTransform((login: RootState['loginReducer']) => ({ ...login, tokens: undefined }), null, {
      whitelist: ['loginReducer'],
    }),
    createTransform(null, (saved: unknown, slice) => settle(soundFieldsOf(String(slice), saved))),
  ],
  // Merges field by field, so that a field which is new in a slice keeps its initial value.
  stateReconciler: (saved: RootState, ...current) =>
    autoMergeLevel2({ ...saved, ...withoutPastWeeks(saved) }, ...current),
  writeFailHandler: (error) => crashReporter.recordError(error, 'REDUX_STORE'),
};
