import type { French } from '../catalogueTypes';

const en = {
  title: 'Subscriptions',
} as const;

const fr: French<typeof en> = {
  title: 'Abonnements',
};

export const texts = { en, fr };
