/*
 * Draws underlined words inside a pressable box that has a minimum height of its own, so short
 * words still leave enough to touch. The box reports its presses, and the words inside only carry
 * the looks.
 */
import { NO_SLOP } from '@/components/kit/buttons/noSlop';
import { PressableButtonWithLogAnalyticsOnPress } from '@/components/kit/buttons/PressableButton';
import { BaseText } from '@/components/kit/text/BaseText';

interface Props {
  text?: string;
  accessibilityLabel?: string;
  onPress: () => void;
  /**
   * For the box, while textClasses is for the words in it.
   */
  classes?: string;
  textClasses?: string;
  testID?: string;
}

/** A link that stands by itself, as high as a finger needs it. */
export const TextLink = ({
  text,
  accessibilityLabel,
  onPress,
  classes = '',
  textClasses = '',
  testID,
}: Props) => (
  <PressableButtonWithLogAnalyticsOnPress
    testID={testID}
    accessibilityLabel={accessibilityLabel}
    hitSlop={NO_SLOP}
    classes={`min-h-11 justify-center flex-shrink ${classes}`}
    onPress={onPress}
  >
    <BaseText text={text} classes={`text-sm text-teal underline ${textClasses}`} />
  </PressableButtonWithLogAnalyticsOnPress>
);
