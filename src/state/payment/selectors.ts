import type { RootState } from '../contract';

/** The card on file is known, and neither expired nor about to. */
export function selectHasGoodCard(state: RootState): boolean {
  const expiry = state.paymentReducer.paymentInfo?.expiryInfo;
  return !!expiry && Object.keys(expiry).length > 0 && !expiry.isExpired && !expiry.isExpiringSoon;
}
