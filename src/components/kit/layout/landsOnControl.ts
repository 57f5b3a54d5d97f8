import type { GestureResponderEvent } from 'react-native';

const CONTROLS = 'a, button, input, label, select, textarea, [role]';

/**
 * Whether a press on an area was meant for a control inside it. On a phone that control takes the
 * press; in the browser the click goes on to the area.
 */
export function landsOnControl({ target, currentTarget }: GestureResponderEvent): boolean {
  if (typeof Element === 'undefined') return false;
  const [pressed, area]: unknown[] = [target, currentTarget];
  if (!(pressed instanceof Element && area instanceof Element)) return false;
  const control = pressed.closest(CONTROLS);
  return control !== null && control !== area && area.contains(control);
}
