import type { Texts, Translation } from '../catalogueTypes';

const en = {
  title: 'Share with friends',
  subtitle: 'Referral Program',
} as const;

const fr: Translation<typeof en> = {
  title: 'Partager avec des amis',
  subtitle: 'Programme de parrainage',
};

export const texts: Texts<typeof en> = { en, fr };
