/*
 * Merges `classes` and `style` into one style through `styleOf`, and hands the remaining props,
 * `disabled` among them, to `PressableDebounce` as they came.
 */
import { styleOf } from './style';
import PressableDebounce, { type PressableDebounceProps } from './PressableDebounce';

export interface TouchableDebounceProps extends PressableDebounceProps {
  classes?: string;
}

/** `PressableDebounce` with classes. While `disabled` it takes no presses. */
export function TouchableDebounce({ classes = '', style, ...others }: TouchableDebounceProps) {
  return <PressableDebounce {...others} style={styleOf(classes, style)} />;
}

export default TouchableDebounce;
