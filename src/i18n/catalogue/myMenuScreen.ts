/*
 * Holds the menu screen's headings, its notice of a moved delivery date, its holiday label and its
 * empty-week message, in English and French.
 */
import type { Texts, Translation } from '../catalogueTypes';

/**
 * `{{deliveryDate}}` is put into the sentence as it comes, so it has to be formatted for the
 * reader beforehand: "March 5" gives "Delivery is now confirmed for March 5."
 */
const en = {
  anonymousHeading: 'On the menu this week',
  futureDelivery: 'Manage future weeks',
  deliveryDateChanged:
    'Your delivery date has been rescheduled. Delivery is now confirmed for {{deliveryDate}}.',
  holidayText: 'Holiday',
  nothingHere: {
    heading: 'Nothing here this week',
    subheading: 'Have a look at another category or another week.',
  },
} as const;

/**
 * The sentence already has the article in "pour le", so the date put in must not bring its own: "5
 * mars" gives "confirmée pour le 5 mars", while "le 5 mars" would double the article.
 */
const fr: Translation<typeof en> = {
  anonymousHeading: 'Au menu cette semaine',
  futureDelivery: 'Semaines à venir',
  deliveryDateChanged:
    'La date de livraison a été modifiée. La livraison est maintenant confirmée pour le {{deliveryDate}}.',
  holidayText: 'Jour férié',
  nothingHere: {
    heading: 'Rien ici cette semaine',
    subheading: 'Jetez un œil à une autre catégorie ou à une autre semaine.',
  },
};

export const texts: Texts<typeof en> = { en, fr };
