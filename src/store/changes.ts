import { isApiResponse, mayHaveArrived } from '@/state/apiErrors';
import type { FetchRequest, LookUp } from '@/state/contract';
import { getRequestArgs, readReply, send, sendRequest } from './requests';

/** Somebody may have waited half a minute for the change itself. */
const LOOK_UP_TIME = 8_000;
/** A read that follows at once may still show what was there before the change. */
const COPYING_TIME = 1_500;
/** After so long, a difference to what was read before may have other causes. */
const DOUBT_TIME = 60 * 60_000;

/** What a look-up has read. The service may answer with nothing at all where a list is empty. */
interface Reading {
  reply: unknown;
}

/** A change that must not happen twice, and that may have been made although it ended in a failure. */
interface Doubt {
  name: string;
  before: Reading | undefined;
  since: number;
}

function lookingUp(lookUp: LookUp, token: string | undefined) {
  /** Gives nothing when it fails. */
  const read = (): Promise<Reading | undefined> =>
    sendRequest(lookUp, token, LOOK_UP_TIME)
      .then((received) => ({ reply: readReply(lookUp, received) }))
      .catch(() => undefined);

  /** Gives nothing when that can't be told, and no `reply` when the change was not made. */
  async function find(before: Reading | undefined): Promise<Reading | undefined> {
    if (lookUp.needsBefore && !before) return undefined;
    const now = await read();
    return now && { reply: lookUp.replyFrom(now.reply, before?.reply) };
  }

  return { read, find };
}

/**
 * Sends the changes of one customer. Where the answer does not tell what became of one, its
 * `lookUp` does: a change that was made ends as if it had been answered, and is not sent again.
 */
export function createChangeSender() {
  let doubt: Doubt | undefined;

  function takeDoubt(name: string): Doubt | undefined {
    const last = doubt;
    doubt = undefined;
    return last?.name === name && Date.now() - last.since < DOUBT_TIME ? last : undefined;
  }

  return async (request: FetchRequest, lookUp: LookUp, token?: string): Promise<unknown> => {
    const { read, find } = lookingUp(lookUp, token);
    const args = getRequestArgs(request, token);
    const name = `${args.url} ${args.init.body}`;
    const isOnceOnly = request.isIdempotent === false;

    const earlier = isOnceOnly ? takeDoubt(name) : undefined;
    const madeEarlier = earlier && (await find(earlier.before))?.reply;
    if (madeEarlier) return madeEarlier;
    const known = lookUp.before === undefined ? undefined : { reply: lookUp.before };
    const before = earlier?.before ?? known ?? (lookUp.needsBefore ? await read() : undefined);

    try {
      return readReply(request, await send(args));
    } catch (failure) {
      // A second try may be refused because the first has arrived.
      if (!earlier && !mayHaveArrived(failure)) throw failure;
      let found = await find(before);
      // A server error is followed by another try, unless the change must not happen twice.
      if (found && !found.reply && (isOnceOnly || !isApiResponse(failure))) {
        await new Promise((resolve) => setTimeout(resolve, COPYING_TIME));
        found = await find(before);
      }
      if (found?.reply) return found.reply;
      // Also when it was not made: the service may still be at work on it.
      if (isOnceOnly) doubt = { name, before, since: earlier?.since ?? Date.now() };
      throw failure;
    }
  };
}

export type ChangeSender = ReturnType<typeof createChangeSender>;
