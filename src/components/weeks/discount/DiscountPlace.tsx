import type { ReactNode } from 'react';

import { KeptRoom } from '@/components/kit/placeholders/KeptRoom';
import { useAppSelector } from '@/hooks/store';
import { DiscountBanner } from './DiscountBanner';
import { useShowDiscountBanner } from './useShowDiscountBanner';

interface Props {
  deliveryDate: string;
  areOffersKnown: boolean;
  /** The banner. */
  children: ReactNode;
}

/**
 * Shows the banner of a week that has a discount. Until the offers are known, a week that had one at the last
 * start keeps its room.
 */
export function DiscountPlace({ deliveryDate, areOffersKnown, children }: Props) {
  const hasDiscount = useShowDiscountBanner(deliveryDate);
  const isExpected = useAppSelector(
    ({ deliveryReducer: { homeBanners } }) =>
      homeBanners?.discountedDates.includes(deliveryDate) ?? hasDiscount,
  );
  if (areOffersKnown && hasDiscount) return children;
  if (areOffersKnown || !isExpected) return null;
  return (
    <KeptRoom>
      <DiscountBanner deliveryDate={deliveryDate} testID="" />
    </KeptRoom>
  );
}
