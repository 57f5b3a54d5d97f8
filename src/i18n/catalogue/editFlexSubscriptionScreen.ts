import type { French } from '../catalogueTypes';

export const en = {
  title: 'Subscriptions',
} as const;

export const fr: French<typeof en> = {
  title: 'Abonnements',
};
