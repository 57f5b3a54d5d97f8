/*
 * Draws the grey outline of Home, a row of four circles above three large boxes, for the time in
 * which its code or data is still on the way.
 */
import { View } from 'react-native';

import { BoxSkeleton } from '@/components/kit/placeholders/BoxSkeleton';
import { Busy } from '@/components/kit/placeholders/Busy';
import { Shimmer } from '@/components/kit/placeholders/Shimmer';
import { tailwind } from '@/components/kit/style';

export const HomeScreenSkeleton = () => (
  <Busy testID="shop-screen-skeleton" style={tailwind('flex-grow justify-between gap-4 p-4')}>
    <CircleSkeletonRow />
    <BoxSkeleton height={300} />
    <BoxSkeleton height={300} />
    <BoxSkeleton height={300} />
  </Busy>
);

/**
 * The ratio keeps the height equal to the width when a narrow screen shrinks the circles. At 60
 * wide the radius of 35 is still more than half, so they stay round.
 */
const CIRCLE = {
  width: 70,
  flexShrink: 1,
  aspectRatio: 1,
  borderRadius: 35,
  backgroundColor: '#E5E5E5',
};

const CircleSkeletonRow = () => (
  <View style={tailwind('flex-row items-center justify-between gap-5')}>
    {[0, 1, 2, 3].map((place) => (
      <Shimmer key={place} style={CIRCLE} />
    ))}
  </View>
);
