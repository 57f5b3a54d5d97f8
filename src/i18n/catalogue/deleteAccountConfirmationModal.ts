/*
 * Holds the English and French texts that ask a customer to confirm deleting an account, and
 * exports them by language. The failure text covers a request that could not be sent, so nothing
 * in it may suggest that deletion has begun.
 */
import type { Texts, Translation } from '../catalogueTypes';

const en = {
  title: 'Delete account',
  description: 'Are you sure you want to delete your account for this email?',
  boxesGoOn:
    'This can take up to 30 days. Until then, boxes may still come and be charged. Cancelling your subscription stops them.',
  failure: 'We couldn’t send your request to delete your account. Please try again.',
} as const;

/**
 * boxesGoOn has to keep both facts in any rewording: boxes may still be delivered and charged
 * during the 30 days, and cancelling the subscription stops them.
 */
const fr: Translation<typeof en> = {
  title: 'Supprimer le compte',
  description: 'Voulez-vous vraiment supprimer le compte associé à ce courriel?',
  boxesGoOn:
    'Cela peut prendre jusqu’à 30 jours. D’ici là, des boîtes peuvent encore vous être livrées et facturées. Annulez votre abonnement pour y mettre fin.',
  failure: 'Impossible d’envoyer votre demande de suppression de compte. Veuillez réessayer.',
};

export const texts: Texts<typeof en> = { en, fr };
