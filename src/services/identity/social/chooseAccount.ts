import { getLanguageCode, type Language } from '@/i18n/language';
import { config } from '../../config';
import { chooseInDialog } from '../../device/browserDialog';
import type { SocialProvider } from './types';

type SocialAccount = { name: string; email: string; token: string };

const providerNames: Record<SocialProvider, string> = {
  google: 'Google',
  facebook: 'Facebook',
  apple: 'Apple',
};

const titles: Record<Language, string> = { en: 'Sign in with', fr: 'Se connecter avec' };

async function fetchAccounts(provider: SocialProvider): Promise<SocialAccount[]> {
  const response = await fetch(`${config.localService}/identity/social/${provider}/accounts`);
  if (!response.ok) throw new Error(`${providerNames[provider]} answered ${response.status}`);
  return response.json();
}

/**
 * Stands for the provider's own dialog, which only a phone has: offers the accounts that the local
 * service knows and gives the chosen one's token, or undefined when the person breaks off.
 */
export async function chooseAccount(provider: SocialProvider): Promise<string | undefined> {
  const accounts = await fetchAccounts(provider);
  const title = `${titles[getLanguageCode()]} ${providerNames[provider]}`;
  const chosen = await chooseInDialog(title, accounts, ({ name, email }) => `${name} · ${email}`);
  return chosen?.token;
}
