import { getLocales } from 'expo-localization';

/** The language that the phone's owner prefers. */
export const preferredLanguage = (): string | undefined =>
  getLocales()[0]?.languageCode ?? undefined;
