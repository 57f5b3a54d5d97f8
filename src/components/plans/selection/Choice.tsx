/*
 * Builds a radio button whose selection is held by the parent and passed in. Touch and the space
 * bar share one handler, which ignores a choice that is already selected.
 */
import type { ReactNode } from 'react';

import { Pressable } from '@/components/kit/buttons/Pressable';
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

function PlainChoice({ isSelected, onPress, classes = '', ...pressable }: Props) {
  const press = () => {
    if (!isSelected) onPress();
  };
  // The remaining props, `children` among them, are spread before the handlers, so they can't
  // replace the guarded `press`.
  return (
    <Pressable
      role="radio"
      aria-checked={isSelected}
      style={tailwind(classes)}
      {...pressable}
      onPress={press}
      {...pressedBySpace(press)}
    />
  );
}

/** An unstyled radio button. Pressing it again when it is selected does nothing. */
export const Choice = WithLogAnalyticsOnPress(PlainChoice);
