import type { ReactNode } from 'react';
import { View } from 'react-native';

import { KeptRoom } from '@/components/kit/placeholders/KeptRoom';
import { tailwind } from '@/components/kit/style';
import { DeliveryFeeProgress } from './DeliveryFeeProgress';
import { MinimumNotice, useMissingMinimum } from './MinimumNotice';

interface Props {
  showsFee: boolean;
  showsMinimum: boolean;
}

/**
 * What the box of the selected date lacks: enough to be sent, and only then a free delivery. Any press can
 * bring the one in the place of the other, so both have their room from the start.
 */
export function BoxProgress({ showsFee, showsMinimum }: Props) {
  const minimum = useMissingMinimum();
  const isTooSmall = showsMinimum && !!minimum;
  return (
    <View style={tailwind('flex-row items-center')}>
      {showsFee && (
        <Layer isShown={!isTooSmall}>
          <DeliveryFeeProgress />
        </Layer>
      )}
      {showsMinimum && (
        <Layer isShown={isTooSmall} isOverLast={showsFee}>
          <MinimumNotice minimum={minimum} />
        </Layer>
      )}
    </View>
  );
}

interface LayerProps {
  isShown: boolean;
  /** Lies over the layer before it, and the higher one of them makes the room. */
  isOverLast?: boolean;
  children: ReactNode;
}

const Layer = ({ isShown, isOverLast = false, children }: LayerProps) => (
  <View style={[LAYER, isOverLast && OVER_LAST]}>
    {isShown ? children : <KeptRoom isAwaited={false}>{children}</KeptRoom>}
  </View>
);

const LAYER = { width: '100%', flexShrink: 0 } as const;
const OVER_LAST = { marginLeft: '-100%' } as const;
