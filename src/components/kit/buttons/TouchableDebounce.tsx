import { styleOf } from '../style';
import PressableDebounce, { type PressableDebounceProps } from './PressableDebounce';

interface Props extends PressableDebounceProps {
  classes?: string;
  /** The same as `opacity`. */
  activeOpacity?: number;
}

/** `PressableDebounce` with classes. While `disabled` it takes no presses. */
export function TouchableDebounce({
  classes = '',
  style,
  opacity,
  activeOpacity = opacity,
  ...others
}: Props) {
  return <PressableDebounce {...others} opacity={activeOpacity} style={styleOf(classes, style)} />;
}

/** @public */
export default TouchableDebounce;
