/*
 * Maps product attribute keys to the short labels shown for them, in English and French.
 */
import type { Texts, Translation } from '../catalogueTypes';

/**
 * The keys are lookup names and must match the attribute names exactly, underscores included.
 * Cooking times have labels only for 10 to 30 minutes in steps of five, so a key such as
 * `is_ready_in_35` finds nothing. The label can differ from its key, as with `is_carb_wise`, which
 * shows "Healthy".
 */
const en = {
  is_one_pot: 'One Pot',
  is_ready_in_10: '10 mins',
  is_ready_in_15: '15 mins',
  is_ready_in_20: '20 mins',
  is_ready_in_25: '25 mins',
  is_ready_in_30: '30 mins',
  is_favourite: 'Favourite',
  is_spicy: 'Spicy',
  is_carb_wise: 'Healthy',
  is_easy_prep: 'Easy',
  is_quick: 'Quick',
  is_bbq: 'BBQ',
} as const;

/**
 * The time labels and "BBQ" are the same in both languages, so the equal values are not gaps in
 * the translation.
 */
const fr: Translation<typeof en> = {
  is_one_pot: 'Tout-en-un',
  is_ready_in_10: '10 mins',
  is_ready_in_15: '15 mins',
  is_ready_in_20: '20 mins',
  is_ready_in_25: '25 mins',
  is_ready_in_30: '30 mins',
  is_favourite: 'Coup de coeur',
  is_spicy: 'Piquant',
  is_carb_wise: 'Santé',
  is_easy_prep: 'Facile',
  is_quick: 'Rapide',
  is_bbq: 'BBQ',
};

export const texts: Texts<typeof en> = { en, fr };
