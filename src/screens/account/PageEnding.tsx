import { useContext, useEffect, useEffectEvent, useRef, type ReactNode } from 'react';
import { View } from 'react-native';

import { RevealContext, type PagePart } from '@/components/frames/pageScrolling';
import { tailwind } from '@/components/kit/style';

interface Props {
  /** The children begin with the alert that says so. */
  hasFailed: boolean;
  classes?: string;
  children: ReactNode;
}

/**
 * The buttons at the end of a long page. An alert pushes them down: they come back into sight, so that
 * no other one ends up where the finger pressed.
 */
export function PageEnding({ hasFailed, classes = '', children }: Props) {
  const reveal = useContext(RevealContext);
  const ending = useRef<PagePart>(null);
  const bringBack = useEffectEvent(() => {
    if (ending.current) reveal(ending.current);
  });
  useEffect(() => {
    if (hasFailed) bringBack();
  }, [hasFailed]);
  return (
    <View ref={ending} style={tailwind(classes)}>
      {children}
    </View>
  );
}
