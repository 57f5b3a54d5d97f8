/*
 * Holds the texts for managing a plan in English and French, setting the choice to cancel the
 * subscription beside the milder one of skipping deliveries.
 */
import type { Texts, Translation } from '../catalogueTypes';

/**
 * The description tells the customer what cancelling costs: rewards, referral bonuses and other
 * credits. If that rule changes, the sentence must change in both languages.
 * `pauseDeliveriesButton` goes with `skipDeliveriesDescription`; despite the two verbs in the
 * keys, the wording shown speaks of skipping.
 */
const en = {
  managePlan: 'Manage Plan',
  managePlanDescription:
    'Need to cancel your subscription? No worries. Keep in mind that cancellation removes earned rewards, referral bonuses and other credits.',
  skipDeliveriesDescription:
    'Skipping town or looking for a quick break from your kitchen? You can easily skip your upcoming deliveries without missing a beat.',
  cancelButton: 'Cancel subscription',
  pauseDeliveriesButton: 'Skip my deliveries',
} as const;

/**
 * The French names the same losses as the English, in the same order, so the two can be checked
 * against each other.
 */
const fr: Translation<typeof en> = {
  managePlan: 'Gérer mon plan',
  managePlanDescription:
    'Vous souhaitez annuler votre abonnement? Pas de souci. Sachez toutefois que vous perdrez vos récompenses, vos primes de parrainage et vos autres crédits.',
  skipDeliveriesDescription:
    "Vous partez en voyage ou vous voulez une pause de cuisine? Sautez vos prochaines livraisons en un clin d'œil.",
  cancelButton: "Annuler l'abonnement",
  pauseDeliveriesButton: 'Sauter mes livraisons',
};

export const texts: Texts<typeof en> = { en, fr };
