import { useWindowDimensions, View } from 'react-native';

import { PressableDebounce } from '@/components/kit/buttons/PressableDebounce';
import { COLUMN_WIDTH } from '@/components/kit/layout/column';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { handleBannerCTAClick } from '@/navigation/openLink';
import type { MarketingSlider as Slide } from '@/services/content';
import { ContentPicture } from '../ContentPicture';

export const MARKETING_BANNER_THEMES = {
  coconut: { background: 'bg-white', text: 'text-seasoned' },
  peach: { background: 'bg-peach', text: 'text-seasoned' },
  lychee: { background: 'bg-lychee', text: 'text-seasoned' },
  dark_ocean: { background: 'bg-teal', text: 'text-white' },
  pomegranate: { background: 'bg-pomegranate', text: 'text-white' },
} as const;

const THEMES = new Map(Object.entries(MARKETING_BANNER_THEMES));

/** From edge to edge of a phone, or of the column that stands in the middle of a tablet. */
export function useBannerSize() {
  const width = Math.min(useWindowDimensions().width, COLUMN_WIDTH);
  return { width, height: Math.floor((width * 40) / 100) };
}

/** No query asks for these, so the banner of a page has neither. */
interface Props extends Slide {
  /** The side on which the picture stands. */
  alignment?: 'left' | 'right';
  ctaLink?: string;
}

/** A banner: a picture beside a few words. */
export function MarketingSlider({ title, image, theme, alignment, ctaLink }: Props) {
  const size = useBannerSize();
  if (!title && !image?.url) return null;
  const { background, text } =
    THEMES.get(theme?.replace(' ', '_') ?? '') ?? MARKETING_BANNER_THEMES.coconut;
  const direction = alignment === 'right' ? 'flex-row-reverse' : 'flex-row';
  return (
    <PressableDebounce
      // Without a link there is nothing to announce or to dim.
      role={ctaLink ? 'link' : 'none'}
      opacity={ctaLink ? undefined : 1}
      focusable={!!ctaLink}
      style={[tailwind(`${direction} self-center`), size]}
      onPress={() => handleBannerCTAClick(ctaLink)}
    >
      <ContentPicture
        picture={image}
        resolution={600}
        classes="flex-1"
        styles={{ height: size.height }}
      />
      {!!title && (
        <View style={tailwind(`flex-1 justify-center ${background}`)}>
          <BaseText text={title} classes={`px-4 text-base ${text}`} numberOfLines={4} />
        </View>
      )}
    </PressableDebounce>
  );
}
