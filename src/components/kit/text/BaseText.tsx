/*
 * Draws running text in the regular face, cut after nine lines unless told otherwise. It takes on
 * the props of a link only when it gets an `onPress`; without one, the spread adds nothing.
 */
import { memo, type ReactNode } from 'react';
import { Text, type StyleProp, type TextProps, type TextStyle } from 'react-native';

import { linkProps } from '../buttons/pressProps';
import { FACES, MAX_ZOOM_ALLOWED, useTextStyle } from '../style';

interface Props {
  text?: ReactNode;
  classes?: string;
  styles?: StyleProp<TextStyle>;
  /** 0 draws every line. */
  numberOfLines?: number;
  ellipsizeMode?: TextProps['ellipsizeMode'];
  onPress?: () => void;
  testID?: string;
}

/** Body text. */
export const BaseText = memo(function BaseText({
  text = '',
  classes = '',
  styles,
  numberOfLines = 9,
  ellipsizeMode = 'tail',
  onPress,
  testID,
}: Props) {
  // The hook returns the composing function. Its classes put the caller's after the defaults, so
  // `text-lg` beats `text-xs`.
  const textStyle = useTextStyle();
  return (
    <Text
      testID={testID}
      numberOfLines={numberOfLines || undefined}
      ellipsizeMode={ellipsizeMode}
      maxFontSizeMultiplier={MAX_ZOOM_ALLOWED}
      style={textStyle(FACES.regular, `text-black text-xs ${classes}`, styles)}
      {...(onPress && linkProps(onPress))}
    >
      {text}
    </Text>
  );
});
