/*
 * Holds the wording that reminds a member of unused benefits and credits before they cancel, and
 * suggests skipping deliveries instead.
 */
import type { Texts, Translation } from '../catalogueTypes';

/**
 * No currency sign stands in the text, so the credit value has to bring its own: $10 gives 'You
 * have $10 credit remaining'. Here cancelButton goes on with cancelling, while cta keeps the
 * benefits.
 */
const en = {
  benefits: {
    header: 'You still have member benefits you haven’t used',
    description: 'Try skipping your deliveries to avoid losing your benefits.',
  },
  credits: {
    header: 'You have {{credit}} credit remaining',
    description: 'Don’t forget to use them before cancelling your subscription.',
    cta: 'Keep my benefits',
  },
  help: {
    header: 'Need a hand?',
  },
  toast: 'Your credits have been applied',
  cancelButton: 'No thanks, I prefer to cancel',
} as const;

const fr: Translation<typeof en> = {
  benefits: {
    header: 'Il vous reste des avantages de membre à utiliser',
    description: 'Essayez plutôt de sauter vos livraisons pour ne pas perdre vos avantages.',
  },
  credits: {
    header: 'Il vous reste {{credit}} de crédits',
    description: "N'oubliez pas de les utiliser avant d'annuler votre abonnement.",
    cta: 'Garder mes avantages',
  },
  help: {
    header: "Besoin d'un coup de main?",
  },
  toast: 'Vos crédits ont été appliqués',
  cancelButton: 'Non merci, je préfère annuler',
};

export const texts: Texts<typeof en> = { en, fr };
