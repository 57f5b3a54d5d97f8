export const jsonReply = (body: unknown, status = 200): Response =>
  new Response(JSON.stringify(body), { status, headers: { 'content-type': 'application/json' } });

/** A status, with or without a body, or a connection that broke. */
export type Reply = number | { status?: number; body: unknown } | 'lost';

/**
 * Answers `fetch` by "POST /subscription" and the like: the replies in turn, the last for good.
 * What is not named gets a 404. Gives in order what was asked, without the reads that were not named.
 */
export function mockApi(replies: Readonly<Record<string, readonly Reply[]>>) {
  const asked: { call: string; body?: unknown }[] = [];
  global.fetch = async (url, { method, body } = {}) => {
    const call = `${method} ${String(url).replace(/^.*?\/api|\?.*$/g, '')}`;
    const turns = replies[call];
    const reply = turns?.[asked.filter((each) => each.call === call).length] ?? turns?.at(-1);
    if (turns || method !== 'GET') {
      asked.push({ call, body: typeof body === 'string' ? JSON.parse(body) : undefined });
    }
    if (!turns) return new Response(null, { status: 404 });
    if (!reply || reply === 'lost') throw new TypeError('Network request failed');
    return typeof reply === 'number' ? jsonReply({}, reply) : jsonReply(reply.body, reply.status);
  };
  return asked;
}

/** From now on keeps back the replies from addresses that hold this text. Gives what lets them arrive. */
export function holdReplies(path = ''): () => void {
  const answer = global.fetch;
  const { promise: held, resolve: arrive } = Promise.withResolvers<void>();
  global.fetch = async (...request) => {
    if (String(request[0]).includes(path)) await held;
    return answer(...request);
  };
  return arrive;
}
