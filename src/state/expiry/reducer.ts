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
  /** No answer but the customer's choice: it survives a restart, and whatever makes answers outdated. */
  persist?: boolean;
}

export type ExpiryState = Readonly<Record<string, ExpiryEntry>>;

const without = (state: ExpiryState, entityName: string): ExpiryState =>
  Object.fromEntries(Object.entries(state).filter(([name]) => name !== entityName));

const persistent = (state: ExpiryState): ExpiryState =>
  Object.fromEntries(Object.entries(state).filter(([, entry]) => entry.persist));

export const expiryReducer = createReducer<ExpiryState>(
  {},
  {
    'expiry/EXPIRY_SET': (state, { entityName, timestamp, expiryInMs, persist }) => ({
      ...state,
      [entityName]: { timestamp, expiryInMs, persist },
    }),
    'expiry/EXPIRY_CLEAR': (state, { entityName }) => without(state, entityName),
    'expiry/EXPIRY_CLEAR_ALL': persistent,
    'expiry/REHYDRATE': persistent,
    'login/CLEAR': () => ({}),
  },
);
