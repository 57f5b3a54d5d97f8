/*
 * Holds the last question before a member unsubscribes, with one button that backs out and one
 * that confirms.
 */
import type { Texts, Translation } from '../catalogueTypes';

/**
 * The subText states that unused benefits remain, so it fits only a member who has some.
 */
const en = {
  areYouSure: 'Are you sure you want to unsubscribe?',
  subText: 'You still have benefits you haven’t used. Keep cooking with us to save even more!',
  changedMyMindCTA: 'I changed my mind',
  cancelSubscriptionCTA: 'Cancel my subscription',
} as const;

const fr: Translation<typeof en> = {
  areYouSure: 'Voulez-vous vraiment vous désabonner?',
  subText:
    'Il vous reste des avantages à utiliser. Continuez de cuisiner avec nous pour économiser encore plus!',
  changedMyMindCTA: "J'ai changé d'avis",
  cancelSubscriptionCTA: 'Annuler mon abonnement',
};

export const texts: Texts<typeof en> = { en, fr };
