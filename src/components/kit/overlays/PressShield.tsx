import { useEffect, useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { lastPlace } from '../buttons/lastPressed';
import { tailwind } from '../style';

/** The two halves of a double press are no further apart. */
const DOUBLE_PRESS = 400;

/** In points. No finger strays further between them. */
const REACH = 60;

interface Props {
  /** Covers only the place of the last press. The parent begins in the window's corner. */
  isAtLastPress?: boolean;
}

/** Lies over its parent for a moment, and catches the rest of the press that brought it there. */
export function PressShield({ isAtLastPress = false }: Props) {
  const [area, setArea] = useState<ViewStyle | undefined>(() =>
    isAtLastPress ? aroundLastPress() : StyleSheet.absoluteFill,
  );
  useEffect(() => {
    const timer = setTimeout(() => setArea(undefined), DOUBLE_PRESS);
    return () => clearTimeout(timer);
  }, []);
  // Android leaves out a view that draws nothing, unless it is told not to.
  return area && <View collapsable={false} style={[tailwind('z-30'), area]} />;
}

function aroundLastPress(): ViewStyle | undefined {
  const place = lastPlace();
  return (
    place && {
      position: 'absolute',
      left: place.x - REACH,
      top: place.y - REACH,
      width: 2 * REACH,
      height: 2 * REACH,
    }
  );
}
