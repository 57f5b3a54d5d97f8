export type Language = 'en' | 'fr';

/** A text in both languages. */
export type Words = Readonly<Record<Language, string>>;

export const words = (en: string, fr: string): Words => ({ en, fr });

/** "fr" and "fr-CA" are French. Everything else, and nothing at all, is English. */
export const languageOf = (locale: string | undefined): Language =>
  locale?.toLowerCase().startsWith('fr') ? 'fr' : 'en';
