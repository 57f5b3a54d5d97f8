import { styleOfName, type ClassStyle } from './classSheet';
import { PALETTE, type ColorName } from './palette';

const styles = new Map<string, ClassStyle>();
const colors = new Map<string, string>(Object.entries(PALETTE));

/**
 * The style of a text of class names; of two names for one property the later wins. The same text
 * gives the same object, so it never makes a component draw again.
 */
export function tailwind(classes: string): ClassStyle {
  const known = styles.get(classes);
  if (known) return known;
  const style = Object.freeze(composed(classes));
  styles.set(classes, style);
  return style;
}

function composed(classes: string): ClassStyle {
  const style: ClassStyle = Object.assign({}, ...classes.split(/\s+/).map(styleOfName));
  // The one name that changes what another gives.
  const [, percent] = /.*bg-opacity-(\d+)/s.exec(classes) ?? [];
  const ground = String(style.backgroundColor);
  if (!percent || !ground.startsWith('#')) return style;
  const opacity = Math.round((Number(percent) * 255) / 100).toString(16);
  return { ...style, backgroundColor: `${ground}${opacity.padStart(2, '0')}` };
}

/** The value of a colour by its name without prefix ("teal", "gray-600"). */
export function getColor(name: ColorName): string;
export function getColor(name: string): string | undefined;
export function getColor(name: string): string | undefined {
  return colors.get(name);
}
