import { useEffect, useRef } from 'react';

/** No sheet takes longer to close. */
const LONGEST_CLOSING = 800;

/**
 * The sheet's library forgets that it is closing one when the sheet's room or positions change on the
 * way, as when its content arrives or the keyboard goes. It then comes back, or stays out of sight and
 * blocks the screen: after a while this brings the closing to its end.
 */
export function useClosing() {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isGone = useRef(false);
  const forget = () => clearTimeout(timer.current);
  useEffect(() => {
    isGone.current = false;
    return () => {
      isGone.current = true;
      clearTimeout(timer.current);
    };
  }, []);
  return {
    begin(finish: () => void) {
      forget();
      // The library tells of a closing a moment late, when the sheet may have been taken away.
      if (!isGone.current) timer.current = setTimeout(finish, LONGEST_CLOSING);
    },
    /** It has closed, or is opened again. */
    forget,
    /** The sheet is no longer drawn. */
    isGone: () => isGone.current,
  };
}
