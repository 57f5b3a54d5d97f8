import { FEWEST, MOST, nearestCount, withinBounds } from '@/state/upsell/answers';

const TILES = 6;

/** Six counts in steps of two. The anchor is the third, unless a bound is in the way. */
export function countsAround(anchor: number): readonly number[] {
  const count = withinBounds(anchor);
  const roomBelow = Math.floor((count - FEWEST) / 2);
  const roomAbove = Math.floor((MOST - count) / 2);
  const below = count >= 30 ? Math.max(3, TILES - 1 - roomAbove) : Math.min(2, roomBelow);
  return Array.from({ length: TILES }, (_, place) => count + 2 * (place - below));
}

/**
 * The offered counts around the suggested one, with the chosen one among them: in the place of its nearest
 * neighbour, so that no other moves.
 */
export function countsInSight(
  offered: readonly number[],
  suggested: number,
  chosen: number,
): readonly number[] {
  const around = countsAround(suggested).filter((count) => offered.includes(count));
  if (around.includes(chosen)) return around;
  const neighbour = nearestCount(
    around.filter((count) => count !== suggested),
    chosen,
  );
  return around.map((count) => (count === neighbour ? chosen : count));
}
