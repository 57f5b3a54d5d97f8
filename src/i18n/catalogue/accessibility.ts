/*
 * Holds the spoken labels in English and French, with gaps in double braces for a count, a name or
 * a quantity. The French is typed after the English, so the two are meant to be changed together,
 * and the gaps must keep their names in both.
 */
import type { Texts, Translation } from '../catalogueTypes';

/** What screen readers say for pictures that can be pressed. */
const en = {
  back: 'Back',
  moreInformation: 'More information',
  loading: 'Loading',
  cart: { zero: 'Cart, 0 items', one: 'Cart, {{count}} item', other: 'Cart, {{count}} items' },
  filters: {
    one: 'Filter & Search, {{count}} filter applied',
    other: 'Filter & Search, {{count}} filters applied',
  },
  cartNeedsAttention: 'An item in your cart is out of stock',
  addOne: 'Add one {{name}}',
  removeOne: 'Remove one {{name}}',
  inCart: '{{name}}: {{quantity}} in your cart',
} as const;

/**
 * French uses the singular after zero, hence "0 article" beside the English "0 items".
 */
const fr: Translation<typeof en> = {
  back: 'Retour',
  moreInformation: 'Plus d’informations',
  loading: 'Chargement',
  cart: {
    zero: 'Panier, 0 article',
    one: 'Panier, {{count}} article',
    other: 'Panier, {{count}} articles',
  },
  filters: {
    one: 'Filtrer & Rechercher, {{count}} filtre appliqué',
    other: 'Filtrer & Rechercher, {{count}} filtres appliqués',
  },
  cartNeedsAttention: 'Un article de votre panier est épuisé',
  addOne: 'Ajouter un article : {{name}}',
  removeOne: 'Retirer un article : {{name}}',
  inCart: '{{name}} : {{quantity}} dans votre panier',
};

export const texts: Texts<typeof en> = { en, fr };
