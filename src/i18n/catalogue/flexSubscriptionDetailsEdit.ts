/*
 * Holds the English and French wording for editing a plan's size and delivery day, and exports
 * both by language. The warning about a changed delivery day is one message in three numbered
 * pieces.
 */
import type { Texts, Translation } from '../catalogueTypes';

/**
 * The rescheduleOrderConfirmation pieces are read in order 1, 2, 3, and the first two end in a
 * space so they can be joined directly. sizeMissed needs four values: 5, 3, 4 and 4 say that 5
 * meals for 3 is not offered and 4 for 4 is nearest.
 */
const en = {
  numRecipes: 'Number of recipes per week',
  numServings: 'Number of servings',
  sizeMissed:
    'This plan doesn’t come as {{recipes}} meals for {{servings}} people. The nearest size is {{nearestRecipes}} meals for {{nearestServings}}.',
  rescheduleOrder: 'Confirm delivery day change',
  rescheduleOrderConfirmation_1: 'By changing your delivery day to {{deliveryDay}}, ',
  rescheduleOrderConfirmation_2:
    'your scheduled order for {{currentDeliveryDate}} will be cancelled. ',
  rescheduleOrderConfirmation_3: 'Your next order will be on {{newDeliveryDate}}.',
} as const;

const fr: Translation<typeof en> = {
  numRecipes: 'Nombre de recettes par semaine',
  numServings: 'Nombre de portions',
  sizeMissed:
    'Ce plan n’existe pas en {{recipes}} repas pour {{servings}} personnes. Le format le plus proche : {{nearestRecipes}} repas pour {{nearestServings}}.',
  rescheduleOrder: 'Confirmer le changement de jour de livraison',
  rescheduleOrderConfirmation_1: 'En changeant votre jour de livraison pour {{deliveryDay}}, ',
  rescheduleOrderConfirmation_2: 'votre commande prévue le {{currentDeliveryDate}} sera annulée. ',
  rescheduleOrderConfirmation_3: 'Votre prochaine commande sera le {{newDeliveryDate}}.',
};

export const texts: Texts<typeof en> = { en, fr };
