import { createContext, useContext } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

import { styleOf } from './styleOf';
import { textGrowth } from './textGrowth';

/** Whether the phone makes letters larger by another rule than their lines. */
export const UnevenGrowthContext = createContext(false);

/** Gives `textStyle` for the phone's text size, which can change while a text is on the page. */
export const useTextStyle = () =>
  useContext(UnevenGrowthContext) ? textStyleWithoutLines : textStyle;

/**
 * The style of a text: face, then classes, then the caller's own style, with a line height that fits
 * the size where none is given. Poppins left alone sets headings too loosely.
 */
export const textStyle = composer(grown);

/** Letters that outgrow their lines lose their feet, so each line is as high as the face needs. */
const textStyleWithoutLines = composer((asked) => ({
  ...asked,
  lineHeight: undefined,
  includeFontPadding: false,
}));

function composer(finish: (asked: TextStyle) => TextStyle) {
  const styles = new Map<string, TextStyle>();
  return (face: string, classes: string, own?: StyleProp<TextStyle>): TextStyle => {
    if (own) return finish({ fontFamily: face, ...styleOf(classes, own) });
    const key = `${face}|${classes}`;
    const known = styles.get(key);
    if (known) return known;
    const style = finish({ fontFamily: face, ...styleOf(classes) });
    styles.set(key, style);
    return style;
  };
}

/** As large as the person wants it, lines and all. */
function grown(asked: TextStyle): TextStyle {
  const style = withLineHeight(asked);
  if (textGrowth === 1 || !style.fontSize || !style.lineHeight) return style;
  return {
    ...style,
    fontSize: style.fontSize * textGrowth,
    lineHeight: style.lineHeight * textGrowth,
  };
}

function withLineHeight(style: TextStyle): TextStyle {
  if (style.lineHeight !== undefined || style.fontSize === undefined) return style;
  const ratio = style.fontSize < 18 ? 1.45 : 1.3;
  return { ...style, lineHeight: Math.round(style.fontSize * ratio) };
}
