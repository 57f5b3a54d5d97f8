import type { French } from '../catalogueTypes';

export const en = {
  fullName: 'Full name',
  firstName: 'First name',
  lastName: 'Last name',
  phone: 'Phone',
} as const;

export const fr: French<typeof en> = {
  fullName: 'Nom complet',
  firstName: 'Prénom',
  lastName: 'Nom de famille',
  phone: 'Numéro de téléphone',
};
