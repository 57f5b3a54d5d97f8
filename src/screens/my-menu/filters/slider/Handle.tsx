import { createContext, useContext, useLayoutEffect, useRef } from 'react';
import { Platform, View, type GestureResponderEvent } from 'react-native';

import { tailwind } from '@/components/kit/style';
import type { Range } from './ranges';

interface Props {
  name: string;
  value: number;
  valueText: string;
  reach: Range;
  step: number;
  /** Of its middle, from the start of the track. */
  position: number;
  /** Moves the area that takes touches aside, away from the other handle's. */
  aside: number;
  isDragged: boolean;
  /** How far it is from where the drag began. */
  onDrag: (distance: number) => void;
  onDrop: (distance: number) => void;
  /** A key or a screen reader asks for this value. */
  onChoose: (value: number) => void;
}

export const TOUCH_SIZE = 44;

/** Told by an iPhone's handle whether a finger holds it: the page must not scroll meanwhile. */
export const HoldContext = createContext<(isHeld: boolean) => void>(() => {});

/** One end of a range. It follows a finger, a mouse, the keyboard and a screen reader. */
export function Handle({
  name,
  value,
  valueText,
  reach,
  step,
  position,
  aside,
  isDragged,
  onDrag,
  onDrop,
  onChoose,
}: Props) {
  const drag = useRef({ startX: 0, distance: 0 });
  const hold = useContext(HoldContext);
  useLayoutEffect(() => {
    if (!isDragged || Platform.OS !== 'ios') return undefined;
    hold(true);
    return () => hold(false);
  }, [isDragged, hold]);

  const grab = ({ nativeEvent }: GestureResponderEvent) => {
    drag.current = { startX: nativeEvent.pageX, distance: 0 };
    onDrag(0);
    // Keeps Android's scrolling from taking the touch away.
    return true;
  };
  const move = ({ nativeEvent }: GestureResponderEvent) => {
    drag.current.distance = nativeEvent.pageX - drag.current.startX;
    onDrag(drag.current.distance);
  };
  const drop = () => onDrop(drag.current.distance);

  const valueByKey: Partial<Record<string, number>> = {
    ArrowLeft: value - step,
    ArrowDown: value - step,
    ArrowRight: value + step,
    ArrowUp: value + step,
    Home: reach.from,
    End: reach.to,
  };
  const keyboard = Platform.OS === 'web' && {
    onKeyDown(event: { nativeEvent: { key: string }; preventDefault(): void }) {
      const wanted = valueByKey[event.nativeEvent.key];
      if (wanted === undefined) return;
      event.preventDefault();
      onChoose(wanted);
    },
  };

  return (
    <View
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={grab}
      onResponderMove={move}
      onResponderRelease={drop}
      onResponderTerminate={drop}
      style={[AREA, { left: position + aside - TOUCH_SIZE / 2 }]}
    >
      <View
        accessible
        tabIndex={0}
        accessibilityRole="adjustable"
        aria-label={name}
        aria-valuemin={reach.from}
        aria-valuemax={reach.to}
        aria-valuenow={value}
        aria-valuetext={valueText}
        accessibilityActions={ACTIONS}
        onAccessibilityAction={({ nativeEvent: { actionName } }) =>
          onChoose(actionName === 'increment' ? value + step : value - step)
        }
        {...keyboard}
        style={[
          tailwind(
            `w-6 h-6 rounded-full border-2 border-teal shadow-sm ${isDragged ? 'bg-teal-dark' : 'bg-white'}`,
          ),
          { left: -aside },
        ]}
      />
    </View>
  );
}

const ACTIONS = [{ name: 'increment' }, { name: 'decrement' }];

const AREA = {
  ...tailwind('absolute top-0 items-center justify-center rounded-full'),
  width: TOUCH_SIZE,
  height: TOUCH_SIZE,
  // A browser would scroll the page under the finger.
  ...(Platform.OS === 'web' && ({ touchAction: 'none', cursor: 'pointer' } as const)),
};
