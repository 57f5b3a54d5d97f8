import type { French } from '../catalogueTypes';

export const en = {
  title: 'Delete account',
  description: 'Are you sure you want to delete your account for this email?',
} as const;

export const fr: French<typeof en> = {
  title: 'Supprimer le compte',
  description: 'Voulez-vous vraiment supprimer le compte associé à ce courriel?',
};
