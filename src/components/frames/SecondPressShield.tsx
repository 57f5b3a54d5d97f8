import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { tailwind } from '@/components/kit/style';

/** The two halves of a double press are no further apart. */
const DOUBLE_PRESS = 400;

/**
 * The last child of a bar whose buttons come to stand where another one was just pressed. For a
 * moment after the bar appears, or its screen comes back, it catches the rest of that press.
 */
export function SecondPressShield() {
  return useIsFocused() ? <Shield /> : null;
}

function Shield() {
  const [isUp, setIsUp] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsUp(false), DOUBLE_PRESS);
    return () => clearTimeout(timer);
  }, []);
  // Android leaves out a view that draws nothing, unless it is told not to.
  return isUp && <View collapsable={false} style={tailwind('absolute inset-0 z-30')} />;
}
