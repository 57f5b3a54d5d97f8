import { View } from 'react-native';
import { BoxSkeleton } from '@/components/kit/placeholders/BoxSkeleton';
import { Busy } from '@/components/kit/placeholders/Busy';
import { TextItemSkeleton } from '@/components/kit/placeholders/TextItemSkeleton';
import { tailwind } from '@/components/kit/style';
import { usePictureHeight } from './sections/ProductPicture';

/** As tall as the head of a meal kit's page, so that the picture appears where its place was kept. */
export function ProductDetailSkeleton() {
  return (
    <Busy testID="product-detail-skeleton" style={tailwind('gap-4')}>
      <View style={tailwind('items-center gap-3 h-38 pt-3')}>
        <TextItemSkeleton width="70%" />
        <TextItemSkeleton width="60%" />
      </View>
      <View style={tailwind('-mx-4')}>
        <BoxSkeleton height={usePictureHeight()} borderRadius={0} />
      </View>
      <View style={tailwind('gap-3')}>
        <TextItemSkeleton width="30%" />
        <TextItemSkeleton width="100%" />
        <TextItemSkeleton width="100%" />
        <TextItemSkeleton width="100%" />
      </View>
    </Busy>
  );
}
