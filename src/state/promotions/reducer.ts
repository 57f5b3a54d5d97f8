import { createReducer, STATES, type Failure, type RequestState } from '../contract';

declare module '../contract' {
  interface RootState {
    promotionsReducer: PromotionsState;
  }
}

/** What the customer can give to friends. Either part may be missing: then there is no such offer. */
export interface UserPromotionsModel {
  freebox?: { remaining: number; sent: number };
  giveget?: {
    /** Dollars off for the friend. */
    give: number;
    /** Dollars earned when the friend subscribes and orders. */
    get: number;
    is_active: boolean;
    /** The customer's own link. */
    shareable_url: string;
  };
}

export interface PromotionsState {
  state?: RequestState;
  error?: Failure;
  promotions?: UserPromotionsModel;
}

export const promotionsReducer = createReducer<PromotionsState>(
  {},
  {
    'promotions/FETCHING': (state) => ({ ...state, state: STATES.FETCHING }),
    'promotions/SET': (state, { promotions }) => ({ ...state, state: STATES.SUCCESS, promotions }),
    'promotions/ERROR': (state, { error }) => ({ ...state, state: STATES.ERROR, error }),
    'login/CLEAR': () => ({}),
  },
);
