import type { Locator, Page } from 'playwright-core';

import { changesBetween, readValues } from '../kit/formValues.ts';
import type { Person } from '../kit/person.ts';

/**
 * Presses each of these answers, and after each the one that stood there before. Lists what else has changed:
 * with the press, unless the page says these words, or after both.
 */
export async function sideEffects(
  { page, press }: Person & { page: Page },
  answers: Locator,
  says: RegExp,
): Promise<string[]> {
  const all = await answers.all();
  const states = await Promise.all(all.map((each) => each.getAttribute('aria-checked')));
  const own = all[states.indexOf('true')];
  if (!own) throw new Error('None of the answers is chosen.');

  const found: string[] = [];
  const begun = await readValues(page);
  const tell = (name: string, changes: object) => found.push(`${name}: ${JSON.stringify(changes)}`);
  for (const each of all.filter((answer) => answer !== own)) {
    const name = (await each.innerText()).split('\n')[0] ?? '';
    await press(each);
    const changes = changesBetween(begun, await readValues(page));
    const isSaid = await page.getByText(says).filter({ visible: true }).count();
    if (Object.keys(changes).length > 1 && !isSaid) tell(name, changes);
    await press(own);
    const left = changesBetween(begun, await readValues(page));
    if (Object.keys(left).length > 0) tell(`${name}, and back`, left);
  }
  return found;
}
