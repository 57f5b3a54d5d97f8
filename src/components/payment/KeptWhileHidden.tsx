import { useEffect, type ReactNode } from 'react';
import { Keyboard, Platform, View } from 'react-native';

import { tailwind } from '@/components/kit/style';
import { useLatch } from '@/hooks/timing/useLatch';

interface Props {
  isShown: boolean;
  children: ReactNode;
}

/** An iPhone takes out what is not displayed, and with it the card that was typed. */
const HIDDEN = Platform.OS === 'ios' ? 'h-0 overflow-hidden' : 'hidden';

/** One of two answers, with fields of its own, which stay filled in while the other answer shows. */
export function KeptWhileHidden({ isShown, children }: Props) {
  const wasShown = useLatch(isShown);
  const isHidden = wasShown && !isShown;
  useEffect(() => {
    // On a phone a hidden field would go on taking what is typed.
    if (isHidden && Platform.OS !== 'web') Keyboard.dismiss();
  }, [isHidden]);
  return wasShown ? (
    <View
      // Else an iPhone has this view only while it hides the fields, and moves them from one to the other.
      collapsable={false}
      aria-hidden={isHidden}
      pointerEvents={isHidden ? 'none' : undefined}
      style={tailwind(isHidden ? HIDDEN : '')}
    >
      {children}
    </View>
  ) : null;
}
