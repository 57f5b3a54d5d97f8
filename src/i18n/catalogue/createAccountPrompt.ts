/*
 * Holds the short invitation to create an account, with a title, a reason and the label that calls
 * for action.
 */
import type { Texts, Translation } from '../catalogueTypes';

const en = {
  title: 'Ready to order?',
  description: 'Create your account to choose your meals and your delivery day.',
  ctaText: 'Create account',
} as const;

const fr: Translation<typeof en> = {
  title: 'Envie de commander?',
  description: 'Créez votre compte pour choisir vos repas et votre jour de livraison.',
  ctaText: 'Créer un compte',
};

export const texts: Texts<typeof en> = { en, fr };
