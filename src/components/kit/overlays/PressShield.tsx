import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { tailwind } from '../style';

/** The two halves of a double press are no further apart. */
const DOUBLE_PRESS = 400;

/** Lies over its parent for a moment, and catches the rest of the press that brought it there. */
export function PressShield() {
  const [isUp, setIsUp] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsUp(false), DOUBLE_PRESS);
    return () => clearTimeout(timer);
  }, []);
  // Android leaves out a view that draws nothing, unless it is told not to.
  return isUp && <View collapsable={false} style={tailwind('absolute inset-0 z-30')} />;
}
