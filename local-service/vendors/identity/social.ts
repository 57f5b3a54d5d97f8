import { randomBytes } from 'node:crypto';

import { records, type World } from '../../world.ts';
import { accountWithEmail, addAccount } from './accounts.ts';

const socialProviders = ['google.com', 'facebook.com', 'apple.com'] as const;
export type SocialProvider = (typeof socialProviders)[number];

export const isSocialProvider = (value: unknown): value is SocialProvider =>
  socialProviders.some((provider) => provider === value);

/** An account that somebody has with Google, Facebook or Apple. */
export type SocialAccount = {
  provider: SocialProvider;
  email: string;
  name: string;
  /** What the provider's own sign-in dialog hands to the app. */
  token: string;
};

const newToken = () => randomBytes(16).toString('base64url');

const newcomers: Record<SocialProvider, { name: string; email: string }> = {
  'google.com': { name: 'Noor Haddad', email: 'noor@example.com' },
  'facebook.com': { name: 'Leo Tremblay', email: 'leo@example.com' },
  'apple.com': { name: 'Mina Park', email: 'mina@example.com' },
};

/** With each provider somebody whom the service does not know, and everybody whom it knows. */
export const socialAccounts = records((world): SocialAccount[] =>
  socialProviders.flatMap((provider) => [
    { provider, ...newcomers[provider], token: newToken() },
    ...world.scenario.people.map(({ firstName, lastName, email }) => ({
      provider,
      name: `${firstName} ${lastName}`,
      email,
      token: newToken(),
    })),
  ]),
);

export function addSocialAccount(world: World, known: Omit<SocialAccount, 'token'>): SocialAccount {
  const account = { ...known, token: newToken() };
  socialAccounts(world).push(account);
  return account;
}

export const socialAccountOf = (world: World, provider: string, token: string) =>
  socialAccounts(world).find((one) => one.provider === provider && one.token === token);

/**
 * The identity behind a social account. An e-mail address belongs to one identity: Google and
 * Apple vouch for the address and join it, Facebook does not and has to be asked for another way
 * to sign in first (`undefined`).
 */
export function identityOf(world: World, { provider, email, name }: SocialAccount) {
  const known = accountWithEmail(world, email);
  if (!known) return addAccount(world, { email, displayName: name, providers: [provider] });
  if (provider === 'facebook.com' && !known.providers.includes(provider)) return undefined;
  return known;
}
