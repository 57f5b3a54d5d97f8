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

/** An answer with fields of its own, such as a typed card. They stay filled in while another one shows. */
export function KeptWhileHidden({ isShown, children }: Props) {
  const wasShown = useLatch(isShown);
  const isHidden = wasShown && !isShown;
  useEffect(() => {
    // On a phone a hidden field would go on taking what is typed.
    if (isHidden && Platform.OS !== 'web') Keyboard.dismiss();
  }, [isHidden]);
  return wasShown ? (
    <View
      // Phones leave out a view that changes nothing. This one would come with each look at Apple Pay, and the
      // vendor's card field would be moved into it and out again.
      collapsable={false}
      aria-hidden={isHidden}
      pointerEvents={isHidden ? 'none' : undefined}
      style={tailwind(isHidden ? HIDDEN : '')}
    >
      {children}
    </View>
  ) : null;
}
