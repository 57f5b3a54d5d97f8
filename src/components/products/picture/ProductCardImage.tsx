import { useContext } from 'react';
import type { ViewStyle } from 'react-native';

import { styleOf } from '@/components/kit/style';
import { ImageHelper } from '@/services/images';
import { SizeContext, type CardSize } from '../card/sizes';
import { AddedToCartImageOverlay, type OverlayProps } from './AddedToCartImageOverlay';
import { DishPicture } from './DishPicture';

interface Props extends Omit<OverlayProps, 'image' | 'size' | 'containerStyles'> {
  /** A path or an address. */
  image?: string | null;
  isStacked?: boolean;
}

const above = (aspectRatio: number) =>
  styleOf('w-full rounded-t-lg overflow-hidden', { aspectRatio });

const FRAMES: Record<CardSize, ViewStyle> = {
  XS: styleOf('rounded-l-lg overflow-hidden', { width: '55%' }),
  SM: above(1.44),
  MD: above(1.44),
  LG: above(382 / 265),
  CATEGORY: above(1.44),
};
const STACKED_FRAME = styleOf('w-full rounded-md overflow-hidden', { height: 140 });

/** The picture of a card in its frame, under what the card says on it. */
export function ProductCardImage({ image, isStacked = false, ...overlay }: Props) {
  const size = useContext(SizeContext);
  return (
    <AddedToCartImageOverlay
      {...overlay}
      size={size}
      containerStyles={isStacked ? STACKED_FRAME : FRAMES[size]}
      image={
        <DishPicture
          testID="product-card__picture"
          address={image ? cardImageAddress(image) : ''}
          classes="absolute inset-0"
        />
      }
    />
  );
}

/** The picture in the size of a phone's screen: the original is many times heavier. */
export const cardImageAddress = (path: string): string =>
  ImageHelper.resizeCloudflareImage(ImageHelper.get2XImage(path), {
    quality: 80,
    width: 720,
    format: 'webp',
  });
