import { createReducer } from '../contract';

declare module '../contract' {
  interface RootState {
    expiryReducer: ExpiryState;
  }
}

/** When the last answer of an entity arrived, and how long it counts as fresh. */
export interface ExpiryEntry {
  /** Real time: neither travel nor the change to winter time makes an entry younger. */
  timestamp: number;
  expiryInMs: number;
  /** The entry survives a restart. */
  persist?: boolean;
}

export type ExpiryState = Readonly<Record<string, ExpiryEntry>>;

const without = (state: ExpiryState, entityName: string): ExpiryState =>
  Object.fromEntries(Object.entries(state).filter(([name]) => name !== entityName));

export const expiryReducer = createReducer<ExpiryState>(
  {},
  {
    'expiry/EXPIRY_SET': (state, { entityName, timestamp, expiryInMs, persist }) => ({
      ...state,
      [entityName]: { timestamp, expiryInMs, persist },
    }),
    'expiry/EXPIRY_CLEAR': (state, { entityName }) => without(state, entityName),
    'expiry/EXPIRY_CLEAR_ALL': () => ({}),
    'expiry/REHYDRATE': (state) =>
      Object.fromEntries(Object.entries(state).filter(([, entry]) => entry.persist)),
  },
);
