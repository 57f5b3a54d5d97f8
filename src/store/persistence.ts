import AsyncStorage from '@react-native-async-storage/async-storage';
import { createTransform, type PersistConfig } from 'redux-persist';
import autoMergeLevel2 from 'redux-persist/lib/stateReconciler/autoMergeLevel2';
import { crashReporter } from '../services/crashReporter';
import { STATES, type RootState } from '../state/contract';

/** The slices that a restart brings back. */
const SAVED: readonly (keyof RootState)[] = [
  'loginReducer',
  'userReducer',
  'deliveryReducer',
  'expiryReducer',
  'locationReducer',
  'privacyReducer',
];

/**
 * What was under way when the app closed has no end in this run: a sign-out is over, and nothing is
 * being fetched.
 */
export const settle = (saved: unknown): unknown => {
  if (saved === STATES.FETCHING) return STATES.DEFAULT;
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
  whitelist: [...SAVED],
  // However slow the phone: after its five seconds the library would go on without the saved state,
  // and write that over it.
  timeout: 0,
  transforms: [createTransform(null, settle)],
  // Saved fields go over the slice's own, so a field that is new in a slice keeps its first value.
  stateReconciler: autoMergeLevel2,
  writeFailHandler: (error) => crashReporter.recordError(error, 'REDUX_STORE'),
};
