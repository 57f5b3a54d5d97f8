import { setTimeout as wait } from 'node:timers/promises';
import { isDeepStrictEqual } from 'node:util';

import type { Locator } from 'playwright-core';

/** Where a part of the page lies once it stands still. Looking scrolls nothing. */
export async function placeOf(part: Locator) {
  let place = await part.boundingBox();
  for (let last: typeof place = null; !isDeepStrictEqual(place, last);) {
    last = place;
    await wait(100);
    place = await part.boundingBox();
  }
  return place;
}
