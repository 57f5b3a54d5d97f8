import { createReducer } from '../contract';

declare module '../contract' {
  interface RootState {
    pendingCartItem: PendingCartItemState;
  }
}

/** Nothing writes this slice; the key is part of the state's shape. */
export type PendingCartItemState = Readonly<Record<string, never>>;

export const pendingCartItemReducer = createReducer<PendingCartItemState>({}, {});
