import { createReducer } from '../contract';

declare module '../contract' {
  interface RootState {
    paymentReducer: PaymentState;
  }
}

/** How long the card on file still serves. */
export interface CardExpiryInfo {
  isExpired: boolean;
  isExpiringSoon: boolean;
  daysUntilExpiry: number;
  exp_year: number;
  exp_month: number;
}

export interface PaymentState {
  paymentInfo?: { expiryInfo?: CardExpiryInfo };
}

export const paymentReducer = createReducer<PaymentState>({}, { 'paymentInfo/CLEAR': () => ({}) });
