/*
 * Finds the first gap in the customer's details, in the order address, name and phone, card.
 * Somebody who lacks both address and card is therefore at `DELIVERY`, and `PAYMENT` means that
 * everything before the card is there.
 */
import { validateAddress, validateFullName } from '@/components/address/completeness';
import type { RootState } from '@/state/contract';

export const ADD_INFO_STEPS = {
  DELIVERY: 'delivery',
  CONTACT: 'contact',
  PAYMENT: 'payment',
  COMPLETE: 'complete',
} as const;

/** The first thing that a delivery still lacks. */
export function selectStep({ userReducer: { address, user }, paymentReducer }: RootState) {
  if (!validateAddress(address)) return ADD_INFO_STEPS.DELIVERY;
  if (!validateFullName(user) || !user?.phone) return ADD_INFO_STEPS.CONTACT;
  return paymentReducer.paymentInfo?.last4digits ? ADD_INFO_STEPS.COMPLETE : ADD_INFO_STEPS.PAYMENT;
}
