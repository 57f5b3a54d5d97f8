import X from 'lucide-react-native/icons/x';
import type { GestureResponderEvent, Insets, StyleProp, ViewStyle } from 'react-native';

import translate from '@/i18n';
import { NO_SLOP } from './noSlop';
import { PressableButton } from './PressableButton';
import { getColor } from '../style';

interface Props {
  onPress?: (event: GestureResponderEvent) => void;
  classes?: string;
  styles?: StyleProp<ViewStyle>;
  /** The size and, by `color`, the tint of the cross. */
  imageStyles?: { width?: number; color?: string };
  hitSlop?: Insets;
  testID?: string;
}

/** A cross in the top right corner of whatever it stands in. */
export function CloseButton({
  onPress,
  classes = '',
  styles,
  imageStyles: { width = 18, color = getColor('black') } = {},
  hitSlop = NO_SLOP,
  testID = '',
}: Props) {
  return (
    <PressableButton
      onPress={onPress}
      classes={`absolute top-0 right-0 w-11 h-11 items-center justify-center rounded-full z-10 ${classes}`}
      styles={styles}
      hitSlop={hitSlop}
      testID={testID}
      accessibilityLabel={translate('buttons.close')}
    >
      <X size={width} color={color} />
    </PressableButton>
  );
}
