import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent } from 'react';

import { device } from '@/services/device';
import { tellOfTurn } from '../buttons/restOfPress';

/**
 * While something is open, the back button of the phone or the browser closes it, and nothing else. As it comes and
 * goes, other things are under the finger, which take no rest of a press.
 */
export function useBackPress(isOpen: boolean, close: () => void) {
  const navigation = useContext(NavigationContext);
  const closeLatest = useEffectEvent(close);
  useEffect(() => {
    if (!isOpen) return undefined;
    tellOfTurn();
    const stopListening = device.onBackPress(() => {
      // Another screen lies over it: the press is meant for that one.
      if (navigation?.isFocused() === false) return false;
      closeLatest();
      return true;
    });
    return () => {
      stopListening();
      tellOfTurn();
    };
  }, [isOpen, navigation]);
}
