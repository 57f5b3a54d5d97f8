import type { French } from '../catalogueTypes';

const en = {
  title: 'Share with friends',
  subtitle: 'Referral Program',
} as const;

const fr: French<typeof en> = {
  title: 'Partager avec des amis',
  subtitle: 'Programme de parrainage',
};

export const texts = { en, fr };
