import { useWindowDimensions } from 'react-native';
import { DishPicture } from '@/components/products/picture/DishPicture';

/** On a tablet the words below it have to show too. */
export function usePictureHeight(): number {
  const { width, height } = useWindowDimensions();
  return Math.floor(Math.min((width * 70) / 100, height / 2));
}

/** As wide as the screen. */
export const ProductPicture = ({ address }: { address: string }) => (
  <DishPicture
    testID="product-detail__image"
    address={address}
    classes="w-full"
    height={usePictureHeight()}
    signSize={56}
  />
);
