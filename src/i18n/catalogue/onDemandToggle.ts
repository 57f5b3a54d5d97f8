/*
 * Holds the texts for switching between on-demand groceries and the weekly box, in English and
 * French.
 */
import type { Texts, Translation } from '../catalogueTypes';

/**
 * The `alert` keys name the mode just switched to, not the one left: `flex` announces the weekly
 * box. They are the same two keys that `l1List` uses for its categories.
 */
const en = {
  header: 'How would you like to shop?',
  text: 'Groceries on demand',
  alert: {
    onDemand: 'You are now shopping for groceries on demand.',
    flex: 'You are now shopping for your weekly box.',
  },
} as const;

/**
 * `text` has the same wording as the on-demand title in `l1List`, but it is a separate string, so
 * a new name for the service has to be entered in both places.
 */
const fr: Translation<typeof en> = {
  header: 'Comment voulez-vous magasiner?',
  text: 'Épicerie sur demande',
  alert: {
    onDemand: 'Vous magasinez maintenant en épicerie sur demande.',
    flex: 'Vous magasinez maintenant pour votre boîte de la semaine.',
  },
};

export const texts: Texts<typeof en> = { en, fr };
