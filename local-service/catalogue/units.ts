import { words, type Words } from './words.ts';

/** `code` is one that the app has names for. The older records bring their names along. */
export type Unit = { code: string; one: Words; many: Words };

const unit = (code: string, [one, many]: [string, string], [un, des]: [string, string]): Unit => ({
  code,
  one: words(one, un),
  many: words(many, des),
});

const packOf = (count: number) =>
  unit(
    `pack-of-${count}`,
    [`pack of ${count}`, `packs of ${count}`],
    [`emballage de ${count}`, `emballages de ${count}`],
  );

export const UNITS = {
  // By these very plurals, capital included, the app tells a meal from a grocery in older records.
  servings: unit('servings', ['Serving', 'Servings'], ['Portion', 'Portions']),
  bag: unit('bag', ['bag', 'bags'], ['sac', 'sacs']),
  block: unit('block', ['block', 'blocks'], ['bloc', 'blocs']),
  bottle: unit('bottle', ['bottle', 'bottles'], ['bouteille', 'bouteilles']),
  box: unit('box', ['box', 'boxes'], ['boîte', 'boîtes']),
  boxOf12: unit('box-of-12', ['box of 12', 'boxes of 12'], ['boîte de 12', 'boîtes de 12']),
  bunch: unit('bunch', ['bunch', 'bunches'], ['botte', 'bottes']),
  can: unit('can', ['can', 'cans'], ['canette', 'canettes']),
  container: unit('container', ['container', 'containers'], ['contenant', 'contenants']),
  loaf: unit('loaf', ['loaf', 'loaves'], ['pain', 'pains']),
  pack: unit('Pack', ['pack', 'packs'], ['emballage', 'emballages']),
  packOf4: packOf(4),
  packOf6: packOf(6),
  piece: unit('unit', ['unit', 'units'], ['unité', 'unités']),
  smoothie: unit('smoothie', ['smoothie', 'smoothies'], ['smoothie', 'smoothies']),
};
