/** The French table of a namespace: the keys of the English one, each with a text of its own. */
export type French<English> = {
  readonly [K in keyof English]: English[K] extends string
    ? string
    : English[K] extends readonly string[]
      ? readonly string[]
      : French<English[K]>;
};
