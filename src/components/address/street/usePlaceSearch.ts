/*
 * Runs a place search for a field: suggest lists suggestions for the typed text, choose fetches
 * the details of one and hands them to onFound. Both go through follow, which numbers each
 * question in a ref, so a late answer finds its number outdated and is dropped. A failure keeps
 * its question in the state, where tryAgain finds it.
 */
import { useEffect, useRef, useState } from 'react';

import { places, type PlaceDetails, type PlaceSuggestion } from '@/services/places';

/** Asks the service, and gives what is to be done with the answer. */
type Question = () => Promise<() => void>;

export type PlaceSearch =
  | { state: 'closed' }
  | { state: 'listed'; suggestions: readonly PlaceSuggestion[]; chosenId?: string }
  | { state: 'failed'; question: Question };

const CLOSED: PlaceSearch = { state: 'closed' };

/** Looks up what is typed, and then the suggestion that is chosen. Only the latest question counts. */
export function usePlaceSearch(onFound: (place: PlaceDetails, chosenLine: string) => void) {
  const [search, setSearch] = useState(CLOSED);
  const latest = useRef(0);
  useEffect(
    () => () => {
      // Unmounting outdates any open question, so its answer neither sets state nor calls onFound.
      latest.current += 1;
    },
    [],
  );

  const follow = (question: Question) => {
    latest.current += 1;
    // Copied per call: if question 1 answers after question 2 was asked, 1 is compared with 2 and
    // its result is ignored.
    const turn = latest.current;
    question().then(
      (show) => turn === latest.current && show(),
      (error: unknown) => {
        console.error(error);
        if (turn === latest.current) setSearch({ state: 'failed', question });
      },
    );
  };

  const close = () => {
    // Without this, an answer still under way would open the list again.
    latest.current += 1;
    setSearch(CLOSED);
  };

  const suggest = (typed: string) =>
    follow(async () => {
      const suggestions = await places.suggest(typed);
      return () => setSearch({ state: 'listed', suggestions });
    });

  const choose = ({ placeId, mainText }: PlaceSuggestion) => {
    // The list stays up with the choice marked until the details come; in any other state nothing
    // changes.
    setSearch((shown) => (shown.state === 'listed' ? { ...shown, chosenId: placeId } : shown));
    follow(async () => {
      const place = await places.getDetails(placeId);
      return () => {
        setSearch(CLOSED);
        onFound(place, mainText);
      };
    });
  };

  const tryAgain = () => {
    if (search.state !== 'failed') return;
    setSearch(CLOSED);
    follow(search.question);
  };

  return { search, suggest, choose, close, tryAgain };
}
