import { FEWEST_MEALS, MOST_MEALS, nearestCount, withinBounds } from '@/state/upsell/answers';

const TILES = 6;

/** Six counts in steps of two. The anchor is the third one, unless it is too near the minimum or maximum. */
export function countsAround(anchor: number): readonly number[] {
  const count = withinBounds(anchor);
  const roomBelow = Math.floor((count - FEWEST_MEALS) / 2);
  const roomAbove = Math.floor((MOST_MEALS - count) / 2);
  const below = count >= 30 ? Math.max(3, TILES - 1 - roomAbove) : Math.min(2, roomBelow);
  return Array.from({ length: TILES }, (_, place) => count + 2 * (place - below));
}

/**
 * The offered counts around the suggested one. If the chosen count is not among them, it replaces the nearest
 * one, so that the others stay where they are.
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
