export const LANGUAGES = { EN: 'en', FR: 'fr' } as const;

export type Language = (typeof LANGUAGES)[keyof typeof LANGUAGES];

const isLanguage = (code: unknown): code is Language =>
  Object.values<unknown>(LANGUAGES).includes(code);

/**
 * The language of the app. The page's address may ask for one (`?language=fr`); otherwise it is what
 * the device's owner prefers, and who prefers none of ours reads English.
 */
export function chooseLanguage(preferred: string | undefined, pageQuery = ''): Language {
  const asked = /[?&]language=(\w+)/.exec(pageQuery)?.[1];
  if (isLanguage(asked)) return asked;
  return isLanguage(preferred) ? preferred : LANGUAGES.EN;
}
