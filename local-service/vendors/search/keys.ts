import { createHmac } from 'node:crypto';

import { isDay, type Day } from '../../calendar.ts';

/** No secret, as nothing here is. It only keeps a key from being made up or changed by a slip. */
const SEAL = 'vessimo-local-search';

/** A date always gets the same key: a new one would empty the app's search results. */
export const keyOf = (day: Day): string =>
  `menu-of-${day}-${createHmac('sha256', SEAL).update(day).digest('hex').slice(0, 16)}`;

/** The day whose menu a key opens; none for a key that was never given out. */
export function dayOfKey(key: string): Day | undefined {
  const day = /^menu-of-(.{10})-/.exec(key)?.[1] ?? '';
  return isDay(day) && keyOf(day) === key ? day : undefined;
}
