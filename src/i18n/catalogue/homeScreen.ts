import type { French } from '../catalogueTypes';

const en = {
  greeting: 'Hi {{name}}',
  creditAmount: 'You have {{amount}} credits',
  notUpToDate: 'Not up to date',
  noDeliveries: 'No deliveries are planned at the moment.',
} as const;

const fr: French<typeof en> = {
  greeting: 'Bonjour {{name}}',
  creditAmount: 'Vous avez un crédit de {{amount}}',
  notUpToDate: 'Pas à jour',
  noDeliveries: 'Aucune livraison n’est prévue pour le moment.',
};

export const texts = { en, fr };
