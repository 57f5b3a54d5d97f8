import { Image } from 'expo-image';
import UtensilsCrossed from 'lucide-react-native/icons/utensils-crossed';
import { useContext, useState } from 'react';
import { View, type ViewStyle } from 'react-native';

import { getColor, styleOf, tailwind } from '@/components/kit/style';
import { ImageHelper } from '@/services/images';
import { SizeContext, type CardSize } from '../card/sizes';
import { AddedToCartImageOverlay, type OverlayProps } from './AddedToCartImageOverlay';

interface Props extends Omit<OverlayProps, 'image' | 'size' | 'containerStyles'> {
  /** A path or an address. */
  image?: string | null;
  isStacked?: boolean;
}

const GROUND = 'bg-gray-200 overflow-hidden';
const above = (aspectRatio: number) => styleOf(`${GROUND} w-full rounded-t-lg`, { aspectRatio });

const FRAMES: Record<CardSize, ViewStyle> = {
  XS: styleOf(`${GROUND} rounded-l-lg`, { width: '55%' }),
  SM: above(1.44),
  MD: above(1.44),
  LG: above(382 / 265),
  CATEGORY: above(1.44),
};
const STACKED_FRAME = styleOf(`${GROUND} w-full rounded-md`, { height: 140 });

/** The picture of a card in its frame, under what the card says on it. */
export function ProductCardImage({ image, isStacked = false, ...overlay }: Props) {
  const size = useContext(SizeContext);
  return (
    <AddedToCartImageOverlay
      {...overlay}
      size={size}
      containerStyles={isStacked ? STACKED_FRAME : FRAMES[size]}
      image={<Picture path={image ?? ''} />}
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

function Picture({ path }: { path: string }) {
  // By its path: a list hands the same card one product after the other.
  const [brokenPath, setBrokenPath] = useState('');
  if (path === '' || path === brokenPath) {
    return (
      <View
        testID="product-card__no-picture"
        style={tailwind('absolute inset-0 items-center justify-center')}
      >
        <UtensilsCrossed size={36} strokeWidth={1.5} color={getColor('grey-medium')} aria-hidden />
      </View>
    );
  }
  return (
    <Image
      testID="product-card__picture"
      source={cardImageAddress(path)}
      recyclingKey={path}
      cachePolicy="memory-disk"
      contentFit="cover"
      accessibilityLabel=""
      onError={() => setBrokenPath(path)}
      style={tailwind('absolute inset-0')}
    />
  );
}
