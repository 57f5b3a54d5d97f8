/*
 * Holds two notices about credit card details, in English and French, for a customer who changes
 * an address.
 */
import type { Texts, Translation } from '../catalogueTypes';

/**
 * The first asks for the card now; the second just warns that the next step may ask for it.
 */
const en = {
  enterCCInfo: 'As a security measure, kindly enter your credit card information.',
  mayNeedToEnterCCInfo:
    'As a security measure, you may need to validate your credit card information in the next step in order to confirm your address change.',
} as const;

const fr: Translation<typeof en> = {
  enterCCInfo: 'Par mesure de sécurité, veuillez entrer les informations de votre carte de crédit.',
  mayNeedToEnterCCInfo:
    "Par mesure de sécurité, vous devrez peut-être valider votre carte de crédit à l'étape suivante pour confirmer votre changement d'adresse.",
};

export const texts: Texts<typeof en> = { en, fr };
