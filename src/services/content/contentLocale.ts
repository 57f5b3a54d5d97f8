import { CONTENTFUL_LOCALES, getLanguageCode } from '@/i18n/language';

export type ContentLocale = (typeof CONTENTFUL_LOCALES)[keyof typeof CONTENTFUL_LOCALES];

/** The locale of every query of the run. */
export const contentLocale: ContentLocale = CONTENTFUL_LOCALES[getLanguageCode()];
