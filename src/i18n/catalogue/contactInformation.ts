/*
 * Holds the labels for a person's contact details, with the full name as well as its two parts.
 */
import type { Texts, Translation } from '../catalogueTypes';

const en = {
  fullName: 'Full name',
  firstName: 'First name',
  lastName: 'Last name',
  phone: 'Phone',
} as const;

const fr: Translation<typeof en> = {
  fullName: 'Nom complet',
  firstName: 'Prénom',
  lastName: 'Nom de famille',
  phone: 'Numéro de téléphone',
};

export const texts: Texts<typeof en> = { en, fr };
