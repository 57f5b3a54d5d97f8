/*
 * Builds the actions of one request for the service's settings. The fetching action carries the
 * creators for both outcomes, so an answer becomes SET and a failure ERROR. The answer may have
 * any shape, so whoever reads `support` has to narrow it first.
 */
import { config } from '@/services/config';
import { shape } from '@/utilities/shapes';
import type { ActionOf, Failure } from '../contract';

declare module '../contract' {
  interface Actions {
    'account/support/FETCHING': Fetching;
    'account/support/SET': { support: unknown };
    'account/support/ERROR': { error: Failure };
  }
}

/** @public */
export const fetchSupport = (): ActionOf<'account/support/FETCHING'> => ({
  type: 'account/support/FETCHING',
  fetch: {
    url: `${config.apiBaseUrl}/settings`,
    expects: shape.anything,
    nextAction: setSupport,
    errorAction: setSupportError,
  },
});

export const setSupport = (support: unknown): ActionOf<'account/support/SET'> => ({
  type: 'account/support/SET',
  support,
});

export const setSupportError = (error: Failure): ActionOf<'account/support/ERROR'> => ({
  type: 'account/support/ERROR',
  error,
});
