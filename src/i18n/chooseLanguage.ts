export const LANGUAGES = { EN: 'en', FR: 'fr' } as const;

export type Language = (typeof LANGUAGES)[keyof typeof LANGUAGES];

const isLanguage = (code: unknown): code is Language =>
  Object.values<unknown>(LANGUAGES).includes(code);

/** The language of a locale such as "fr-CA"; English for any other language. */
export function languageOf(locale = ''): Language {
  const [code] = locale.split('-');
  return isLanguage(code) ? code : LANGUAGES.EN;
}

/**
 * The language of the app. The page's address may ask for one (`?language=fr`); otherwise it is the one that
 * the device's owner prefers, or English if that is none of ours.
 */
export function chooseLanguage(preferred: string | undefined, pageQuery = ''): Language {
  const asked = /[?&]language=(\w+)/.exec(pageQuery)?.[1];
  return isLanguage(asked) ? asked : languageOf(preferred);
}
