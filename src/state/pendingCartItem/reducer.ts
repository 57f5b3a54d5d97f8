import { createReducer } from '../contract';

declare module '../contract' {
  interface RootState {
    pendingCartItem: PendingCartItemState;
  }
}

/** Nothing writes this slice yet. */
export type PendingCartItemState = Readonly<Record<string, never>>;

export const pendingCartItemReducer = createReducer<PendingCartItemState>({}, {});
