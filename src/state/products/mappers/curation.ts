import { isWithinDays, safeParseDate } from '@/formatting/readDates';
import type { CurationEntry } from '../model';

interface Curated {
  curation?: readonly CurationEntry[];
}

const toDate = (value: number | string | undefined): Date | undefined =>
  typeof value === 'number' ? (value ? new Date(value * 1000) : undefined) : safeParseDate(value);

/** The entry made for this very week, else the first whose days hold the delivery date. */
export function getCurrentWeekCuration(
  curation: readonly CurationEntry[] | undefined,
  weekNumber?: number,
  date?: string,
): CurationEntry | null {
  if (!Array.isArray(curation)) return null;
  const entries: readonly CurationEntry[] = curation.filter(Boolean);
  const ofWeek = weekNumber && entries.find((entry) => entry.week_number === weekNumber);
  if (ofWeek) return ofWeek;

  const day = safeParseDate(date);
  const holdsDay = (entry: CurationEntry) => {
    const start = entry.week_number ? undefined : toDate(entry.start_date);
    return !!day && !!start && isWithinDays(day, start, toDate(entry.end_date));
  };
  return entries.find(holdsDay) ?? null;
}

export function getCurationRank(hit: Curated, weekNumber?: number, date?: string): number | null {
  const rank = getCurrentWeekCuration(hit?.curation, weekNumber, date)?.rank;
  return typeof rank === 'number' ? rank : null;
}

/**
 * In the order that the kitchen chose for the week; what it did not rank follows as it came.
 * @public
 */
export const sortByCurationRank = <Hit extends Curated>(
  hits: readonly Hit[],
  weekNumber?: number,
  date?: string,
): Hit[] =>
  hits
    .map((hit) => ({ hit, rank: getCurationRank(hit, weekNumber, date) ?? Number.MAX_VALUE }))
    .sort((a, b) => a.rank - b.rank)
    .map(({ hit }) => hit);
