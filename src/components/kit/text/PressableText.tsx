import type { StyleProp, TextStyle } from 'react-native';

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
}

function PlainPressableText({
  text = '',
  onPress,
  classes = '',
  pressableClasses = classes,
  textClasses = '',
  styles,
  numberOfLines = 1,
}: Props) {
  return (
    <PressableButton onPress={() => onPress?.()} classes={pressableClasses}>
      <TitleText text={text} classes={textClasses} styles={styles} numberOfLines={numberOfLines} />
    </PressableButton>
  );
}

/** A bold text that works as a button. */
export const PressableText = WithLogAnalyticsOnPress(PlainPressableText);
export default PressableText;
