/*
 * Draws two rows of placeholder boxes inside one Busy wrapper: a wide box beside a narrow one,
 * then two equal pills.
 */
import { View } from 'react-native';

import { BoxSkeleton } from '@/components/kit/placeholders/BoxSkeleton';
import { Busy } from '@/components/kit/placeholders/Busy';
import { tailwind } from '@/components/kit/style';

/** Stands for the header of a delivery week. */
export const DateSectionSkelton = () => (
  <Busy testID="delivery-screen-skeleton" style={tailwind('items-center')}>
    <View style={ROW}>
      <BoxSkeleton width={200} height={60} />
      <BoxSkeleton width={65} height={40} borderRadius={20} />
    </View>
    <View style={ROW}>
      <BoxSkeleton classes="flex-1 mr-2" styles={PILL} height={50} borderRadius={25} />
      <BoxSkeleton classes="flex-1" styles={PILL} height={50} borderRadius={25} />
    </View>
  </Busy>
);

const ROW = tailwind('w-full flex-row items-center justify-between mb-4');
/**
 * Both pills grow through flex-1 but stop at 165, so a wider row leaves its spare room between
 * them.
 */
const PILL = { maxWidth: 165 };
