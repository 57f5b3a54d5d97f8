/*
 * Holds the age and identity notice for an alcohol order, once per province and once per language.
 * The language picks a table and the province code picks a block in it, with QC asking for 18 and
 * ON for 19.
 */
import type { Texts, Translation } from '../catalogueTypes';

/**
 * Age is the one thing that differs between the two provinces, so a wording change has to be made
 * in both blocks.
 */
const en = {
  QC: {
    title: 'Alcohol delivery',
    subtitle: 'Please meet the courier at the door.',
    body: "You must be 18 or older, sober and at the door to receive your order. If we can't verify your identity, the alcohol goes back with the courier.",
  },
  ON: {
    title: 'Alcohol delivery',
    subtitle: 'Please meet the courier at the door.',
    body: "You must be 19 or older, sober and at the door to receive your order. If we can't verify your identity, the alcohol goes back with the courier.",
  },
} as const;

const fr: Translation<typeof en> = {
  QC: {
    title: "Livraison d'alcool",
    subtitle: 'Veuillez accueillir le livreur à la porte.',
    body: "Vous devez avoir 18 ans ou plus, être sobre et être à la porte pour recevoir votre commande. Si nous ne pouvons pas vérifier votre identité, l'alcool repart avec le livreur.",
  },
  ON: {
    title: "Livraison d'alcool",
    subtitle: 'Veuillez accueillir le livreur à la porte.',
    body: "Vous devez avoir 19 ans ou plus, être sobre et être à la porte pour recevoir votre commande. Si nous ne pouvons pas vérifier votre identité, l'alcool repart avec le livreur.",
  },
};

export const texts: Texts<typeof en> = { en, fr };
