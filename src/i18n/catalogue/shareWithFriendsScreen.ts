import type { French } from '../catalogueTypes';

export const en = {
  title: 'Share with friends',
  subtitle: 'Referral Program',
} as const;

export const fr: French<typeof en> = {
  title: 'Partager avec des amis',
  subtitle: 'Programme de parrainage',
};
