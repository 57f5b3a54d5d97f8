import { useEffect, useState } from 'react';

import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useCurrentUser } from '@/hooks/user';
import { fetchRating } from '@/state/rating/actions';
import { selectHasProductsToRate } from '@/state/rating/selectors';
import { RatingScreen } from '../lazy/parts';

/** The page is seen first. */
const FIRST_DELAY = 1_000;

/** Asks whether a delivery waits for its stars, and shows the sheet. It stands beside the page. */
export function RatingPrompt() {
  const dispatch = useAppDispatch();
  const userId = useCurrentUser()?.id;
  const hasProducts = useAppSelector(selectHasProductsToRate);
  const [isArmed, setIsArmed] = useState(false);

  useEffect(() => {
    if (userId) dispatch(fetchRating(userId));
  }, [dispatch, userId]);

  useEffect(() => {
    if (!hasProducts || isArmed) return undefined;
    const timer = setTimeout(() => setIsArmed(true), FIRST_DELAY);
    return () => clearTimeout(timer);
  }, [hasProducts, isArmed]);

  return isArmed && hasProducts ? <RatingScreen /> : null;
}
