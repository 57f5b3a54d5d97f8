import type { French } from '../catalogueTypes';

export const en = {
  chooseDeliveryDate: 'Choose a delivery day available for your new location.',
} as const;

export const fr: French<typeof en> = {
  chooseDeliveryDate: 'Choisissez un jour de livraison offert à votre nouvelle adresse.',
};
