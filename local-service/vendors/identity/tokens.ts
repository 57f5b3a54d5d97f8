import { createHmac, randomBytes, timingSafeEqual } from 'node:crypto';

import { records, type World } from '../../world.ts';
import { accountWithUid, type Account } from './accounts.ts';

const project = 'vessimo-local';
const issuer = `https://securetoken.google.com/${project}`;
const lifetimeInSeconds = 3600;

// Made anew at each start: a token from another run, or another service, is a foreign one.
const key = randomBytes(32);

const sign = (text: string): string => createHmac('sha256', key).update(text).digest('base64url');
const encode = (part: object): string => Buffer.from(JSON.stringify(part)).toString('base64url');

const refreshTokens = records(() => new Map<string, Account>());

/** What the identity client gets after each sign-in. */
export function issueTokens(world: World, account: Account) {
  // The client and this service both measure a token's age on the real clock. Taking the world's
  // clock here would sign everybody out as soon as a test moves it.
  const now = Math.floor(Date.now() / 1000);
  const provider = account.providers[0] ?? 'anonymous';
  const text = [
    encode({ alg: 'HS256', typ: 'JWT' }),
    encode({
      ...account.claims,
      iss: issuer,
      aud: project,
      sub: account.uid,
      user_id: account.uid,
      email: account.email,
      iat: now,
      exp: now + lifetimeInSeconds,
      auth_time: Math.floor(account.lastSignInAt / 1000),
      firebase: { sign_in_provider: provider, identities: {} },
      // Two tokens of the same second still differ, so that a renewed one can be told apart.
      jti: randomBytes(6).toString('base64url'),
    }),
  ].join('.');
  const refreshToken = randomBytes(32).toString('base64url');
  refreshTokens(world).set(refreshToken, account);
  return {
    idToken: `${text}.${sign(text)}`,
    refreshToken,
    expiresIn: String(lifetimeInSeconds),
  };
}

export const accountOfRefreshToken = (world: World, token: string): Account | undefined =>
  refreshTokens(world).get(token);

/** Whose token it is; nobody's when it is malformed, foreign, changed or too old. */
export function accountOfToken(world: World, token: string): Account | undefined {
  const [head, body, signature, ...rest] = token.split('.');
  if (!head || !body || !signature || rest.length > 0) return undefined;
  const expected = Buffer.from(sign(`${head}.${body}`));
  const given = Buffer.from(signature);
  if (given.length !== expected.length || !timingSafeEqual(given, expected)) return undefined;
  const claims: { sub?: unknown; exp?: unknown } = JSON.parse(
    Buffer.from(body, 'base64url').toString(),
  );
  if (typeof claims.exp !== 'number' || claims.exp * 1000 <= Date.now()) return undefined;
  return accountWithUid(world, claims.sub);
}
