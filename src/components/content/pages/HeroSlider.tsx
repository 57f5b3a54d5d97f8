import { ScrollView, View } from 'react-native';

import { withFeatureToggle } from '@/components/frames/withFeatureToggle';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import {
  itemsOf,
  type HeroSlider as Hero,
  type MarketingSlider as Slide,
} from '@/services/content';
import { remoteConfigKeys } from '@/state/remoteConfig/keys';
import { MarketingSlider, useBannerSize } from './MarketingSlider';

/** No query asks for these, so the slider of a page has none. */
interface Props extends Hero {
  title?: string;
  description?: string;
  containerClasses?: string;
}

export const HeroSlider = ({
  title,
  description,
  containerClasses = '',
  contentCollection,
}: Props) => (
  <View style={tailwind(containerClasses)}>
    {!!title && <TitleText role="heading" text={title} />}
    <CarouselMarketingContainer slides={itemsOf(contentCollection)} />
    {!!description && <BaseText text={description} />}
  </View>
);

const BANNER_SIZES = [1, 2];

function Carousel({ slides, configValue }: { slides: readonly Slide[]; configValue: number }) {
  const { width } = useBannerSize();
  if (!BANNER_SIZES.includes(configValue) || slides.length === 0) return null;
  return (
    <ScrollView
      // On a tablet that is turned, every slide would stand elsewhere than its page.
      key={width}
      horizontal
      scrollsToTop={false}
      pagingEnabled
      decelerationRate="fast"
      showsHorizontalScrollIndicator={false}
      // As wide as its slides, whatever margins the page has: else each page stops short of its slide.
      style={[tailwind('mb-4 self-center flex-grow-0'), { width }]}
    >
      {slides.map((slide, index) => (
        <MarketingSlider key={index} {...slide} />
      ))}
    </ScrollView>
  );
}

export const CarouselMarketingContainer = withFeatureToggle<{ slides: readonly Slide[] }>(
  remoteConfigKeys.BANNER_SIZE,
  Carousel,
);
