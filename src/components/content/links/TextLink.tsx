import PressableButton from '@/components/kit/buttons/PressableButton';
import { BaseText } from '@/components/kit/text/BaseText';

interface Props {
  text?: string;
  onPress: () => void;
  classes?: string;
  textClasses?: string;
  testID?: string;
}

/** Links stand close under each other, so none reaches over its own edge. */
const NO_SLOP = { top: 0, right: 0, bottom: 0, left: 0 };

/** A link that stands by itself, as high as a finger needs it. */
export const TextLink = ({ text, onPress, classes = '', textClasses = '', testID }: Props) => (
  <PressableButton
    testID={testID}
    hitSlop={NO_SLOP}
    classes={`min-h-11 justify-center flex-shrink ${classes}`}
    onPress={onPress}
  >
    <BaseText text={text} classes={`text-sm text-teal underline ${textClasses}`} />
  </PressableButton>
);
