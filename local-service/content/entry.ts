import type { Words } from '../catalogue/words.ts';

export const LOCALES = ['en-CA', 'fr-CA'] as const;
export type Locale = (typeof LOCALES)[number];

/** A value in each language. */
export interface Localised {
  readonly 'en-CA': Value;
  readonly 'fr-CA': Value;
}

/** What an author wrote: the fields of an entry, texts, and lists of them. */
export type Value = string | number | boolean | null | undefined | Localised | Entry | Value[];

/** `__typename` is needed only where entries of several types stand in one list. */
export type Entry = { readonly [field: string]: Value };

/** A text, or anything else, in English and French. */
export const text = (english: Value, french: Value): Localised => ({
  'en-CA': english,
  'fr-CA': french,
});

/** A text of the catalogue. */
export const localised = ({ en, fr }: Words): Localised => text(en, fr);

const isRecord = (value: Value): value is Entry | Localised =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export const isLocalised = (value: Value): value is Localised =>
  isRecord(value) && 'en-CA' in value;

export const isEntry = (value: Value): value is Entry => isRecord(value) && !isLocalised(value);
