import { View } from 'react-native';

import { useBannerSize } from '@/components/content/pages';
import { BoxSkeleton } from '@/components/kit/placeholders/BoxSkeleton';
import { tailwind } from '@/components/kit/style';

/** The placeholder of a banner, in the same size. */
export const BannerRoom = () => (
  <View style={tailwind('-mx-4')}>
    <BoxSkeleton height={useBannerSize().height} borderRadius={0} />
  </View>
);
