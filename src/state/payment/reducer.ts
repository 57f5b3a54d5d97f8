import { createReducer, STATES, type Failure, type RequestState } from '../contract';
import type { ApiCard } from './actions';
import { getExpiryInfo, type CardExpiryInfo } from './getExpiryInfo';

declare module '../contract' {
  interface RootState {
    paymentReducer: PaymentState;
  }
}

/** The card on file. There is one exactly when it has `last4digits`. */
export interface PaymentCardModel extends Partial<
  Omit<ApiCard, 'last4' | 'exp_year' | 'exp_month'>
> {
  last4digits?: string;
  expiryInfo?: CardExpiryInfo;
  error?: Failure;
}

export interface PaymentState {
  state: RequestState;
  cardAdded?: boolean;
  paymentInfo?: PaymentCardModel;
}

const initialState: PaymentState = { state: STATES.DEFAULT };

export const paymentReducer = createReducer<PaymentState>(initialState, {
  'paymentInfo/FETCHING': (state) => ({ ...state, state: STATES.FETCHING }),
  'paymentInfo/SET': (state, { userCard }) => {
    if (!userCard) return { ...state, state: STATES.DEFAULT };
    const { last4, exp_year, exp_month, ...card } = userCard;
    return {
      state: STATES.SUCCESS,
      cardAdded: !!last4,
      paymentInfo: { ...card, last4digits: last4, expiryInfo: getExpiryInfo(exp_year, exp_month) },
    };
  },
  'paymentInfo/ERROR': (state, { error }) => ({
    state: STATES.ERROR,
    paymentInfo: { ...state.paymentInfo, error },
  }),
  'paymentInfo/CLEAR': () => initialState,
});
