import { isRecord } from '@/utilities/records';
import { getEntityError } from '../apiErrors';
import { createReducer, STATES, type Failure, type RequestState } from '../contract';
import type { ApiCard } from './actions';
import { getExpiryInfo, type CardExpiryInfo } from './getExpiryInfo';
import type { PendingProfileUpdate } from './pendingProfileUpdate';

declare module '../contract' {
  interface RootState {
    paymentReducer: PaymentState;
  }
}

/** The card on file. Without `last4digits` there is none. */
export interface PaymentCardModel extends Partial<
  Omit<ApiCard, 'last4' | 'exp_year' | 'exp_month'>
> {
  last4digits?: string;
  expiryInfo?: CardExpiryInfo;
  error?: Failure & { errorCode?: string };
}

export interface PaymentState {
  state: RequestState;
  cardAdded?: boolean;
  /** The last save failed. */
  stripeError?: boolean;
  paymentInfo?: PaymentCardModel;
  /** When we last learned which card is on file, or that there is none. Reset by a save. */
  knownAt?: number;
  /** Sent when a card is entered. Reading the card on file leaves it as it is. */
  pendingProfileUpdate?: PendingProfileUpdate;
}

const initialState: PaymentState = { state: STATES.DEFAULT };

/** The bank's reason, or else the provider's. */
function errorCodeOf(error: Failure): string | undefined {
  const entityError = getEntityError(error);
  const meta = isRecord(entityError) && isRecord(entityError.meta) ? entityError.meta : {};
  const code = meta.declineCode || meta.errorCode;
  return typeof code === 'string' ? code : undefined;
}

export const paymentReducer = createReducer<PaymentState>(initialState, {
  'paymentInfo/FETCHING': (state) => ({ ...state, state: STATES.FETCHING }),
  'checkout/ADD_USER_CREDIT_CARD_FETCHING': (state) => ({
    ...state,
    state: STATES.FETCHING,
    cardAdded: false,
    stripeError: false,
    knownAt: undefined,
  }),
  // A new customer has no card.
  'signup/SET_USER_CREATED': (state) => ({ ...state, knownAt: Date.now() }),
  'paymentInfo/SET': (state, { userCard, cardAdded, stripeError }) => {
    const knownAt = Date.now();
    if (!userCard) return { ...state, state: STATES.DEFAULT, knownAt };
    const { last4, exp_year, exp_month, ...card } = userCard;
    return {
      ...state,
      state: STATES.SUCCESS,
      cardAdded: cardAdded ?? !!last4,
      stripeError,
      knownAt,
      paymentInfo: { ...card, last4digits: last4, expiryInfo: getExpiryInfo(exp_year, exp_month) },
    };
  },
  // These are read at each return to the app, so a card that was read days ago is checked again.
  'user/SET_DELIVERY_DATES': (state) => {
    const { expiryInfo: known } = state.paymentInfo ?? {};
    if (!known) return state;
    const expiryInfo = getExpiryInfo(known.exp_year, known.exp_month);
    return expiryInfo.daysUntilExpiry === known.daysUntilExpiry
      ? state
      : { ...state, paymentInfo: { ...state.paymentInfo, expiryInfo } };
  },
  'paymentInfo/ERROR': (state, { error, cardAdded, stripeError }) => ({
    ...state,
    state: STATES.ERROR,
    cardAdded,
    stripeError,
    knownAt: undefined,
    paymentInfo: { ...state.paymentInfo, error: { ...error, errorCode: errorCodeOf(error) } },
  }),
  'paymentInfo/CLEAR_PAYMENT_FETCH_STATE': (state) => ({ ...state, state: STATES.DEFAULT }),
  'paymentInfo/CLEAR_PAYMENT_INFO_ERROR': (state) => {
    const paymentInfo = { ...state.paymentInfo };
    delete paymentInfo.error;
    return { ...state, state: STATES.DEFAULT, stripeError: false, paymentInfo };
  },
  'paymentInfo/SET_PENDING_PROFILE_UPDATE': (state, { update }) => ({
    ...state,
    pendingProfileUpdate: update,
  }),
  'paymentInfo/CLEAR': () => initialState,
});
