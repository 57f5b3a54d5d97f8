import type { Locale } from 'date-fns';
import { enCA } from 'date-fns/locale/en-CA';
import { frCA } from 'date-fns/locale/fr-CA';
import { chooseLanguage, LANGUAGES, type Language } from './chooseLanguage';
import { preferredLanguage } from './preferredLanguage';

export { LANGUAGES, type Language };

/** Hand the entry of the app language to the date library as its options. */
export const DATE_FNS_LOCALES: Readonly<Record<Language, { readonly locale: Locale }>> = {
  en: { locale: enCA },
  fr: { locale: frCA },
};

export const CONTENTFUL_LOCALES = { en: 'en-CA', fr: 'fr-CA' } as const;

/** @public */
export const VALID_CONTENTFUL_LOCALES = [CONTENTFUL_LOCALES.en, CONTENTFUL_LOCALES.fr] as const;

function readLanguage(): Language {
  try {
    const pageQuery = typeof document === 'undefined' ? '' : document.location.search;
    return chooseLanguage(preferredLanguage(), pageQuery);
  } catch {
    return LANGUAGES.EN;
  }
}

// Read once: a device whose language changes while the app runs must not mix two languages on a screen.
const language = readLanguage();

export const getLanguageCode = (): Language => language;

export const isFrenchLanguage = language === LANGUAGES.FR;
