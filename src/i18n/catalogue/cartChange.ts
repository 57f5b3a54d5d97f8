/*
 * Holds the messages for changes to a box that fail, stop halfway or break the recipe limits, and
 * for a box or add-ons that can't be loaded. The texts separate what is known: swapFailed promises
 * that the box is unchanged, while swapUnfinished can't and sends the customer to look.
 */
import type { Texts, Translation } from '../catalogueTypes';

/** What the customer is told when the box is not what they asked for. A toast has two lines. */
const en = {
  failed: 'We couldn’t save that change to your box. Please try again.',
  weekClosed: 'This week’s box can no longer be changed.',
  itemUnavailable: 'Sorry, this item is not available in that quantity.',
  swapFailed: 'We couldn’t change your meal. Your box is as it was.',
  swapUnfinished: 'The change didn’t finish. Please check your box.',
  notLoaded: 'We couldn’t load your box',
  outOfDate: 'We couldn’t refresh your box. It may have changed.',
  addOnsNotLoaded: 'We couldn’t load the add-ons.',
  quantity: 'Quantity',
  outOfRange: 'Please select between {{min}} and {{max}} recipes',
  tooFew: 'Please select at least {{min}} recipes',
} as const;

/**
 * Clipped phrases such as 'Repas non modifié' help French stay within the two lines. With min 3
 * and max 6, outOfRange reads 'Veuillez choisir entre 3 et 6 recettes'.
 */
const fr: Translation<typeof en> = {
  failed: 'Changement non enregistré. Veuillez réessayer.',
  weekClosed: 'Cette boîte ne peut plus être modifiée.',
  itemUnavailable: 'Cet article n’est pas offert en cette quantité.',
  swapFailed: 'Repas non modifié. Votre boîte est inchangée.',
  swapUnfinished: 'Modification incomplète. Vérifiez votre boîte.',
  notLoaded: 'Impossible de charger votre boîte',
  outOfDate: 'Impossible d’actualiser votre boîte. Elle a peut-être changé.',
  addOnsNotLoaded: 'Impossible de charger les produits complémentaires.',
  quantity: 'Quantité',
  outOfRange: 'Veuillez choisir entre {{min}} et {{max}} recettes',
  tooFew: 'Veuillez choisir au moins {{min}} recettes',
};

export const texts: Texts<typeof en> = { en, fr };
