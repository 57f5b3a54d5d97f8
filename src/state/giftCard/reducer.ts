import { createReducer } from '../contract';

declare module '../contract' {
  interface RootState {
    giftCardReducer: GiftCardState;
  }
}

/** Nothing writes this slice yet. */
export type GiftCardState = Readonly<Record<string, never>>;

export const giftCardReducer = createReducer<GiftCardState>({}, {});
