import { isApiResponse } from '@/state/apiErrors';
import { isRetry, type AppAction, type AppMiddleware, type FetchAction } from '@/state/contract';
import { isValidFetchAction } from './fetchMiddleware';

/** An action with those that it brought. */
interface Entry {
  type: string;
  /** Method and path, where it is a request. */
  request?: string;
  /** How the request ended. */
  end?: string | number;
  brought: Entry[];
}

/** A part of a path that is no plain word may be a postal code, a gift card or somebody's number. */
const isWord = (part: string): boolean => /^([a-z-]*|v\d)$/.test(part);

function nameOf({ fetch: { verb = 'get', url } }: FetchAction): string {
  const path = new URL(url).pathname.split('/').map((part) => (isWord(part) ? part : '…'));
  return `${verb.toUpperCase()} ${path.join('/')}`;
}

function endOf(answer?: AppAction): string | number {
  if (!answer) return 'no answer';
  if (answer.type.startsWith('CACHED')) return 'not sent, the last answer is fresh';
  const failure = 'error' in answer && answer.error;
  if (!failure) return 'ok';
  return isApiResponse(failure) ? failure.response.status : 'failed';
}

const isOver = ({ request, end, brought }: Entry): boolean =>
  (!request || !!end) && brought.every(isOver);

const linesOf = ({ type, request, end, brought }: Entry): string[] => [
  [type, request, end].filter(Boolean).join('  '),
  ...brought.flatMap(linesOf).map((line) => `  ${line}`),
];

/**
 * Tells in the console which action brought which, each with its request, once all requests have ended.
 * Of what an action holds it shows nothing.
 */
export const actionLog: AppMiddleware = () => {
  /** Those that no other action brought, in their order, until they are told. */
  const first: Entry[] = [];
  /** The one that is on its way through the store. */
  let current: Entry | undefined;
  /** By the action, and by the `onEnd` that goes from a request to the one that is sent after it. */
  const entries = new WeakMap<object, Entry>();

  function tell() {
    while (first[0] && isOver(first[0])) {
      // oxlint-disable-next-line no-console
      console.log(linesOf(first[0]).join('\n'));
      first.shift();
    }
  }

  /** The same request, whose end we hear of. */
  function heard(action: FetchAction, entry: Entry): FetchAction {
    const onEnd = (answer?: AppAction) => {
      entry.end ??= endOf(answer);
      // The answer was dispatched by itself a moment ago.
      const at = first.findIndex((other) => answer && other === entries.get(answer));
      if (at >= 0) entry.brought.push(...first.splice(at, 1));
      setTimeout(tell);
      action.fetch.onEnd?.(answer);
    };
    entries.set(onEnd, entry);
    return { ...action, fetch: { ...action.fetch, onEnd } };
  }

  return (next) => (action) => {
    // A dispatched function has no type.
    const type = String(action.type);
    if (type.startsWith('CACHED')) return next(action);
    const entry: Entry = { type, brought: [] };
    entries.set(action, entry);
    let passed = action;
    let cause = current;
    if (isValidFetchAction(action)) {
      const { onEnd, lastStatus } = action.fetch;
      entry.request = nameOf(action);
      const earlier = onEnd && entries.get(onEnd);
      if (earlier) {
        cause = earlier;
        earlier.end = isRetry(action) ? (lastStatus ?? 'out of date') : 'ok';
      }
      passed = heard(action, entry);
    }
    (cause?.brought ?? first).push(entry);

    const before = current;
    current = entry;
    try {
      next(passed);
    } finally {
      current = before;
      setTimeout(tell);
    }
  };
};
