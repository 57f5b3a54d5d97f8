import { useEffect, useState } from 'react';

/** Whether the condition has been true for that many milliseconds in a row. */
export function useHasLasted(isSo: boolean, time: number): boolean {
  const [hasLasted, setLasted] = useState(false);
  useEffect(() => {
    if (!isSo) return undefined;
    const timer = setTimeout(() => setLasted(true), time);
    return () => {
      clearTimeout(timer);
      setLasted(false);
    };
  }, [isSo, time]);
  return isSo && hasLasted;
}
