import type { ActionOf } from '../contract';

declare module '../contract' {
  interface Actions {
    'forgotPassword/SET': {};
    /** Carries the beginning of two texts' keys: of a title and a description. */
    'forgotPassword/ERROR': { error: string };
    'forgotPassword/RESET': {};
  }
}

export const ACTIONS = {
  SUCCESS: 'forgotPassword/SET',
  ERROR: 'forgotPassword/ERROR',
  RESET: 'forgotPassword/RESET',
} as const;

export const setSuccess = (): ActionOf<typeof ACTIONS.SUCCESS> => ({ type: ACTIONS.SUCCESS });

export const setError = (error: string): ActionOf<typeof ACTIONS.ERROR> => ({
  type: ACTIONS.ERROR,
  error,
});

export const resetState = (): ActionOf<typeof ACTIONS.RESET> => ({ type: ACTIONS.RESET });
