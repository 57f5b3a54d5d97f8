/*
 * Holds the English and French wording that explains a customer's discount, and exports both by
 * language. It ranges from short status labels to a detailed view with the amount, the cap, the
 * usage and the deliveries covered. Several texts are templates with named slots, and one of them
 * is made to wrap the result of another.
 */
import type { Texts, Translation } from '../catalogueTypes';

/**
 * Pick the discount line by what is known: percentOff has no cap, capOnly has no amount, and
 * percentOffWithCap needs both. weekWithCap takes a finished label as its week: "Delivery 2" with
 * a cap of $30 gives "Delivery 2 (Up to $30)". Only 1 to 4 exist under weeks; laterWeek builds the
 * rest, so 5 gives "Delivery 5". The \n in used is a real line break within the label.
 */
const en = {
  title: 'Your discount',
  thisWeek: 'This week:',
  pillText: {
    applied: 'Applied',
    available: 'Available',
  },
  couponUsed: 'Coupon used',
  onMeals: 'on meals',
  back: 'Back',
  discount: {
    applied: 'Discount applied this week!',
    available: 'You are eligible!',
  },
  details: 'Details',
  unskipButton: 'Unskip & select meals',
  selectMeals: 'Select meals',
  discountDetails: {
    headerTitle: 'Get {{amount}} off your meals today!',
    headerUsage: '{{used}} out of {{total}} discounts used',
    headerDescription: 'Automatically applied to your weekly order.',
    percentOff: '{{amount}} off',
    percentOffWithCap: '{{amount}} off · Up to {{cap}}',
    capOnly: 'Up to {{cap}}',
    weekWithCap: '{{week}} (Up to {{cap}})',
    title: 'Your discount details',
    howItWorks: 'How it works',
    howItWorksList: {
      automatic:
        'This discount is automatically applied. Simply proceed to choose your meals and enjoy!',
      continueSaving: 'You can continue saving on upcoming deliveries (see below).',
      skipWeek:
        'If you need to skip an upcoming week, no worries! Your discount will automatically be applied to the next order.',
    },
    used: 'Claimed\n {{amount}}',
    weeks: {
      1: 'Delivery 1',
      2: 'Delivery 2',
      3: 'Delivery 3',
      4: 'Delivery 4',
    },
    laterWeek: 'Delivery {{week}}',
  },
} as const;

/**
 * Slots are named, so a translation may move them within the sentence, but their names must stay
 * as in English. The delivery labels say "Boîte" both under weeks and in laterWeek; change them
 * together, or the wording would switch after the fourth delivery.
 */
const fr: Translation<typeof en> = {
  title: 'Votre rabais',
  thisWeek: 'Cette semaine :',
  pillText: {
    applied: 'Appliqué',
    available: 'Disponible',
  },
  couponUsed: 'Coupon utilisé',
  onMeals: 'sur vos repas',
  back: 'Retour',
  discount: {
    applied: 'Rabais appliqué cette semaine!',
    available: 'Vous y avez droit!',
  },
  details: 'Détails',
  unskipButton: 'Commander et choisir les repas',
  selectMeals: 'Choisir les repas',
  discountDetails: {
    headerTitle: 'Obtenez {{amount}} de rabais sur vos repas dès aujourd’hui!',
    headerUsage: '{{used}} rabais utilisés sur {{total}}',
    headerDescription: 'Appliqué automatiquement à votre commande de la semaine.',
    percentOff: '{{amount}} de rabais',
    percentOffWithCap: '{{amount}} de rabais · Max {{cap}}',
    capOnly: 'Max {{cap}}',
    weekWithCap: '{{week}} (Max {{cap}})',
    title: 'Détails de votre rabais',
    howItWorks: 'Comment ça fonctionne',
    howItWorksList: {
      automatic:
        "Ce rabais s'applique automatiquement. Vous n'avez qu'à choisir vos repas et à vous régaler!",
      continueSaving:
        "Vous continuerez d'économiser sur vos prochaines livraisons (voir ci-dessous).",
      skipWeek:
        "Vous devez sauter une semaine? Pas de souci! Votre rabais s'appliquera automatiquement à la commande suivante.",
    },
    used: 'Réclamé \n {{amount}}',
    weeks: {
      1: 'Boîte 1',
      2: 'Boîte 2',
      3: 'Boîte 3',
      4: 'Boîte 4',
    },
    laterWeek: 'Boîte {{week}}',
  },
};

export const texts: Texts<typeof en> = { en, fr };
