import { useEffectEvent, useLayoutEffect, useState } from 'react';
import { Platform } from 'react-native';

/** The calls of this moment that come first. */
let ahead = 0;

/**
 * For what a press or a key does, where that depends on what the page shows.
 *
 * A phone whose script is busy hands over all touches and keys that came meanwhile in one go, and React draws only
 * after the last of them. A second press would act like the first, and a form would go off without its last letters.
 * So on phones the page is drawn first, and then the newest function runs once, unless its control has gone.
 */
export function useOnceDrawn<Args extends unknown[]>(act: (...args: Args) => void) {
  const [call, setCall] = useState<{ args: Args; drawings: number }>();
  const actOnLatest = useEffectEvent(act);
  useLayoutEffect(() => {
    if (!call) return;
    setCall(call.drawings > 0 ? { ...call, drawings: call.drawings - 1 } : undefined);
    if (call.drawings === 0) actOnLatest(...call.args);
  }, [call]);
  if (Platform.OS === 'web') return act;
  return (...args: Args) => {
    // One drawing more than it takes to be seen: a form learns in an effect what it does when it is sent.
    setCall({ args, drawings: 1 + 2 * ahead });
    ahead += 1;
    void Promise.resolve().then(() => (ahead = 0));
  };
}
