import type { ReactNode } from 'react';

import type { AddressDefaults } from '@/components/address/types';
import { GrowingPart } from '@/components/frames/GrowingPart';
import { ChangeNeedsCard } from './ChangeNeedsCard';
import { useWaitingDetails } from './usePendingProfileUpdate';

interface Props {
  /** Draws a form of address and contact. It begins with these details in place of the stored ones. */
  children: (waiting?: AddressDefaults) => ReactNode;
}

/**
 * While a change waits for the card, the form goes on from there and says so: what is saved next replaces
 * the whole change.
 */
export function WithWaitingDetails({ children }: Props) {
  const waiting = useWaitingDetails();
  return (
    <>
      <GrowingPart>
        <ChangeNeedsCard classes="my-2 rounded-md" />
      </GrowingPart>
      {children(waiting)}
    </>
  );
}
