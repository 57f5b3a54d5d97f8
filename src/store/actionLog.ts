import { isApiResponse } from '@/state/apiErrors';
import { isRetry, type AppAction, type AppMiddleware, type FetchAction } from '@/state/contract';
import { isValidFetchAction } from './fetchMiddleware';

/** An action with the actions that followed from it. */
interface Entry {
  type: string;
  /** Method and path, if the action is a request. */
  request?: string;
  /** How the request ended. */
  end?: string | number;
  brought: Entry[];
}

/** Other parts of a path may be personal, such as a postal code or a gift card, and aren't logged. */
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
 * Logs in the console which action followed from which, with their requests, once all requests have ended. It
 * shows the types of the actions only, never their contents.
 */
export const actionLog: AppMiddleware = () => {
  /** The actions that followed from no other one, until they are logged. */
  const first: Entry[] = [];
  /** The action that is passing through the store right now. */
  let current: Entry | undefined;
  /** Found by the action, or by the `onEnd` that a request hands on to the next one. */
  const entries = new WeakMap<object, Entry>();

  function tell() {
    while (first[0] && isOver(first[0])) {
      // oxlint-disable-next-line no-console
      console.log(linesOf(first[0]).join('\n'));
      first.shift();
    }
  }

  /** Returns the same request with an `onEnd` that notes how it ended. */
  function heard(action: FetchAction, entry: Entry): FetchAction {
    const onEnd = (answer?: AppAction) => {
      entry.end ??= endOf(answer);
      // The answer was dispatched a moment ago and stands among the first actions. It belongs to this request.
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
