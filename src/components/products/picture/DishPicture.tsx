/*
 * Draws a food picture, or a cutlery sign in a box of the same style when there is no address or
 * loading has failed. usePictureRetry follows the address and supplies both the failure flag and
 * the error handler.
 */
import { Image } from 'expo-image';
import UtensilsCrossed from 'lucide-react-native/icons/utensils-crossed';
import { View } from 'react-native';

import { usePictureRetry } from '@/components/kit/loading/usePictureRetry';
import { getColor, tailwind } from '@/components/kit/style';

interface Props {
  /** Empty without a picture. */
  address: string;
  /** Its place or its size. */
  classes: string;
  height?: number;
  signSize?: number;
  testID?: string;
}

/** A picture of food. Where there is none, or it fails, a sign keeps its place. */
export function DishPicture({ address, classes, height, signSize = 36, testID }: Props) {
  const { hasFailed, onError } = usePictureRetry(address);
  const style = [tailwind(`bg-gray-200 ${classes}`), height !== undefined && { height }];
  // Both branches use the same style, so a failure does not move the layout around the picture.
  if (address === '' || hasFailed) {
    return (
      <View testID="no-picture" style={[tailwind('items-center justify-center'), style]}>
        <UtensilsCrossed
          size={signSize}
          strokeWidth={1.5}
          color={getColor('grey-medium')}
          aria-hidden
        />
      </View>
    );
  }
  // recyclingKey makes a reused view drop the old picture when the address changes.
  return (
    <Image
      testID={testID}
      source={address}
      recyclingKey={address}
      cachePolicy="memory-disk"
      contentFit="cover"
      accessibilityLabel=""
      accessibilityIgnoresInvertColors
      onError={onError}
      style={style}
    />
  );
}
