import { Image } from 'expo-image';

import type { Asset } from '@/services/content';
import { ImageHelper } from '@/services/images';
import { getColor } from '@/components/kit/style';

/** A picture from edge to edge. It keeps its place while there is nothing to show. */
export const WideImage = ({ picture }: { picture?: Asset | null }) => (
  <Image
    source={ImageHelper.resizeContentfulImage(picture?.url ?? '')}
    alt={picture?.description ?? picture?.title ?? ''}
    contentFit="cover"
    transition={200}
    style={STYLE}
  />
);

const STYLE = {
  width: '100%',
  height: 200,
  marginBottom: 16,
  borderRadius: 10,
  backgroundColor: getColor('grey-light'),
} as const;
