import type { ImageStyle, TextStyle } from 'react-native';

import { classSheet } from './classSheet';
import { PALETTE, type ColorName } from './palette';

/** Fits every drawn element: views, texts and pictures. */
export type ClassStyle = TextStyle & ImageStyle;

const styles = new Map<string, ClassStyle>();
const colors = new Map<string, string>(Object.entries(PALETTE));

/**
 * The style of a text of class names; of two names for one property the later wins, and unknown
 * names add nothing. The same text gives the same object, so it never makes a component draw again.
 */
export function tailwind(classes: string): ClassStyle {
  const known = styles.get(classes);
  if (known) return known;
  const style: ClassStyle = Object.freeze({ ...classSheet.style(classes) });
  styles.set(classes, style);
  return style;
}

/** The value of a colour by its name without prefix ("teal", "gray-600"). */
export function getColor(name: ColorName): string;
export function getColor(name: string): string | undefined;
export function getColor(name: string): string | undefined {
  return colors.get(name);
}
