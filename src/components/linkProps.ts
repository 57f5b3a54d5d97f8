import { pressedByEnter } from './keyProps';

/** Makes a text a link. */
export const linkProps = (onPress: () => void) => ({
  onPress: () => onPress(),
  role: 'link' as const,
  ...pressedByEnter(onPress),
});
