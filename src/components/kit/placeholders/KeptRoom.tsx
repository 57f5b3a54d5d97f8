import type { ReactNode } from 'react';
import { View } from 'react-native';

import { useInert } from '../overlays/useInert';
import { tailwind } from '../style';
import { Shimmer } from './Shimmer';

interface Props {
  /** Takes its room, but can be neither seen nor reached. */
  children: ReactNode;
  /** It can be seen all the same. */
  isSeen?: boolean;
  /** A placeholder fills the room. */
  isAwaited?: boolean;
}

/** Holds the place of a banner, so that nothing below it moves when it comes. */
export const KeptRoom = ({ children, isSeen = false, isAwaited = !isSeen }: Props) => (
  <View aria-hidden pointerEvents="none">
    <View ref={useInert(true)} style={!isSeen && UNSEEN}>
      {children}
    </View>
    {isAwaited && <Shimmer style={tailwind('absolute inset-0 rounded-md bg-gray-100')} />}
  </View>
);

/** Only browsers know the second. Without it, a search in the page would find these words. */
const UNSEEN = { opacity: 0, visibility: 'hidden' } as const;
