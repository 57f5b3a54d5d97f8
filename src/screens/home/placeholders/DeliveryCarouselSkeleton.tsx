import { BoxSkeleton } from '@/components/kit/placeholders/BoxSkeleton';
import { Busy } from '@/components/kit/placeholders/Busy';
import { styleOf } from '@/components/kit/style';

/** As high as the carousel that follows it. */
const ROW = styleOf('flex-row gap-2.5 pt-1 -mr-4 overflow-hidden', { height: 204 });

export const DeliveryCarouselSkeleton = () => (
  <Busy testID="delivery-carousel-skeleton" style={ROW}>
    <BoxSkeleton width={250} height={170} borderRadius={10} />
    <BoxSkeleton width={200} height={170} borderRadius={10} />
  </Busy>
);
