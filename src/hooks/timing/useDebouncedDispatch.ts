import { useRef } from 'react';
import type { Dispatch } from '@/state/contract';
import { useAppDispatch } from '../store';

/** Of a burst of actions only the last is dispatched, after a pause, even if the component has gone. */
export function useDebouncedDispatch({ timeout = 1_000 } = {}): Dispatch {
  const dispatch = useAppDispatch();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  return (action) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => dispatch(action), timeout);
  };
}
