import { useEffect, useState } from 'react';

/** Whether something has been so for that many milliseconds without a break. */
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
