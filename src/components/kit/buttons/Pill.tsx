import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { BaseText } from '../text/BaseText';
import { PressableButton } from './PressableButton';
import { styleOf, tailwind } from '../style';

interface Props {
  text?: string;
  /** Stands behind the text. */
  icon?: ReactNode;
  /** Makes the icon a button. */
  onPressIcon?: () => void;
  /** What a screen reader says for that button. */
  iconLabel?: string;
  pillClasses?: string;
  textClasses?: string;
  styles?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A small rounded label. */
export function Pill({
  text = '',
  icon,
  onPressIcon,
  iconLabel = text,
  pillClasses = '',
  textClasses = '',
  styles,
  testID,
}: Props) {
  return (
    <View
      testID={testID}
      style={styleOf(
        `flex-row items-center self-start max-w-full px-2 py-1 bg-grey rounded-2xl ${pillClasses}`,
        styles,
      )}
    >
      <BaseText
        text={text}
        classes={`leading-4 flex-shrink ${icon ? 'ml-1' : ''} ${textClasses}`}
      />
      {icon && onPressIcon && (
        <PressableButton
          classes="p-2.5 -my-2.5 -mr-2.5 -ml-1.5"
          hitSlop={HIT_SLOP}
          accessibilityLabel={iconLabel}
          onPress={onPressIcon}
        >
          {icon}
        </PressableButton>
      )}
      {icon && !onPressIcon && <View style={tailwind('ml-1')}>{icon}</View>}
    </View>
  );
}

/** With it even a small cross can be hit by a thumb. */
const HIT_SLOP = { top: 5, right: 5, bottom: 5, left: 5 };
