import { getLanguageCode } from '@/i18n/language';
import { isRecord } from '@/utilities/records';
import type { Shape } from '@/utilities/shapes';
import { withTimeout } from '@/utilities/withTimeout';
import { config } from '../config';

const ANSWERED: readonly unknown[] = ['OK', 'ZERO_RESULTS'];

/**
 * One call of the places service. The address holds the key and what a customer typed, so a failure
 * is put in our own words: those of the network or the vendor may quote it.
 */
export async function ask<Reply>(
  operation: 'autocomplete' | 'details',
  fields: Readonly<Record<string, string>>,
  expects: Shape,
): Promise<Reply> {
  const failure = (reason: string) => new Error(`Places ${operation}: ${reason}`);
  const query = Object.entries({ ...fields, key: config.places.key, language: getLanguageCode() })
    .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
    .join('&');
  const connection = new AbortController();
  const read = async (): Promise<{ status: number; reply?: Reply }> => {
    const answer = await fetch(`${config.places.url}/${operation}/json?${query}`, {
      signal: connection.signal,
    });
    return { status: answer.status, reply: answer.ok ? await answer.json() : undefined };
  };

  const { status, reply } = await withTimeout(read(), () => connection.abort()).catch(() => {
    throw failure('no readable answer');
  });
  if (!isRecord(reply)) throw failure(`HTTP status ${status}`);
  // The vendor refuses with HTTP status 200 and a word of its own.
  if (!ANSWERED.includes(reply.status)) throw failure(`status ${String(reply.status)}`);
  if (!expects(reply)) throw failure('the answer lacks what we read of it');
  return reply;
}
