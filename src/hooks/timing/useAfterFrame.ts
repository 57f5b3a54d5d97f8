import { startTransition, useEffect, useState } from 'react';

/**
 * The value as it was, until a frame with the new one has been shown: for what lies out of sight.
 * React's own deferred value is drawn so soon that this frame waits for it.
 */
export function useAfterFrame<Value>(value: Value): Value {
  const [lagging, setLagging] = useState(value);
  useEffect(() => {
    if (lagging === value) return undefined;
    let frame = requestAnimationFrame(() => {
      frame = requestAnimationFrame(() => startTransition(() => setLagging(value)));
    });
    return () => cancelAnimationFrame(frame);
  }, [lagging, value]);
  return lagging;
}
