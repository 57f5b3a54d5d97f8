import type { ActionOf, ExpiryOptions } from '../contract';
import type { ExpiryEntry } from './reducer';

declare module '../contract' {
  interface Actions {
    'expiry/EXPIRY_SET': { entityName: string } & ExpiryEntry;
    'expiry/EXPIRY_CLEAR': { entityName: string };
    /** The answers are outdated: what is asked next goes out. */
    'expiry/EXPIRY_CLEAR_ALL': {};
    /** Keeps only the entries that survive a restart. */
    'expiry/REHYDRATE': {};
  }
}

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;

export const EXPIRY_TIMES = {
  GET_CART: 6 * MINUTE,
  GET_CARD: 5 * MINUTE,
  GET_CATEGORIES: 5 * MINUTE,
  GET_PRODUCTS_BY_CATEGORY: 5 * MINUTE,
  /** No lifetime: how often the delivery dates are read again once a user has loaded. */
  REFRESH_DELIVERY_DATE_TIMEOUT: 5 * MINUTE,
  RATINGS_SKIP: 24 * HOUR,
  CONTENTFUL_DYNAMIC_CONTENT: HOUR,
} as const;

/** The request is dropped while the last answer of its entity is fresh. */
export const withExpiry = <Action extends object>(
  action: Action,
  expiryOptions: ExpiryOptions,
): Action & { expiryOptions: ExpiryOptions } => ({ ...action, expiryOptions });

export const expirySet = (
  entityName: string,
  expiryInMs: number,
  persist?: boolean,
): ActionOf<'expiry/EXPIRY_SET'> => ({
  type: 'expiry/EXPIRY_SET',
  entityName,
  expiryInMs,
  persist,
  timestamp: Date.now(),
});

export const expiryClear = ({
  entityName,
}: {
  entityName: string;
}): ActionOf<'expiry/EXPIRY_CLEAR'> => ({ type: 'expiry/EXPIRY_CLEAR', entityName });

export const expiryClearAll = (): ActionOf<'expiry/EXPIRY_CLEAR_ALL'> => ({
  type: 'expiry/EXPIRY_CLEAR_ALL',
});

export const purgeNonPersistantExpiries = (): ActionOf<'expiry/REHYDRATE'> => ({
  type: 'expiry/REHYDRATE',
});
