import { isFresh } from '@/utilities/isFresh';
import type { RootState } from '../contract';
import { isFlexSubscriber } from '../delivery/subscriber';
import { EXPIRY_TIMES } from '../expiry/actions';
import type { ApiCard } from './actions';
import { getExpiryInfo, type CardExpiryInfo } from './getExpiryInfo';

/**
 * Whether the card on file has expired, or soon will. After a start this goes by the card as it was last
 * known, until it has been read again: a warning that came later would push the page down.
 */
export function selectCardExpiry(state: RootState): CardExpiryInfo | undefined {
  const known = state.paymentReducer.paymentInfo?.expiryInfo;
  const last = isFlexSubscriber(state.userReducer.user)
    ? state.deliveryReducer.homeBanners?.cardExpiry
    : undefined;
  return known ?? (last && getExpiryInfo(last.exp_year, last.exp_month));
}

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
