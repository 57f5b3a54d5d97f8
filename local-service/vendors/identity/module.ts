/*
 * Answers the requests that the Firebase client makes to sign people up and in, look them up,
 * reset passwords and refresh tokens. Sign-ups and sign-ins by password or provider all end in one
 * step that stamps the account and issues its tokens; the client later returns with the ID token
 * for a profile or with the refresh token for new tokens. Refusals are thrown as identity errors,
 * which the client turns into its own codes. The accounts belong to the world, and signing in
 * changes them in place.
 */
import type { Context } from 'hono';

import { isFields, parseJson, type Fields } from '../../http/bodies.ts';
import type { Module } from '../../module.ts';
import { accountWithEmail, addAccount, type Account } from './accounts.ts';
import { identityError } from './errors.ts';
import { checkNewPassword, resetPassword, sendResetMail } from './passwords.ts';
import { identityOf, socialAccountOf } from './social.ts';
import { accountOfRefreshToken, accountOfToken, issueTokens } from './tokens.ts';

/** The identity provider, in the language of its own client. */
export const identityModule: Module = (server, world) => {
  // A client connected to an emulator puts the provider's host name in front of the path, so here
  // it is an ordinary path part.
  const accountsPath = '/identitytoolkit.googleapis.com/v1';

  const signIn = (account: Account, provider?: string) => {
    account.lastSignInAt = Date.now();
    if (provider) {
      // Moves the provider to the front without doubling it: ["password", "google.com"] becomes
      // ["google.com", "password"] after a Google sign-in.
      account.providers = [provider, ...account.providers.filter((other) => other !== provider)];
    }
    return { localId: account.uid, email: account.email, ...issueTokens(world, account) };
  };

  const signUp = (body: Fields) => {
    const email = text(body, 'email');
    const password = text(body, 'password');
    // Neither field means an anonymous sign-in. A password without an address goes on and is
    // refused as INVALID_EMAIL.
    if (!email && !password) return signIn(addAccount(world, {}));
    if (!/^\S+@\S+\.\S+$/.test(email)) throw identityError('INVALID_EMAIL');
    // All checks come before the account is added, so a refused sign-up leaves nothing behind.
    checkNewPassword(password);
    if (accountWithEmail(world, email)) throw identityError('EMAIL_EXISTS');
    return signIn(addAccount(world, { email, password, providers: ['password'] }));
  };

  const signInWithPassword = (body: Fields) => {
    const account = accountWithEmail(world, text(body, 'email'));
    // An absent password arrives as "" and never as undefined. That matters below, where an
    // unknown address, or an account without a password, yields undefined and so cannot match.
    const password = text(body, 'password');
    if (!password) throw identityError('MISSING_PASSWORD');
    // One answer for a wrong password and an unknown address, so that nobody learns who is here.
    if (account?.password !== password) throw identityError('INVALID_LOGIN_CREDENTIALS');
    return { registered: true, ...signIn(account, 'password') };
  };

  const signInWithIdp = (body: Fields) => {
    // The credential is a form-encoded string inside the JSON body. An ID token is preferred when
    // both kinds are sent.
    const sent = new URLSearchParams(text(body, 'postBody'));
    const providerId = sent.get('providerId') ?? '';
    const token = sent.get('id_token') ?? sent.get('access_token') ?? '';
    const social = socialAccountOf(world, providerId, token);
    if (!social) throw identityError('INVALID_IDP_RESPONSE : The credential is not valid');
    // Has to be asked before `identityOf`, after which a newcomer has an account too.
    const isNewUser = !accountWithEmail(world, social.email);
    const account = identityOf(world, social);
    // No refusal but a normal answer without tokens, from which the client makes
    // "auth/account-exists-with-different-credential".
    if (!account) return { needConfirmation: true, email: social.email, providerId };
    return {
      providerId,
      isNewUser,
      displayName: social.name,
      emailVerified: true,
      ...signIn(account, providerId),
    };
  };

  const lookUp = (body: Fields) => {
    const account = accountOfToken(world, text(body, 'idToken'));
    if (!account) throw identityError('INVALID_ID_TOKEN');
    return { users: [profileOf(account)] };
  };

  const sendCode = (body: Fields, c: Context) => {
    if (body.requestType !== 'PASSWORD_RESET') throw identityError('OPERATION_NOT_ALLOWED');
    const email = text(body, 'email');
    // Any locale but exactly "fr", a missing one included, gets the English mail.
    sendResetMail(world, email, c.req.header('x-firebase-locale') === 'fr' ? 'fr' : 'en');
    return { email };
  };

  const setPassword = (body: Fields) => {
    const account = resetPassword(world, text(body, 'oobCode'), text(body, 'newPassword'));
    return { email: account.email, requestType: 'PASSWORD_RESET' };
  };

  const operations: Record<string, (body: Fields, c: Context) => object> = {
    'accounts:signUp': signUp,
    'accounts:signInWithPassword': signInWithPassword,
    'accounts:signInWithIdp': signInWithIdp,
    'accounts:lookup': lookUp,
    'accounts:sendOobCode': sendCode,
    'accounts:resetPassword': setPassword,
  };
  for (const [name, operation] of Object.entries(operations)) {
    // The colon stands inside a path part, where Hono takes it literally; only a leading one would
    // name a parameter.
    server.post(`${accountsPath}/${name}`, async (c) => c.json(operation(await bodyOf(c), c)));
  }

  // Takes a form, unlike the JSON operations above. The new tokens are made from the account as it
  // is now, which is how a claim noted since the last sign-in reaches the client.
  server.post('/securetoken.googleapis.com/v1/token', async (c) => {
    const sent = new URLSearchParams(await c.req.text());
    if (sent.get('grant_type') !== 'refresh_token') throw identityError('INVALID_GRANT_TYPE');
    const account = accountOfRefreshToken(world, sent.get('refresh_token') ?? '');
    // The client signs out by itself on this answer: whoever it knew is gone with their world.
    if (!account) throw identityError('USER_NOT_FOUND');
    const { idToken, refreshToken, expiresIn } = issueTokens(world, account);
    return c.json({
      access_token: idToken,
      id_token: idToken,
      refresh_token: refreshToken,
      expires_in: expiresIn,
      token_type: 'Bearer',
      user_id: account.uid,
    });
  });
};

async function bodyOf(c: Context): Promise<Fields> {
  const body = parseJson(await c.req.text());
  if (!isFields(body)) throw identityError('INVALID_ARGUMENT');
  return body;
}

/**
 * Absent and null both become "", which callers treat as not given; a number or an object is
 * refused.
 */
function text(body: Fields, name: string): string {
  const value = body[name] ?? '';
  if (typeof value !== 'string') throw identityError('INVALID_ARGUMENT');
  return value;
}

/**
 * The order of the providers is kept, so the one used last is the first in the client's
 * `providerData`. For a guest the list is empty and `passwordHash` is left out of the JSON.
 */
const profileOf = (account: Account) => ({
  localId: account.uid,
  email: account.email,
  displayName: account.displayName,
  // The client takes an account with neither a password nor a provider for a guest.
  passwordHash: account.password && 'hidden',
  providerUserInfo: account.providers.map((providerId) => ({
    providerId,
    rawId: account.email,
    federatedId: account.email,
    email: account.email,
    displayName: account.displayName,
  })),
  createdAt: String(account.createdAt),
  lastLoginAt: String(account.lastSignInAt),
});
