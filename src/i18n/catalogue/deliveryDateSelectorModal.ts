/*
 * Holds one prompt, in English and French, to choose a delivery day offered at a new address.
 */
import type { Texts, Translation } from '../catalogueTypes';

const en = {
  chooseDeliveryDate: 'Choose a delivery day available for your new location.',
} as const;

const fr: Translation<typeof en> = {
  chooseDeliveryDate: 'Choisissez un jour de livraison offert à votre nouvelle adresse.',
};

export const texts: Texts<typeof en> = { en, fr };
