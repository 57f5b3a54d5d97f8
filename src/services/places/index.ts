import { Denial } from './ask';
import { newer } from './newer';
import { older } from './older';
import type { Places } from './types';

export type * from './types';

/** Projects since March 2025 can only switch on the newer interface, earlier ones may have only the older. */
let isNewer = false;

/** Each question goes by what it met itself: while somebody types, several are under way. */
async function askEither<Answer>(question: (places: Places) => Promise<Answer>): Promise<Answer> {
  if (!isNewer) {
    try {
      return await question(older);
    } catch (error) {
      if (!(error instanceof Denial)) throw error;
    }
  }
  const answer = await question(newer);
  isNewer = true;
  return answer;
}

/** The vendor's REST interfaces, the same on phones and in the browser. */
export const places: Places = {
  suggest: (typed) => askEither((asked) => asked.suggest(typed)),
  getDetails: (placeId) => askEither((asked) => asked.getDetails(placeId)),
};
