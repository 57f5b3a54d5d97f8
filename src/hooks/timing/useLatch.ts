import { useState } from 'react';

/** True from the first drawing in which the condition holds, for the life of the component. */
export function useLatch(condition: boolean): boolean {
  const [hasHeld, setHasHeld] = useState(condition);
  if (condition && !hasHeld) setHasHeld(true);
  return hasHeld || condition;
}
