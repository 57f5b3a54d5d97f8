import { isFresh } from '@/utilities/isFresh';
import type { RootState } from '../contract';
import { EXPIRY_TIMES } from '../expiry/actions';
import type { ApiCard } from './actions';

/** The card on file is known, has not expired, and won't soon. */
export function selectHasGoodCard(state: RootState): boolean {
  const expiry = state.paymentReducer.paymentInfo?.expiryInfo;
  return !!expiry && Object.keys(expiry).length > 0 && !expiry.isExpired && !expiry.isExpiringSoon;
}

/** The cards on file, as the service lists them. Undefined if it has to be asked again. */
export function selectKnownCards({ paymentReducer }: RootState): readonly ApiCard[] | undefined {
  const { knownAt, paymentInfo } = paymentReducer;
  if (!isFresh(knownAt, EXPIRY_TIMES.GET_CARD)) return undefined;
  const { id, last4digits: last4, expiryInfo } = paymentInfo ?? {};
  return id && expiryInfo ? [{ ...expiryInfo, id, last4 }] : [];
}
