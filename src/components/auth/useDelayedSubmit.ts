import { useEffect, useRef } from 'react';

const DELAY = 500;

/**
 * Password managers fill a form field by field, so what submits by itself waits until they are done.
 * Only the last submission counts: a press of the button meanwhile takes the place of the delayed one.
 */
export function useDelayedSubmit(submit: () => void) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const cancel = () => clearTimeout(timer.current);
  useEffect(() => () => clearTimeout(timer.current), []);

  return {
    cancel,
    submitNow() {
      cancel();
      submit();
    },
    submitSoon() {
      cancel();
      timer.current = setTimeout(submit, DELAY);
    },
  };
}
