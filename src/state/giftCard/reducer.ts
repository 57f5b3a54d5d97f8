import { createReducer, STATES, type Failure, type RequestState } from '../contract';
import type { RedeemedGiftCard } from './actions';

declare module '../contract' {
  interface RootState {
    giftCardReducer: GiftCardState;
  }
}

export interface GiftCardState {
  state: RequestState;
  /** The last one that was redeemed. */
  giftCard?: RedeemedGiftCard;
  error?: Failure | null;
}

const initialState: GiftCardState = { state: STATES.DEFAULT };

export const giftCardReducer = createReducer<GiftCardState>(initialState, {
  'giftCard/FETCHING': (state) => ({ ...state, state: STATES.FETCHING }),
  'giftCard/SET': (state, { giftCard }) => ({ ...state, state: STATES.SUCCESS, giftCard }),
  'giftCard/ERROR': (state, { error }) => ({ ...state, state: STATES.ERROR, error }),
  // After coming back, a customer must not send the same card again: the refusal would hide the success.
  'giftCard/CLEAR_ERROR': (state) => ({
    ...state,
    state: state.state === STATES.FETCHING ? STATES.FETCHING : STATES.DEFAULT,
    error: null,
  }),
  'login/CLEAR': () => initialState,
});
