/*
 * Holds the settings texts on privacy and closing an account, in English and French. The contact
 * address is not written here but taken from `config` when the module loads, so it is changed in
 * one place for both languages.
 */
import { config } from '@/services/config';
import type { Texts, Translation } from '../catalogueTypes';

/**
 * `desc` ends without a full stop because the sentence runs on into `email`.
 * `deleteAccountPending` is worded for a request that has been received, not for an account
 * already deleted.
 */
const en = {
  title: 'Settings',
  areYouSure:
    'Are you sure about cancelling? Keep in mind that you will lose your promotions, credits and rewards.',
  cards: {
    privacy: {
      title: 'Privacy',
      desc: 'To close your account, write to us at',
      email: config.support.cancellationEmail,
      deleteAccount: 'Delete account',
      deleteAccountPending: 'Request to delete account received',
    },
  },
} as const;

/**
 * `email` reads the same setting as in English, since there is one address for both languages;
 * only the sentence leading up to it is translated.
 */
const fr: Translation<typeof en> = {
  title: 'Paramètres',
  areYouSure:
    'Voulez-vous vraiment annuler? Sachez que vous perdrez vos promotions, vos crédits et vos récompenses.',
  cards: {
    privacy: {
      title: 'Confidentialité',
      desc: 'Pour fermer votre compte, écrivez-nous à',
      email: config.support.cancellationEmail,
      deleteAccount: 'Supprimer le compte',
      deleteAccountPending: 'Demande de suppression de compte reçue',
    },
  },
};

export const texts: Texts<typeof en> = { en, fr };
