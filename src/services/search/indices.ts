/*
 * Names the product index to search for each app language.
 */
import type { Language } from '@/i18n/language';

export const localeToV3IndexMap: Readonly<Record<Language, string>> = {
  en: 'product-variants-en-prod',
  fr: 'product-variants-fr-prod',
};
