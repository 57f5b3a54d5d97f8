/*
 * Labels a profile screen in English and French. The headings of its cards stand under title and
 * the names of the fields under value.
 */
import type { Texts, Translation } from '../catalogueTypes';

/**
 * Email is in both groups, once as a heading and once as a field name, so a new wording has to be
 * made twice. notAvailable stands among the field names but is a text for a value that is absent.
 */
const en = {
  title: 'Profile',
  card: {
    title: {
      profile: 'Profile',
      email: 'Email',
      password: 'Password',
      deliveryAddress: 'Delivery Address',
    },
    value: {
      notAvailable: 'Not available',
      fullName: 'Full name',
      phone: 'Phone',
      email: 'Email',
      address: 'Address',
      typeOfResidence: 'Type of residence',
      deliveryInstructions:
        'Delivery instructions (optional, we may not accommodate all instructions)',
    },
  },
} as const;

const fr: Translation<typeof en> = {
  title: 'Profil',
  card: {
    title: {
      profile: 'Profil',
      email: 'Courriel',
      password: 'Mot de passe',
      deliveryAddress: 'Adresse de livraison',
    },
    value: {
      notAvailable: 'Non disponible',
      fullName: 'Nom complet',
      phone: 'Numéro de téléphone',
      email: 'Courriel',
      address: 'Votre adresse',
      typeOfResidence: 'Type de résidence',
      deliveryInstructions:
        'Instructions de livraison (optionnel, nous ne pouvons pas accommoder toutes les instructions)',
    },
  },
};

export const texts: Texts<typeof en> = { en, fr };
