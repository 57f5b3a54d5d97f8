/*
 * Stacks a centred heading over its children, with smaller text and gaps on short devices. The ref
 * from useReadFirst is tied to the title, so heading and hook have to be kept together.
 */
import { useContext, type ReactNode } from 'react';
import { View } from 'react-native';

import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { useReadFirst } from '@/components/kit/focus/useReadFirst';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import type { Maybe } from '@/services/content';

interface Props {
  /**
   * Without a title the whole heading is left out, and the subtitle with it.
   */
  title?: Maybe<string>;
  subtitle?: Maybe<string>;
  children: ReactNode;
}

/** A question above whatever answers it. */
export function Question({ title, subtitle, children }: Props) {
  const { isShort } = useContext(DeviceInfoContext);
  const heading = useReadFirst(title);
  // The line height goes with the text size, so change both in each branch.
  const size = isShort ? 'text-lg leading-6' : 'text-2xl leading-8';
  return (
    <View style={tailwind(isShort ? 'gap-3' : 'gap-5')}>
      {!!title && (
        <View style={tailwind('gap-1')}>
          <TitleText ref={heading} role="heading" text={title} classes={`${size} text-center`} />
          {!!subtitle && <BaseText text={subtitle} classes="text-sm text-grey-dark text-center" />}
        </View>
      )}
      {children}
    </View>
  );
}
