import type { Texts, Translation } from '../catalogueTypes';

/** Address forms find the code of a province by its name, so the names differ within a language. */
const en = {
  AB: 'Alberta',
  BC: 'British Columbia',
  MB: 'Manitoba',
  NB: 'New Brunswick',
  NF: 'Newfoundland and Labrador',
  NS: 'Nova Scotia',
  NU: 'Nunavut',
  NT: 'Northwest Territories',
  ON: 'Ontario',
  PE: 'Prince Edward Island',
  QC: 'Quebec',
  SK: 'Saskatchewan',
  YT: 'Yukon',
} as const;

const fr: Translation<typeof en> = {
  AB: 'Alberta',
  BC: 'Colombie-Britannique',
  MB: 'Manitoba',
  NB: 'Nouveau-Brunswick',
  NF: 'Terre-Neuve-et-Labrador',
  NS: 'Nouvelle-Écosse',
  NU: 'Nunavut',
  NT: 'Territoires du Nord-Ouest',
  ON: 'Ontario',
  PE: 'Île-du-Prince-Édouard',
  QC: 'Québec',
  SK: 'Saskatchewan',
  YT: 'Yukon',
};

export const texts: Texts<typeof en> = { en, fr };
