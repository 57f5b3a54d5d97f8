import { useAppSelector } from '@/hooks/store';
import type { PendingProfileUpdate } from '@/state/payment/pendingProfileUpdate';

/** The change that waits for the customer's card. */
export const usePendingProfileUpdate = (): PendingProfileUpdate | undefined =>
  useAppSelector((state) => state.paymentReducer.pendingProfileUpdate);
