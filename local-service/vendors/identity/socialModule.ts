import type { Module } from '../../module.ts';
import { socialAccounts } from './social.ts';

/** The accounts that the browser offers where a phone opens the provider's own dialog. */
export const socialModule: Module = (server, world) => {
  for (const provider of ['google', 'facebook', 'apple']) {
    server.get(`/identity/social/${provider}/accounts`, (c) =>
      c.json(
        socialAccounts(world)
          .filter((account) => account.provider === `${provider}.com`)
          .map(({ name, email, token }) => ({ name, email, token })),
      ),
    );
  }
};
