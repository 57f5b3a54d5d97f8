import { memo, type ComponentRef, type ReactNode, type Ref } from 'react';
import { Text, type StyleProp, type TextStyle } from 'react-native';

import { FACES, MAX_ZOOM_ALLOWED, useTextStyle } from '../style';
import { HEADING, PAGE_NAME } from './headings';

interface Props {
  text?: ReactNode;
  classes?: string;
  styles?: StyleProp<TextStyle>;
  /** 0 draws every line. */
  numberOfLines?: number;
  testID?: string;
  /** "heading" lets a screen reader jump to it. */
  role?: 'heading';
  /** The heading that says what page this is. A page has one. */
  isPageName?: boolean;
  ref?: Ref<ComponentRef<typeof Text>>;
}

/** Bold text: titles, names, amounts. */
export const TitleText = memo(function TitleText({
  text = '',
  classes = '',
  styles,
  numberOfLines = 0,
  testID,
  role,
  isPageName = false,
  ref,
}: Props) {
  const textStyle = useTextStyle();
  return (
    <Text
      ref={ref}
      testID={testID}
      {...(isPageName ? PAGE_NAME : role && HEADING)}
      numberOfLines={numberOfLines || undefined}
      maxFontSizeMultiplier={MAX_ZOOM_ALLOWED}
      style={textStyle(FACES.bold, `text-black ${classes}`, styles)}
    >
      {text}
    </Text>
  );
});
