import { useContext, useEffect, useEffectEvent, useRef, type ReactNode } from 'react';
import { View } from 'react-native';

import { RevealContext, type PagePart } from '@/components/frames/pageScrolling';
import { Celebration } from '@/components/kit/drawings/Celebration';
import { NewsText } from '@/components/kit/notices/News';
import { tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';
import translate from '@/i18n';

/** Says that a free box is on its way to a friend. The children say how to go on. */
export function Congratulations({ children }: { children: ReactNode }) {
  const box = useRef<PagePart>(null);
  const reveal = useContext(RevealContext);
  // It appears above what shows of a page that has been scrolled to the field.
  const show = useEffectEvent(() => {
    if (box.current) reveal(box.current);
  });
  useEffect(() => show(), []);
  return (
    <View ref={box} style={tailwind('items-center gap-1 p-4 rounded-md bg-teal-lightest')}>
      <Celebration width={110} />
      <TitleText text={translate('shareField.freeBoxes.title')} classes="text-base text-center" />
      <NewsText text={translate('shareField.freeBoxes.congrats')} classes="text-sm text-center" />
      {children}
    </View>
  );
}
