import type { ActionOf } from '../contract';

declare module '../contract' {
  interface Actions {
    'forgotPassword/SET': {};
    /** Carries the beginning of two texts' keys: of a title and a description. */
    'forgotPassword/ERROR': { error: string };
    'forgotPassword/RESET': {};
  }
}

export const setSuccess = (): ActionOf<'forgotPassword/SET'> => ({ type: 'forgotPassword/SET' });

export const setError = (error: string): ActionOf<'forgotPassword/ERROR'> => ({
  type: 'forgotPassword/ERROR',
  error,
});

export const resetState = (): ActionOf<'forgotPassword/RESET'> => ({
  type: 'forgotPassword/RESET',
});
