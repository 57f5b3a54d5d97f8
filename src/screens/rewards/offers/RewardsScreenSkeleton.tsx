/*
 * Centres a large spinner in the room it is given; the spinner itself is hidden from screen
 * readers.
 */
import { ActivityIndicator } from 'react-native';

import { Busy } from '@/components/kit/placeholders/Busy';
import { getColor, tailwind } from '@/components/kit/style';

export const RewardsScreenSkeleton = () => (
  <Busy style={tailwind('flex-1 items-center justify-center')}>
    <ActivityIndicator aria-hidden size="large" color={getColor('teal')} />
  </Busy>
);
