import type { Texts, Translation } from '../catalogueTypes';

const en = {
  pageTitle: 'Settings',
  cards: {
    notifications: {
      title: 'Push Notifications',
      desc: 'To turn on/off notification, go to app settings on your phone',
    },
    privacy: {
      title: 'Privacy',
      desc: 'Delete your account',
    },
  },
} as const;

const fr: Translation<typeof en> = {
  pageTitle: 'Paramètres',
  cards: {
    notifications: {
      title: 'Notifications',
      desc: 'Gérez-les dans les paramètres de votre téléphone',
    },
    privacy: {
      title: 'Confidentialité',
      desc: 'Supprimer votre compte',
    },
  },
};

export const texts: Texts<typeof en> = { en, fr };
