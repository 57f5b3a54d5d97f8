import { initializeApp } from 'firebase/app';
import { type Auth, connectAuthEmulator, initializeAuth } from 'firebase/auth';

import { getLanguageCode } from '@/i18n/language';
import { config } from '../config';
import { persistence } from './persistence';

let auth: Auth | undefined;

function createClient(): Auth {
  const { apiKey, authDomain, projectId } = config.identity;
  const app = initializeApp({ apiKey: apiKey || 'local', authDomain, projectId });
  const client = initializeAuth(app, { persistence });
  // What it writes to a customer is in the language of the app.
  client.languageCode = getLanguageCode();
  // Has to come before the first question, or a restored identity is checked elsewhere.
  if (!apiKey) connectAuthEmulator(client, config.localService, { disableWarnings: true });
  return client;
}

/** The identity provider's client, made when it is first needed. */
export const getClient = (): Auth => (auth ??= createClient());
