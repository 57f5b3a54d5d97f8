import type { Insets, StyleProp, TextStyle } from 'react-native';

import { PressableButton } from '../buttons/PressableButton';
import { TitleText } from './TitleText';
import { WithLogAnalyticsOnPress } from '../buttons/WithLogAnalyticsOnPress';

interface Props {
  text?: string;
  onPress?: () => void;
  /** Of the area to press; `pressableClasses` is its longer name. */
  classes?: string;
  pressableClasses?: string;
  textClasses?: string;
  styles?: StyleProp<TextStyle>;
  numberOfLines?: number;
  hitSlop?: Insets;
  /** What a screen reader says, where the text alone does not tell what it is about. */
  accessibilityLabel?: string;
}

function PlainPressableText({
  text = '',
  onPress,
  classes = '',
  pressableClasses = classes,
  textClasses = '',
  styles,
  numberOfLines = 1,
  hitSlop,
  accessibilityLabel,
}: Props) {
  return (
    <PressableButton
      accessibilityLabel={accessibilityLabel}
      onPress={() => onPress?.()}
      classes={pressableClasses}
      hitSlop={hitSlop}
    >
      <TitleText text={text} classes={textClasses} styles={styles} numberOfLines={numberOfLines} />
    </PressableButton>
  );
}

/** A bold text that works as a button. */
export const PressableText = WithLogAnalyticsOnPress(PlainPressableText);
