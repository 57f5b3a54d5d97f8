/*
 * Holds the pieces that the sections of the overlay share, so that their heading, failure text and
 * waiting state look alike.
 */
import type { ReactNode } from 'react';
import { useWindowDimensions, View } from 'react-native';

import { useLiveText } from '@/components/kit/announce';
import { NewsText } from '@/components/kit/notices/News';
import { BusyOverlay } from '@/components/kit/overlays/BusyOverlay';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';

/** On a shorter screen a picture would push the buttons out of view. */
const HEIGHT_FOR_PICTURES = 640;

interface Props {
  picture?: ReactNode;
  title: string;
  description: string;
}

/** The top of every section of the overlay. */
export function Message({ picture, title, description }: Props) {
  // Follows the window, so turning or resizing the device shows or hides the picture. At exactly
  // 640 it is still drawn.
  const { height } = useWindowDimensions();
  // Goes on the wrapper, which stays mounted while title and description change inside it.
  // `collapsable={false}` keeps Android from removing that wrapper as a mere layout view.
  const live = useLiveText(title);
  return (
    <View aria-live={live} collapsable={false} style={tailwind('items-center gap-2 mb-2')}>
      {height >= HEIGHT_FOR_PICTURES && picture}
      <TitleText role="heading" text={title} classes="text-xl text-center" />
      <BaseText text={description} classes="text-sm text-center text-grey-dark" />
    </View>
  );
}

export const Problem = ({ text }: { text: string }) => (
  <NewsText text={text} classes="text-red-500" />
);

/**
 * Leaves the section faintly visible beneath the indicator.
 */
const VEIL = { backgroundColor: 'rgba(255, 255, 255, 0.85)' };

export const Busy = () => <BusyOverlay styles={VEIL} indicatorSize="large" />;
