import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';

import { tailwind } from './tailwind';

/**
 * The style of the classes with the caller's own style over it. Classes set each side and corner by
 * itself, so the caller's `padding: 0` has to be spelt out to win over them.
 */
export function styleOf(classes: string, own?: StyleProp<TextStyle>): TextStyle {
  const flat = own ? StyleSheet.flatten(own) : undefined;
  return flat ? { ...tailwind(classes), ...spelt(flat), ...flat } : tailwind(classes);
}

/** From the widest to the narrowest, which is how React Native ranks them too. */
const SHORT_FORMS = [
  ['margin', 'marginTop', 'marginRight', 'marginBottom', 'marginLeft'],
  ['marginHorizontal', 'marginRight', 'marginLeft'],
  ['marginVertical', 'marginTop', 'marginBottom'],
  ['padding', 'paddingTop', 'paddingRight', 'paddingBottom', 'paddingLeft'],
  ['paddingHorizontal', 'paddingRight', 'paddingLeft'],
  ['paddingVertical', 'paddingTop', 'paddingBottom'],
  ['gap', 'rowGap', 'columnGap'],
  ['borderWidth', 'borderTopWidth', 'borderRightWidth', 'borderBottomWidth', 'borderLeftWidth'],
  [
    'borderRadius',
    'borderTopLeftRadius',
    'borderTopRightRadius',
    'borderBottomRightRadius',
    'borderBottomLeftRadius',
  ],
] as const;

function spelt(style: TextStyle): TextStyle {
  return Object.fromEntries(
    SHORT_FORMS.flatMap(([short, ...sides]) =>
      style[short] === undefined ? [] : sides.map((side) => [side, style[short]]),
    ),
  );
}
