/** The part of a dotted path that lies below the key K: 'card.title' below 'card' is 'title'. */
type Below<Path extends string, K> = K extends string | number
  ? Path extends `${K}.${infer Rest}`
    ? Rest
    : never
  : never;

/**
 * The French table of a namespace: the keys of the English one, each with a text of its own.
 * `EnglishOnly` names the dotted keys that have no French text on purpose; keys that only French has
 * are added with `&`.
 *
 *     export const fr: French<typeof en, 'cutoffDateWithoutTime'> = { … };
 */
export type French<English, EnglishOnly extends string = never> = {
  readonly [K in keyof English as K extends EnglishOnly ? never : K]: English[K] extends string
    ? string
    : English[K] extends readonly string[]
      ? readonly string[]
      : French<English[K], Below<EnglishOnly, K>>;
};
