import type { French } from '../catalogueTypes';

const en = {
  title: 'Delete account',
  description: 'Are you sure you want to delete your account for this email?',
  failure: 'We couldn’t send your request to delete your account. Please try again.',
} as const;

const fr: French<typeof en> = {
  title: 'Supprimer le compte',
  description: 'Voulez-vous vraiment supprimer le compte associé à ce courriel?',
  failure: 'Impossible d’envoyer votre demande de suppression de compte. Veuillez réessayer.',
};

export const texts = { en, fr };
