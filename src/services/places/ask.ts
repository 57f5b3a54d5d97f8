import { isRecord } from '@/utilities/records';
import type { Shape } from '@/utilities/shapes';
import { withTimeout } from '@/utilities/withTimeout';

/** The older interface has a word for each outcome, the newer one has none. */
const ANSWERED: readonly unknown[] = ['OK', 'ZERO_RESULTS', undefined];

/** The older interface doesn't answer this key. */
export class Denial extends Error {}

/**
 * One call of the places service. The question holds the key and what a customer typed, so a failure
 * is put in our own words: those of the network or the vendor may quote it.
 */
export async function ask<Reply>(
  operation: 'autocomplete' | 'details',
  address: string,
  expects: Shape,
  question?: RequestInit,
): Promise<Reply> {
  const failure = (reason: string) => new Error(`Places ${operation}: ${reason}`);
  const connection = new AbortController();
  const read = async (): Promise<{ status: number; reply?: Reply }> => {
    const answer = await fetch(address, { ...question, signal: connection.signal });
    return { status: answer.status, reply: answer.ok ? await answer.json() : undefined };
  };

  const { status, reply } = await withTimeout(read(), () => connection.abort()).catch(() => {
    throw failure('no readable answer');
  });
  if (!isRecord(reply)) throw failure(`HTTP status ${status}`);
  // The older interface refuses with HTTP status 200 and a word of its own.
  if (reply.status === 'REQUEST_DENIED') throw new Denial(`Places ${operation}: denied`);
  if (!ANSWERED.includes(reply.status)) throw failure(`status ${String(reply.status)}`);
  if (!expects(reply)) throw failure('the answer lacks what we read of it');
  return reply;
}
