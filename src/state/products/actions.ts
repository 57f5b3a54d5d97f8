import type { ActionOf } from '../contract';

declare module '../contract' {
  interface Actions {
    'products/CLEAR': {};
  }
}

export const clearProducts = (): ActionOf<'products/CLEAR'> => ({ type: 'products/CLEAR' });
