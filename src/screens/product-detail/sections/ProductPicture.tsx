import { useWindowDimensions } from 'react-native';
import { DishPicture } from '@/components/products/picture/DishPicture';

export const usePictureHeight = (): number => Math.floor((useWindowDimensions().width * 70) / 100);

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
