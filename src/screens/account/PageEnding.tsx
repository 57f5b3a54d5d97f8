import { useContext, useEffect, useEffectEvent, useRef, type ReactNode } from 'react';
import { View } from 'react-native';

import { RevealContext, type PagePart } from '@/components/frames/pageScrolling';
import { tailwind } from '@/components/kit/style';

interface Props {
  /** The first child is the alert about it. */
  hasFailed: boolean;
  /** It has come with other things, which open below the edge of the screen. */
  isNew?: boolean;
  classes?: string;
  children: ReactNode;
}

/**
 * The buttons at the end of a long page. When an alert pushes them down, the page scrolls to them, so that no
 * other button ends up under the finger.
 */
export function PageEnding({ hasFailed, isNew = false, classes = '', children }: Props) {
  const reveal = useContext(RevealContext);
  const ending = useRef<PagePart>(null);
  const bringBack = useEffectEvent(() => {
    if (ending.current) reveal(ending.current);
  });
  useEffect(() => {
    if (hasFailed || isNew) bringBack();
  }, [hasFailed, isNew]);
  return (
    <View ref={ending} style={tailwind(classes)}>
      {children}
    </View>
  );
}
