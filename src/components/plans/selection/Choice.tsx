import type { ReactNode } from 'react';
import { Pressable } from 'react-native';

import { pressedBySpace } from '@/components/kit/buttons/pressProps';
import { WithLogAnalyticsOnPress } from '@/components/kit/buttons/WithLogAnalyticsOnPress';
import { tailwind } from '@/components/kit/style';

interface Props {
  isSelected: boolean;
  onPress: () => void;
  children: ReactNode;
  classes?: string;
  hitSlop?: number;
  testID?: string;
}

function PlainChoice({ isSelected, classes = '', ...pressable }: Props) {
  return (
    <Pressable
      role="radio"
      aria-checked={isSelected}
      style={tailwind(classes)}
      {...pressable}
      {...pressedBySpace(pressable.onPress)}
    />
  );
}

/** One of several, without a look of its own. */
export const Choice = WithLogAnalyticsOnPress(PlainChoice);
