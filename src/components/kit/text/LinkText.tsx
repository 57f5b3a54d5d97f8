/*
 * Draws a pressable text in the link face and exports it wrapped in `WithLogAnalyticsOnPress`. No
 * size is set among the default classes, so a link inside another text keeps the size of its
 * surroundings.
 */
import type { ReactNode } from 'react';
import { Text, type StyleProp, type TextStyle } from 'react-native';

import { linkProps } from '../buttons/pressProps';
import { FACES, MAX_ZOOM_ALLOWED, useTextStyle } from '../style';
import { WithLogAnalyticsOnPress } from '../buttons/WithLogAnalyticsOnPress';

interface Props {
  text?: ReactNode;
  onPress: () => void;
  classes?: string;
  styles?: StyleProp<TextStyle>;
  /** 0 draws every line. */
  numberOfLines?: number;
  testID?: string;
}

function PlainLinkText({
  text = '',
  onPress,
  classes = '',
  styles,
  numberOfLines = 0,
  testID,
}: Props) {
  // A `numberOfLines` of 0 reaches the text as `undefined`, which sets no limit.
  const textStyle = useTextStyle();
  return (
    <Text
      testID={testID}
      numberOfLines={numberOfLines || undefined}
      maxFontSizeMultiplier={MAX_ZOOM_ALLOWED}
      style={textStyle(FACES.link, `text-black ${classes}`, styles)}
      {...linkProps(onPress)}
    >
      {text}
    </Text>
  );
}

/** A link, by itself or inside another text. */
export const LinkText = WithLogAnalyticsOnPress(PlainLinkText);
