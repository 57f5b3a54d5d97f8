import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';

import { tailwind } from './tailwind';

const SIDES = ['Top', 'Right', 'Bottom', 'Left'] as const;

/**
 * The style of the classes with the caller's own style over it. Classes set each side of a margin or
 * padding by itself, so the caller's `padding: 0` has to be spelt out to win over them.
 */
export function styleOf(classes: string, own?: StyleProp<TextStyle>): TextStyle {
  const flat = own ? StyleSheet.flatten(own) : undefined;
  if (!flat) return tailwind(classes);
  return { ...tailwind(classes), ...sides(flat, 'margin'), ...sides(flat, 'padding'), ...flat };
}

function sides(style: TextStyle, box: 'margin' | 'padding'): TextStyle {
  return Object.fromEntries(
    SIDES.flatMap((side) => {
      const axis = side === 'Top' || side === 'Bottom' ? 'Vertical' : 'Horizontal';
      const value = style[`${box}${axis}`] ?? style[box];
      return value === undefined ? [] : [[`${box}${side}`, value]];
    }),
  );
}
