import { getLanguageCode, type Language } from '@/i18n/language';

const named = (name: string) => ({ code: name, title: name });

/** The sub-category that stands for all meals at once. No service knows it. */
export const All_PRODUCTS: Readonly<Record<Language, ReturnType<typeof named>>> = {
  en: named('All'),
  fr: named('Tous'),
};

export const allProducts = () => All_PRODUCTS[getLanguageCode()];
