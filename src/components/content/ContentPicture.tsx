import { Image, type ImageContentFit } from 'expo-image';
import Leaf from 'lucide-react-native/icons/leaf';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { usePictureRetry } from '@/components/kit/loading/usePictureRetry';
import { getColor, styleOf, tailwind } from '@/components/kit/style';
import type { Asset, Maybe } from '@/services/content';
import { ImageHelper } from '@/services/images';

interface Props {
  picture?: Maybe<Asset>;
  /** The longer side, in pixels, in which it is asked for. */
  resolution?: number;
  fit?: ImageContentFit;
  classes?: string;
  /** Its size. */
  styles: ViewStyle;
}

/** A picture of the content service. Where it is missing or fails, a leaf keeps its place. */
export function ContentPicture({
  picture,
  resolution = 400,
  fit = 'cover',
  classes = '',
  styles,
}: Props) {
  const source = ImageHelper.resizeContentfulImage(picture?.url ?? '', resolution, resolution);
  const { hasFailed, onError } = usePictureRetry(source);
  const words = picture?.description || picture?.title || undefined;
  const isShown = source !== '' && !hasFailed;
  return (
    <View
      role={words ? 'img' : undefined}
      aria-label={words}
      accessible={!!words}
      // A picture that fills its place has a ground there while it loads.
      style={styleOf(
        `overflow-hidden ${fit === 'cover' ? 'bg-teal-lightest' : ''} ${classes}`,
        styles,
      )}
    >
      {isShown ? (
        <Image
          source={source}
          accessibilityLabel=""
          accessibilityIgnoresInvertColors={fit === 'cover'}
          aria-hidden
          contentFit={fit}
          transition={200}
          style={StyleSheet.absoluteFill}
          onError={onError}
        />
      ) : (
        <View style={tailwind('flex-1 items-center justify-center bg-teal-lightest')}>
          <Leaf size={20} color={getColor('teal-light')} />
        </View>
      )}
    </View>
  );
}
