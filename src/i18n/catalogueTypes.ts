import type { Language } from './chooseLanguage';

/** A table in another language: the keys of the English one, each with a text of its own. */
export type Translation<English> = {
  readonly [K in keyof English]: English[K] extends string
    ? string
    : English[K] extends readonly string[]
      ? readonly string[]
      : Translation<English[K]>;
};

/** The tables of a namespace, one for each language of the app. */
export type Texts<English> = { readonly en: English } & {
  readonly [Code in Exclude<Language, 'en'>]: Translation<English>;
};
