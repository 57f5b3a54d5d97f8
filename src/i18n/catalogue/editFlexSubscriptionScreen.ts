/*
 * Holds the English and French title of a subscriptions screen.
 */
import type { Texts, Translation } from '../catalogueTypes';

const en = {
  title: 'Subscriptions',
} as const;

const fr: Translation<typeof en> = {
  title: 'Abonnements',
};

export const texts: Texts<typeof en> = { en, fr };
