import {
  createContext,
  useContext,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useState,
} from 'react';
import { Platform } from 'react-native';

/** What a row shows, in a list that hands its rows on to others as it scrolls. */
export const RowContext = createContext('');

/** The calls of this moment that come first. */
let ahead = 0;

function takePlace(): number {
  void Promise.resolve().then(() => (ahead = 0));
  // React gives up after fifty drawings in a row.
  return Math.min(ahead++, 10);
}

interface Call<Args extends unknown[]> {
  args: Args;
  act: (...args: Args) => void;
  row: string;
  /** Still to come before it. */
  drawings: number;
}

/**
 * For what a press or a key does, where that depends on what the page shows.
 *
 * A phone whose script is busy hands over all touches and keys that came meanwhile in one go, and React draws only
 * after the last of them. A second press would act like the first, and a form would go off without its last letters.
 * So on phones the page is drawn first, and then the newest function runs once, unless its control has gone. Where a
 * row shows another dish by then, it is the function that was pressed.
 */
export function useOnceDrawn<Args extends unknown[]>(act: (...args: Args) => void) {
  const row = useContext(RowContext);
  const [call, setCall] = useState<Call<Args>>();
  const run = useEffectEvent((due: Call<Args>) => (due.row === row ? act : due.act)(...due.args));
  // At once, before the next touch is handled.
  useLayoutEffect(() => {
    if (call?.drawings) setCall({ ...call, drawings: call.drawings - 1 });
  }, [call]);
  // In a layout effect, whatever holds the control still lacks its `useImperativeHandle`.
  useEffect(() => {
    if (call?.drawings !== 0) return;
    setCall(undefined);
    run(call);
  }, [call]);
  if (Platform.OS === 'web') return act;
  // One drawing more than it takes to be seen: a form learns in an effect what it does when it is sent.
  return (...args: Args) => setCall({ args, act, row, drawings: 1 + 2 * takePlace() });
}
