import { View, type DimensionValue } from 'react-native';

import { BoxSkeleton } from '@/components/kit/placeholders/BoxSkeleton';
import { Busy } from '@/components/kit/placeholders/Busy';
import { TextItemSkeleton } from '@/components/kit/placeholders/TextItemSkeleton';
import { tailwind } from '@/components/kit/style';

export const HomeDeliveriesSkeleton = ({ numberOfDeliveries = 2 }) => (
  <Busy testID="home-deliveries-skeleton">
    {Array.from({ length: numberOfDeliveries }, (_, index) => (
      <DeliveryItemSkeleton key={`delivery-skeleton-${index}`} />
    ))}
  </Busy>
);

/**
 * From top to bottom: a picture with two lines and a pill, a wide bar, and a row of tiles. The
 * tiles are 470 wide without their gap, so `overflow-hidden` cuts them at the edge of a phone.
 */
const DeliveryItemSkeleton = () => (
  <View style={tailwind('gap-3 p-4 overflow-hidden')}>
    <View style={tailwind('flex-row items-center gap-3')}>
      <BoxSkeleton width={80} height={80} />
      <View style={tailwind('flex-1 gap-2')}>
        <TextItemSkeleton width="60%" />
        <TextItemSkeleton width="80%" />
      </View>
      <BoxSkeleton width={90} height={40} borderRadius={20} />
    </View>
    <BoxSkeleton height={60} borderRadius={30} />
    <View style={tailwind('flex-row gap-3')}>
      <Tile width={250} line="70%" />
      <Tile width={220} line="90%" />
    </View>
  </View>
);

/**
 * The width is fixed in points, while the line below the picture takes a share of it, such as
 * '70%' of 250.
 */
const Tile = ({ width, line }: { width: number; line: DimensionValue }) => (
  <View style={{ width, gap: 8 }}>
    <BoxSkeleton height={180} />
    <TextItemSkeleton width={line} />
  </View>
);
