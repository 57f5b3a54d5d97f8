import type { ReactNode } from 'react';
import { View } from 'react-native';

import { tailwind } from '@/components/kit/style';
import { useLatch } from '@/hooks/timing/useLatch';

interface Props {
  isShown: boolean;
  children: ReactNode;
}

/** One of two answers, with fields of its own, which stay filled in while the other answer shows. */
export function KeptWhileHidden({ isShown, children }: Props) {
  const wasShown = useLatch(isShown);
  return wasShown ? <View style={tailwind(isShown ? '' : 'hidden')}>{children}</View> : null;
}
