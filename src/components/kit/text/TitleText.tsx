import { memo, type ReactNode } from 'react';
import { Text, type StyleProp, type TextStyle } from 'react-native';

import { FACES, MAX_ZOOM_ALLOWED, textStyle } from '../style';

interface Props {
  text?: ReactNode;
  classes?: string;
  styles?: StyleProp<TextStyle>;
  /** 0 draws every line. */
  numberOfLines?: number;
  testID?: string;
  /** "heading" lets a screen reader jump to it. */
  role?: 'heading';
}

/** Bold text: titles, names, amounts. */
export const TitleText = memo(function TitleText({
  text = '',
  classes = '',
  styles,
  numberOfLines = 0,
  testID,
  role,
}: Props) {
  return (
    <Text
      testID={testID}
      role={role}
      numberOfLines={numberOfLines || undefined}
      maxFontSizeMultiplier={MAX_ZOOM_ALLOWED}
      style={textStyle(FACES.bold, `text-black ${classes}`, styles)}
    >
      {text}
    </Text>
  );
});
