import { NavigationRouteContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent, useRef, type ComponentRef } from 'react';
import { Platform, type View } from 'react-native';

import { announce } from '../announce';
import { focusScreenReader } from './focusScreenReader';
import { isFocusFree, leadFocusTo, standInPlace } from './rememberFocus';

type Control = ComponentRef<typeof View>;

let pressed: { place: string; role: string } | undefined;

/**
 * For controls that take each other's place on a screen, as "Skip" and "Unskip" do: after a press on one, the
 * focus is on the next. The control takes `ref`, and its press calls `leave`.
 *
 * `role` tells the two apart, so that one that only comes back takes nothing. `news` is said where nothing
 * else tells what has changed.
 */
export function useSharedPlace(name: string, role: string, news?: () => string) {
  const ref = useRef<Control>(null);
  const place = `${useContext(NavigationRouteContext)?.key} ${name}`;
  const succeed = useEffectEvent((control: Control) => {
    if (pressed?.place !== place || pressed.role === role) return undefined;
    pressed = undefined;
    const tell = () => (news ? announce(news()) : undefined);
    if (Platform.OS !== 'web') return focusScreenReader(control, tell);
    if (isFocusFree()) leadFocusTo(control);
    // A change that is refused at once brings the former control back.
    return tell();
  });
  useEffect(() => {
    const control = ref.current;
    if (!control) return undefined;
    const leavePlace = standInPlace(control, place);
    const stay = succeed(control);
    return () => {
      stay?.();
      leavePlace();
    };
  }, [place]);
  return { ref, leave: () => void (pressed = { place, role }) };
}
