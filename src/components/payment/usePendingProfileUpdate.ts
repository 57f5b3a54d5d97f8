import type { AddressDefaults } from '@/components/address/types';
import { useAppSelector } from '@/hooks/store';
import type { PendingProfileUpdate } from '@/state/payment/pendingProfileUpdate';
import { ADDRESS_FIELDS, contactOf, toOurs } from '@/state/user/profileFields';

/** The change that waits for the customer's card. */
export const usePendingProfileUpdate = (): PendingProfileUpdate | undefined =>
  useAppSelector((state) => state.paymentReducer.pendingProfileUpdate);

/** The same, as a form of address and contact begins with it in place of the stored details. */
export function useWaitingDetails(): AddressDefaults | undefined {
  const change = usePendingProfileUpdate();
  return (
    change && {
      ...toOurs(ADDRESS_FIELDS, change.addressFormatted),
      ...contactOf(change.userFormatted),
      deliveryDay: change.deliveryDay,
    }
  );
}
