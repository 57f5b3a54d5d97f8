import { BoxSkeleton } from '@/components/kit/placeholders/BoxSkeleton';
import { Busy } from '@/components/kit/placeholders/Busy';
import { tailwind } from '@/components/kit/style';

/** Stands for a carousel whose cards are on their way. */
export const CardPlaceholders = ({ height }: { height: number }) => (
  <Busy style={tailwind('flex-row gap-3 -mr-4 overflow-hidden')}>
    <BoxSkeleton width={240} height={height} />
    <BoxSkeleton width={240} height={height} />
  </Busy>
);
