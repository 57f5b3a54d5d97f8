import AsyncStorage from '@react-native-async-storage/async-storage';
import { createTransform, type PersistConfig } from 'redux-persist';
import autoMergeLevel2 from 'redux-persist/lib/stateReconciler/autoMergeLevel2';
import { crashReporter } from '@/services/crashReporter';
import { STATES, type RootState } from '@/state/contract';
import { SAVED_SLICES, soundFieldsOf } from './savedSlices';
import { withoutPastWeeks } from './withoutPastWeeks';

/**
 * What was under way when the app closed has no end in this run: a sign-out is over, and nothing is
 * being fetched. Nor has anything failed before it was asked for.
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
  // However slow the phone: after its five seconds the library would go on without the saved state,
  // and write that over it.
  timeout: 0,
  transforms: [
    // Whoever has the phone's files can read what is saved: a token stays in memory.
    createTransform((login: RootState['loginReducer']) => ({ ...login, tokens: undefined }), null, {
      whitelist: ['loginReducer'],
    }),
    createTransform(null, (saved: unknown, slice) => settle(soundFieldsOf(String(slice), saved))),
  ],
  // Saved fields go over the slice's own, so a field that is new in a slice keeps its first value.
  stateReconciler: (saved: RootState, ...current) =>
    autoMergeLevel2({ ...saved, ...withoutPastWeeks(saved) }, ...current),
  writeFailHandler: (error) => crashReporter.recordError(error, 'REDUX_STORE'),
};
