import { searchProducts, SearchFailure } from './client';
import type { SearchAnswer, SearchParams } from './types';

export const CACHE_EXPIRY = 30 * 60_000;

export type SearchOutcome =
  | { status: 'loading' }
  | { status: 'failed'; isKeyRefused: boolean }
  | { status: 'ready'; answer: SearchAnswer; at: number };

/** A search with its key, as a text: equal searches are equal texts. */
export type SearchId = string;

export const searchIdOf = (apiKey: string, params: SearchParams): SearchId =>
  JSON.stringify([apiKey, params]);

interface Entry {
  outcome: SearchOutcome;
  watchers: Set<() => void>;
}

export const LOADING: SearchOutcome = { status: 'loading' };

const entries = new Map<SearchId, Entry>();

/** What is shown stays. Otherwise an empty answer or a failure is never served a second time. */
const holds = ({ outcome, watchers }: Entry): boolean =>
  watchers.size > 0 ||
  outcome.status === 'loading' ||
  (outcome.status === 'ready' &&
    outcome.answer.hits.length > 0 &&
    Date.now() - outcome.at < CACHE_EXPIRY);

function settle(entry: Entry, outcome: SearchOutcome) {
  entry.outcome = outcome;
  for (const tell of entry.watchers) tell();
}

async function ask(id: SearchId, entry: Entry) {
  const [apiKey, params]: [string, SearchParams] = JSON.parse(id);
  settle(entry, LOADING);
  try {
    const answer = await searchProducts(apiKey, params);
    settle(entry, { status: 'ready', answer, at: Date.now() });
  } catch (error) {
    console.warn('Algolia search error:', error instanceof Error ? error.message : error);
    const isKeyRefused = error instanceof SearchFailure && error.isKeyRefused;
    settle(entry, { status: 'failed', isKeyRefused });
  }
}

/** The searches of the run. Those who want the same at the same time share one request. */
export const searchCache = {
  /** Where the search stands, without asking the service. */
  read(id: SearchId): SearchOutcome {
    const entry = entries.get(id);
    return entry && holds(entry) ? entry.outcome : LOADING;
  },

  /** Asks the service if need be and tells of every change. Gives the way to stop that. */
  watch(id: SearchId, onChange: () => void): () => void {
    for (const [other, entry] of entries) if (!holds(entry)) entries.delete(other);
    const known = entries.get(id);
    const entry = known ?? { outcome: LOADING, watchers: new Set() };
    entries.set(id, entry);
    if (!known) void ask(id, entry);
    entry.watchers.add(onChange);
    return () => entry.watchers.delete(onChange);
  },

  /** One "try again" mends all that is shown: what fails, mostly fails together. */
  retryFailed() {
    for (const [id, entry] of entries) {
      if (entry.outcome.status === 'failed' && entry.watchers.size > 0) void ask(id, entry);
    }
  },

  /** Answers that are still on their way are lost too. */
  clear() {
    entries.clear();
  },
};
