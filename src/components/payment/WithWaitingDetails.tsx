import { useState, type ReactNode } from 'react';

import type { AddressDefaults } from '@/components/address/types';
import { GrowingPart } from '@/components/frames/GrowingPart';
import { Alert, TYPES } from '@/components/kit/notices/Alert';
import { useCurrentUserId } from '@/hooks/user';
import translate from '@/i18n';
import type { PendingProfileUpdate } from '@/state/payment/pendingProfileUpdate';
import { ADDRESS_FIELDS, contactOf, toOurs } from '@/state/user/profileFields';
import { usePendingProfileUpdate } from './usePendingProfileUpdate';

interface Props {
  /** Draws a form of address and contact. It begins with these details in place of the stored ones. */
  children: (waiting?: AddressDefaults) => ReactNode;
}

/**
 * While a change waits for the card, the form goes on from there and says so: what is saved next replaces
 * the whole change.
 */
export function WithWaitingDetails({ children }: Props) {
  const isCustomer = !!useCurrentUserId();
  const waiting = usePendingProfileUpdate();
  // When a change is given up on the card's page, the form beneath keeps what was typed.
  const [latest, setLatest] = useState(waiting);
  if (waiting !== latest && (waiting || latest === undefined)) setLatest(waiting);
  if (isCustomer && latest === undefined) return null;
  return (
    <>
      <GrowingPart>
        {waiting && (
          <Alert
            type={TYPES.INFO}
            desc={translate('paymentForm.changeUnsaved')}
            numberOfLines={0}
            alertStyleClasses="my-2 rounded-md"
          />
        )}
      </GrowingPart>
      {children(latest ? detailsOf(latest) : undefined)}
    </>
  );
}

const detailsOf = (change: PendingProfileUpdate): AddressDefaults => ({
  ...toOurs(ADDRESS_FIELDS, change.addressFormatted),
  ...contactOf(change.userFormatted),
  deliveryDay: change.deliveryDay,
});
