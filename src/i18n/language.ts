import type { Locale } from 'date-fns';
import { enCA } from 'date-fns/locale/en-CA';
import { frCA } from 'date-fns/locale/fr-CA';
import { chooseLanguage, languageOf, LANGUAGES, type Language } from './chooseLanguage';
import { preferredLanguage } from './preferredLanguage';

export { languageOf, LANGUAGES, type Language };

/** Hand the entry of the app language to the date library as its options. */
export const DATE_FNS_LOCALES: Readonly<Record<Language, { readonly locale: Locale }>> = {
  en: { locale: enCA },
  fr: { locale: frCA },
};

export const CONTENTFUL_LOCALES: { readonly [Code in Language]: `${Code}-CA` } = {
  en: 'en-CA',
  fr: 'fr-CA',
};

/** @public */
export const VALID_CONTENTFUL_LOCALES = Object.values(CONTENTFUL_LOCALES);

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

/** What differs by language stands in a table by `Language`, which a new one can't be left out of. @public */
export const isFrenchLanguage = language === LANGUAGES.FR;

const HAS_LONG_TEXTS: Readonly<Record<Language, boolean>> = { en: false, fr: true };

/** Its texts need more room than English ones: two that stand side by side may want a line each. */
export const hasLongTexts = HAS_LONG_TEXTS[language];
