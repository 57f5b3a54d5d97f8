import { createContext, useContext, useEffect, useRef, type ComponentRef, type Ref } from 'react';
import {
  // oxlint-disable-next-line no-restricted-imports
  Pressable as BarePressable,
  type GestureResponderEvent,
  type PressableProps,
  type View,
} from 'react-native';

import { rememberPressed } from './lastPressed';
import { isRestOfPress } from './restOfPress';
import { useOnceDrawn } from '../useOnceDrawn';

/** Whether a spinner lies over the controls. It stops touches, but no screen reader. */
export const CoveredContext = createContext(false);

interface Props extends PressableProps {
  /** Presses that follow each other at once are several, as on a counter. */
  countsEach?: boolean;
  ref?: Ref<ComponentRef<typeof View>>;
}

/** What every control is made of. The rest of an earlier press counts for nothing, wherever it lands. */
export function Pressable({ onPress, countsEach = false, ...others }: Props) {
  const isCovered = useContext(CoveredContext);
  const act = (event: GestureResponderEvent) => {
    if (!others.disabled && !isCovered) onPress?.(event);
  };
  const actOnceDrawn = useOnceDrawn(act);
  const cameAt = useRef(-Infinity);
  useEffect(() => {
    cameAt.current = performance.now();
  }, []);
  const press = (event: GestureResponderEvent) => {
    if (isRestOfPress(event, cameAt, countsEach)) return;
    rememberPressed(event);
    (countsEach ? act : actOnceDrawn)(event);
  };
  return (
    <BarePressable
      {...others}
      onPress={press}
      // Without it VoiceOver touches the middle of the control, and presses whatever lies there. The types lack its event.
      onAccessibilityTap={(...events: GestureResponderEvent[]) => events.forEach(press)}
    />
  );
}
