/*
 * Reads the card's expiry details from the store, redrawing the component only when one of their
 * top-level fields changes.
 */
import { shallowEqual } from 'react-redux';
import type { CardExpiryInfo } from '@/state/payment/getExpiryInfo';
import { selectCardExpiry } from '@/state/payment/selectors';
import { useAppSelector } from './store';

export const useCardExpiry = (): CardExpiryInfo | undefined =>
  useAppSelector(selectCardExpiry, shallowEqual);
