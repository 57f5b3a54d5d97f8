/*
 * Holds the place of the delivery carousel with two grey boxes, in a row that is 8 higher when the
 * text is zoomed.
 */
import { useContext } from 'react';

import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { BoxSkeleton } from '@/components/kit/placeholders/BoxSkeleton';
import { Busy } from '@/components/kit/placeholders/Busy';
import { styleOf } from '@/components/kit/style';

/**
 * The boxes are 450 wide together, so a narrow screen cuts the second one off, as it would a card
 * that scrolls.
 */
const ROW = 'flex-row gap-2.5 pt-1 -mr-4 overflow-hidden';

/** As high as the carousel that follows it. */
export function DeliveryCarouselSkeleton() {
  const { hasActiveZoomText } = useContext(DeviceInfoContext);
  return (
    <Busy
      testID="delivery-carousel-skeleton"
      style={styleOf(ROW, { height: hasActiveZoomText ? 212 : 204 })}
    >
      <BoxSkeleton width={250} height={170} borderRadius={10} />
      <BoxSkeleton width={200} height={170} borderRadius={10} />
    </Busy>
  );
}
