import type { StyleProp, TextStyle } from 'react-native';

import { styleOf } from './styleOf';

const styles = new Map<string, TextStyle>();

/**
 * The style of a text: face, then classes, then the caller's own style, with a line height that fits
 * the size where none is given. Poppins left alone sets headings too loosely.
 */
export function textStyle(face: string, classes: string, own?: StyleProp<TextStyle>): TextStyle {
  if (own) return withLineHeight({ fontFamily: face, ...styleOf(classes, own) });
  const key = `${face}|${classes}`;
  const known = styles.get(key);
  if (known) return known;
  const style = withLineHeight({ fontFamily: face, ...styleOf(classes) });
  styles.set(key, style);
  return style;
}

function withLineHeight(style: TextStyle): TextStyle {
  if (style.lineHeight !== undefined || style.fontSize === undefined) return style;
  const ratio = style.fontSize < 18 ? 1.45 : 1.3;
  return { ...style, lineHeight: Math.round(style.fontSize * ratio) };
}
