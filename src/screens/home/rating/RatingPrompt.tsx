import { useEffect, useState } from 'react';

import { useAppSelector } from '@/hooks/store';
import { selectHasProductsToRate } from '@/state/rating/selectors';
import { RatingScreen } from '../lazy/parts';

/** The page is seen first. */
const FIRST_DELAY = 1_000;

/** Shows the sheet when a delivery waits for its stars. It stands beside the page. */
export function RatingPrompt() {
  const hasProducts = useAppSelector(selectHasProductsToRate);
  const [isArmed, setIsArmed] = useState(false);

  useEffect(() => {
    if (!hasProducts || isArmed) return undefined;
    const timer = setTimeout(() => setIsArmed(true), FIRST_DELAY);
    return () => clearTimeout(timer);
  }, [hasProducts, isArmed]);

  return isArmed && hasProducts ? <RatingScreen /> : null;
}
