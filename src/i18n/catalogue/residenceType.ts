import type { Texts, Translation } from '../catalogueTypes';

/** Address forms find the code of a residence by its label, so the labels differ within a language. */
const en = {
  office: 'Office',
  house: 'House',
  apartmentWithDoorman: 'Apartment with doorman that accepts parcels',
  apartmentWithoutDoorman: 'Apartment without doorman',
  'duplex-triplex': 'Duplex/Triplex',
  other: 'Other',
} as const;

const fr: Translation<typeof en> = {
  office: 'Bureau',
  house: 'Maison',
  apartmentWithDoorman: 'Appartement avec portier qui accepte les colis',
  apartmentWithoutDoorman: 'Appartement sans portier',
  'duplex-triplex': 'Duplex/Triplex',
  other: 'Autre',
};

export const texts: Texts<typeof en> = { en, fr };
