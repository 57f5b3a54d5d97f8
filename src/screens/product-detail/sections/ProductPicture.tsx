import { Image } from 'expo-image';
import { useWindowDimensions } from 'react-native';
import { tailwind } from '@/components/kit/style';

/** As wide as the screen; grey while it loads, and where there is none. */
export function ProductPicture({ address }: { address: string }) {
  const height = Math.floor((useWindowDimensions().width * 70) / 100);
  return (
    <Image
      testID="product-detail__image"
      source={address || undefined}
      contentFit="cover"
      accessibilityLabel=""
      style={[tailwind('w-full bg-gray-200'), { height }]}
    />
  );
}
