/*
 * Holds the English and French wording of a credit banner and exports both under their language
 * keys. Sentences that wrap a value are cut into parts, whose inner edges carry the spaces, while
 * the unskipped sentence is whole and has a named slot instead.
 */
import type { Texts, Translation } from '../catalogueTypes';

/**
 * The freeBox keys pick a grammatical form and are not counts: '0' holds the singular "box" and
 * '1' the plural "boxes". One box therefore needs key '0' to read "You have 1 free box to share".
 */
const en = {
  unskipped: 'Your {{availableCredits}} in credits will be used on this order',
  skipped: {
    part1: 'Unskip to use your ',
    part2: ' in credits',
    part3: ' this week',
  },
  giveGet: {
    part1: 'Give ',
    part2: ', get ',
  },
  freeBox: {
    '0': {
      part1: 'You have ',
      part2: ' free box to share',
    },
    '1': {
      part1: 'You have ',
      part2: ' free boxes to share',
    },
  },
} as const;

const fr: Translation<typeof en> = {
  unskipped: 'Vos {{availableCredits}} de crédits seront utilisés pour cette commande',
  skipped: {
    part1: 'Commandez pour utiliser vos ',
    part2: ' de crédits',
    part3: ' cette semaine',
  },
  giveGet: {
    part1: 'Donnez ',
    part2: ', recevez ',
  },
  freeBox: {
    '0': {
      part1: 'Vous avez ',
      part2: ' boîte gratuite à partager',
    },
    '1': {
      part1: 'Vous avez ',
      part2: ' boîtes gratuites à partager',
    },
  },
};

export const texts: Texts<typeof en> = { en, fr };
