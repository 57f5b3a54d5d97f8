/*
 * Holds the place of a row of quantity cards during loading, with three boxes slightly larger than
 * a card's minimum size.
 */
import { BoxSkeleton } from '@/components/kit/placeholders/BoxSkeleton';
import { Busy } from '@/components/kit/placeholders/Busy';
import { tailwind } from '@/components/kit/style';

export const QuantityListSkeleton = () => (
  <Busy style={tailwind('flex-row gap-2')}>
    <BoxSkeleton width={70} height={55} />
    <BoxSkeleton width={70} height={55} />
    <BoxSkeleton width={70} height={55} />
  </Busy>
);
