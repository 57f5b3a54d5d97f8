/*
 * Holds a two-part sentence asking for a weekly meal plan; part1 ends in a space so part2 can
 * follow directly.
 */
import type { Texts, Translation } from '../catalogueTypes';

const en = {
  part1: 'You need to build a weekly meal plan in order to shop in your area - please do so ',
  part2: 'here.',
} as const;

const fr: Translation<typeof en> = {
  part1:
    'Vous devez établir un plan hebdomadaire afin de magasiner dans votre région - veuillez le faire ',
  part2: 'ici.',
};

export const texts: Texts<typeof en> = { en, fr };
