import { useEffect, useRef, type ComponentRef } from 'react';
import { Platform, View } from 'react-native';

/**
 * Stands before a step and is drawn anew with each. In the browser the keyboard goes on from here: the
 * button that led to the step has gone, or stands below all of it.
 */
export function StepStart() {
  const start = useRef<ComponentRef<typeof View>>(null);
  useEffect(() => {
    if (Platform.OS === 'web') start.current?.focus();
  }, []);
  return <View ref={start} tabIndex={-1} style={NO_RING} />;
}

const NO_RING = { outlineWidth: 0, outlineStyle: 'solid' } as const;
