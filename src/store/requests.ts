import { getLanguageCode } from '@/i18n/language';
import { IS_IOS } from '@/services/device/platform';
import { isApiResponse } from '@/state/apiErrors';
import type { ApiError, FetchParams, FetchRequest } from '@/state/contract';
import { withNumbers } from '@/utilities/numbers';
import { isTable } from '@/utilities/shapes';
import { withTimeout } from '@/utilities/withTimeout';

interface RequestArgs {
  url: string;
  init: { method: string; headers: Record<string, string>; body?: string };
}

export const isRead = ({ verb = 'get', isRead: changesNothing = false }: FetchRequest): boolean =>
  verb === 'get' || changesNothing;

/** Requests to other services carry their own authorization. */
export const needsIdentity = ({ headers = {}, isPublic = false }: FetchRequest): boolean =>
  !isPublic && !Object.keys(headers).some((name) => name.toLowerCase() === 'authorization');

/** Absent values are left out, an empty text stays, a list is written with commas. */
const queryOf = (params: FetchParams): string =>
  Object.entries(params)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(String(value))}`)
    .join('&');

const withQuery = (url: string, params: FetchParams): string => {
  const query = queryOf(params);
  return query ? `${url}${url.includes('?') ? '&' : '?'}${query}` : url;
};

/** Header names are compared without regard to case, so a request can replace ours. */
const merged = (...all: Readonly<Record<string, string>>[]): Record<string, string> => {
  const byName = new Map<string, [string, string]>();
  for (const headers of all) {
    for (const [name, value] of Object.entries(headers)) {
      byName.set(name.toLowerCase(), [name, value]);
    }
  }
  return Object.fromEntries(byName.values());
};

export function getRequestArgs(
  {
    url,
    verb = 'get',
    params = {},
    headers = {},
  }: Omit<FetchRequest, 'expects' | 'nextAction' | 'errorAction'>,
  identityToken: string | undefined,
): RequestArgs {
  const hasBody = verb === 'post' || verb === 'patch';
  return {
    url: hasBody ? url : withQuery(url, params),
    init: {
      method: verb.toUpperCase(),
      headers: merged(
        // Without this header, some servers answer a refusal with a web page and not with its reasons.
        { accept: 'application/json', 'accept-language': getLanguageCode() },
        identityToken ? { authorization: `Bearer ${identityToken}` } : {},
        hasBody ? { 'Content-Type': 'application/json' } : {},
        headers,
        { 'User-Agent': IS_IOS ? 'Vessimo/iOS' : 'Vessimo/Android' },
      ),
      ...(hasBody && { body: JSON.stringify(params) }),
    },
  };
}

/** Parses JSON whatever the content type says. Anything else stays a text. */
async function bodyOf(response: Response): Promise<unknown> {
  const text = await response.text();
  if (!text) return undefined;
  try {
    return JSON.parse(text);
  } catch (error) {
    if (response.headers.get('content-type')?.includes('json')) throw error;
    return text;
  }
}

const saysNothing = (reply: unknown): boolean =>
  !reply || (isTable(reply) && Object.keys(reply).length === 0);

/** Prepares the reply as the request describes it. Throws if the reply lacks what we read of it. */
export function readReply(
  {
    none,
    numbers = [],
    leavesOut,
    expects,
  }: Pick<FetchRequest, 'none' | 'numbers' | 'leavesOut' | 'expects'>,
  received: unknown,
): unknown {
  if (none !== undefined && saysNothing(received)) return none;
  const sent = withNumbers(received, numbers);
  const reply = leavesOut ? leavesOut(sent) : sent;
  // The failure goes to the crash reporter, so it doesn't quote the reply.
  if (!expects(reply)) throw new Error('The reply lacks what was asked for');
  return reply;
}

/** Sends one request and gives the body of its answer. Throws an `ApiError` for any other status. */
export async function send({ url, init }: RequestArgs, timeLimit?: number): Promise<unknown> {
  const request = new AbortController();
  const answer = fetch(url, { ...init, signal: request.signal }).then(read);
  return withTimeout(answer, () => request.abort(), timeLimit);
}

/** Sends a request of the app's. If it has a `none`, a 404 means that the person has no such thing. */
export async function sendRequest(
  request: Parameters<typeof getRequestArgs>[0],
  identityToken: string | undefined,
  timeLimit?: number,
): Promise<unknown> {
  try {
    return await send(getRequestArgs(request, identityToken), timeLimit);
  } catch (failure) {
    const isMissing = isApiResponse(failure) && failure.response.status === 404;
    if (request.none !== undefined && isMissing) return undefined;
    throw failure;
  }
}

async function read(response: Response): Promise<unknown> {
  if (response.ok) {
    const body = await bodyOf(response);
    // Our services never answer with a web page. The network of a hotel does, with the status 200.
    if (typeof body === 'string' && /^\s*</.test(body))
      throw new Error('A web page came in place of a reply');
    return body;
  }
  const failure: ApiError = {
    message: `Request failed with status code ${response.status}`,
    response: {
      status: response.status,
      data: await bodyOf(response).catch(() => undefined),
    },
  };
  throw failure;
}
