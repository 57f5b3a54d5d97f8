import type { French } from '../catalogueTypes';

const en = {
  fullName: 'Full name',
  firstName: 'First name',
  lastName: 'Last name',
  phone: 'Phone',
} as const;

const fr: French<typeof en> = {
  fullName: 'Nom complet',
  firstName: 'Prénom',
  lastName: 'Nom de famille',
  phone: 'Numéro de téléphone',
};

export const texts = { en, fr };
