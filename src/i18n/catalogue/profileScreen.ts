import type { French } from '../catalogueTypes';

const en = {
  pageTitle: 'Your Account',
  storeCredit: 'Store Credit: {{amount}}',
  buttonCTA: 'Logout',
  appName: 'Vessimo',
  earnCredits: 'Earn Credits',
  title: {
    profile: 'Profile',
    wallet: 'Wallet',
    payment: 'Payment',
    pastDeliveries: 'Past deliveries',
    subscriptions: 'Subscriptions',
    settings: 'Settings',
    support: 'Support',
    giftcard: 'Redeem a gift card',
  },
  description: {
    profile: 'Update your profile and delivery information',
    wallet: 'Your benefits in one place',
    payment: 'Manage your credit card info',
    subscriptions: 'View your current subscriptions',
    settings: 'Push notifications',
    support: 'Chat with our support expert',
  },
} as const;

const fr: French<typeof en> = {
  pageTitle: 'Votre compte',
  storeCredit: 'Crédit En Magasin: {{amount}}',
  buttonCTA: 'Déconnexion',
  appName: 'Marché Vessimo',
  earnCredits: 'Obtenir des crédits',
  title: {
    profile: 'Profil',
    wallet: 'Portefeuille',
    payment: 'Paiement',
    pastDeliveries: 'Livraisons passées',
    subscriptions: 'Abonnements',
    settings: 'Paramètres',
    support: 'Soutien',
    giftcard: 'Utiliser une carte-cadeau',
  },
  description: {
    profile: 'Mettez à jour votre profil et vos informations de livraison',
    wallet: 'Vos avantages au même endroit',
    payment: 'Gérez les informations de votre carte de crédit',
    subscriptions: 'Consultez vos abonnements actuels',
    settings: 'Notifications',
    support: 'Clavardez avec notre service à la clientèle',
  },
};

export const texts = { en, fr };
