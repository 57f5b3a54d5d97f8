import { useEffect, useState } from 'react';
import { View } from 'react-native';

import {
  DOUBLE_PRESS,
  onTurn,
  REACH,
  tellOfVainPress,
  type Place,
} from '@/components/kit/buttons/restOfPress';

/**
 * Our own controls know the rest of a press by themselves. This keeps it from all others, such as fields, web pages
 * and the days of a calendar: it lies where the finger was, for a moment after something else has come there.
 */
export function PressCatcher() {
  const [place, setPlace] = useState<Place>();
  useEffect(() => onTurn(setPlace), []);
  useEffect(() => {
    if (!place) return undefined;
    const timer = setTimeout(() => setPlace(undefined), DOUBLE_PRESS);
    return () => clearTimeout(timer);
  }, [place]);
  return (
    place && (
      // Android leaves out a view that draws nothing, unless it is told not to.
      <View
        collapsable={false}
        onStartShouldSetResponder={() => {
          tellOfVainPress();
          return false;
        }}
        style={{
          position: 'absolute',
          left: place.x - REACH,
          top: place.y - REACH,
          width: 2 * REACH,
          height: 2 * REACH,
        }}
      />
    )
  );
}
