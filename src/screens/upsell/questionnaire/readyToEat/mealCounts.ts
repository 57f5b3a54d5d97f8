import {
  HNE_DAYS_PER_WEEK_MAPPING,
  HNE_MEAL_MAPPING,
  HNE_PEOPLE_MAPPING,
} from '@/state/upsell/answers';

const FEWEST = 6;
const MOST = 36;
const TILES = 6;

const withinBounds = (count: number) => Math.min(Math.max(count, FEWEST), MOST);

/** The meals a week that three answers come to; none while one of them is missing or unknown. */
export function weeklyMealCount(people = '', meals = '', days = ''): number | undefined {
  const count =
    (HNE_PEOPLE_MAPPING[people] ?? 0) *
    (HNE_MEAL_MAPPING[meals] ?? 0) *
    (HNE_DAYS_PER_WEEK_MAPPING[days] ?? 0);
  return count > 0 ? withinBounds(count) : undefined;
}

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

/** Of two that are equally near, the first. */
export const nearestCount = (offered: readonly number[], wanted: number): number | undefined =>
  [...offered].sort((one, other) => Math.abs(one - wanted) - Math.abs(other - wanted))[0];
