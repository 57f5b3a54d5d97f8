import { isApiResponse, mayHaveArrived } from '@/state/apiErrors';
import type { FetchRequest, LookUp } from '@/state/contract';
import { USUAL_LAG } from '@/state/lags';
import type { Made } from './lateReads';
import { getRequestArgs, readReply, send, sendRequest } from './requests';

/** Short, because the person may already have waited half a minute for the change itself. */
const LOOK_UP_TIME = 8_000;
/** An hour later, another cause may have changed what the look-up compares. */
const DOUBT_TIME = 60 * 60_000;

/** The reply of a look-up. It is wrapped, because an empty list may come as no reply at all. */
interface Reading {
  reply: unknown;
}

/** A change that failed, but may have been made all the same. It must not happen twice. */
interface Doubt {
  name: string;
  before: Reading | undefined;
  since: number;
}

function lookingUp(lookUp: LookUp, token: string | undefined) {
  /** Gives undefined when the read fails. */
  const read = (): Promise<Reading | undefined> =>
    sendRequest(lookUp, token, LOOK_UP_TIME)
      .then((received) => ({ reply: readReply(lookUp, received) }))
      .catch(() => undefined);

  /** Gives undefined when nobody can tell, and an empty `reply` when the change was not made. */
  async function find(before: Reading | undefined): Promise<Reading | undefined> {
    if (lookUp.needsBefore && !before) return undefined;
    const now = await read();
    return now && { reply: lookUp.replyFrom(now.reply, before?.reply) };
  }

  return { read, find };
}

/**
 * Sends the changes of one customer, and the reads that may follow them. If the answer to a change is lost, its
 * `lookUp` reads whether the service has made it. A change that was made counts as answered, and is not sent
 * again.
 */
export function createSender(noteMade: (change: Made) => void) {
  let doubt: Doubt | undefined;

  function takeDoubt(name: string): Doubt | undefined {
    const last = doubt;
    doubt = undefined;
    return last?.name === name && Date.now() - last.since < DOUBT_TIME ? last : undefined;
  }

  async function sendChange(request: FetchRequest, lookUp: LookUp, token?: string) {
    const { read, find } = lookingUp(lookUp, token);
    const args = getRequestArgs(request, token);
    const name = `${args.url} ${args.init.body}`;
    const isOnceOnly = request.isIdempotent === false;
    const note = (answer: unknown, before?: Reading) => {
      if (before || !lookUp.needsBefore) noteMade({ lookUp, before: before?.reply, answer });
      return answer;
    };
    /** The read may be behind the change, so it is repeated before it says that there is none. */
    const findLate = async (before?: Reading) => {
      const found = await find(before);
      if (!found || found.reply) return found;
      await new Promise((resolve) => setTimeout(resolve, USUAL_LAG));
      return find(before);
    };

    const earlier = isOnceOnly ? takeDoubt(name) : undefined;
    const isRecent = !!earlier && Date.now() - earlier.since < USUAL_LAG;
    const madeEarlier = earlier && (await (isRecent ? findLate : find)(earlier.before))?.reply;
    if (madeEarlier) return note(madeEarlier, earlier.before);
    const known = lookUp.before === undefined ? undefined : { reply: lookUp.before };
    const before = earlier?.before ?? known ?? (lookUp.needsBefore ? await read() : undefined);

    try {
      return note(readReply(request, await send(args)), before);
    } catch (failure) {
      // The service may refuse a second try because it has carried out the first.
      if (!earlier && !mayHaveArrived(failure)) throw failure;
      // After a server error, a change that may happen twice is sent again instead.
      const found = await (isOnceOnly || !isApiResponse(failure) ? findLate : find)(before);
      if (found?.reply) return note(found.reply, before);
      // Even if the look-up found nothing, the service may still be working on the change.
      if (isOnceOnly) doubt = { name, before, since: earlier?.since ?? Date.now() };
      throw failure;
    }
  }

  return (request: FetchRequest, token?: string): Promise<unknown> =>
    request.lookUp ? sendChange(request, request.lookUp, token) : sendRequest(request, token);
}

export type Sender = ReturnType<typeof createSender>;
