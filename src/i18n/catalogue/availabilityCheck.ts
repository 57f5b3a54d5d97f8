/*
 * Holds the English and French wording for checking whether a postal code can be delivered to. The
 * blocks follow the customer from entering a code to a yes or a no, and after a no through joining
 * a waitlist and being confirmed on it. Both tables have the same keys, so one key path reaches
 * the same text in either language.
 */
import type { Texts, Translation } from '../catalogueTypes';

/**
 * The failed text sits outside the steps because it answers a check that gave no result: it must
 * not be read as a no, and it lets the customer go on. The blocks section_1 and is_available
 * repeat the postal code labels, so change both together.
 */
const en = {
  section_1: {
    title: 'Let’s check if we deliver to your area',
    enterPostalCode: 'Please enter your postal code',
    postalCode: 'Postal code',
    button: 'Continue',
  },
  is_available: {
    title: 'Good news!',
    description: 'We deliver to your area',
    enterPostalCode: 'Please enter your postal code',
    postalCode: 'Postal code',
    button: 'Continue',
  },
  not_available: {
    title: 'Vozu & Vuz isn’t available in your area yet.',
    description: 'In the meantime, try our Ready-to-Cook meals for a quick and easy alternative.',
    viewPlans: 'View plans',
    button: 'Join the waitlist',
  },
  get_notified_first: {
    title: 'Get Notified First',
    description: 'Join the waitlist and we’ll let you know when Vozu & Vuz is available',
    emailAddress: 'Email address',
    joinWaitlist: 'Join the waitlist',
    remindMeLater: 'Remind me later',
  },
  on_the_list: {
    title: 'You’re on the list!',
    description: 'Thanks! We’ll let you know as soon as Vozu & Vuz is available in your area.',
    button: 'Got it',
  },
  failed: 'We couldn’t check this postal code. You can try again or go on for now.',
} as const;

/**
 * French replaces the English brand name with a descriptive product name, so the name is part of
 * the sentences and not a value to fill in.
 */
const fr: Translation<typeof en> = {
  section_1: {
    title: 'Vérifions si nous livrons dans votre secteur',
    enterPostalCode: 'Veuillez entrer votre code postal',
    postalCode: 'Code postal',
    button: 'Continuer',
  },
  is_available: {
    title: 'Bonne nouvelle!',
    description: 'Nous livrons dans votre secteur',
    enterPostalCode: 'Veuillez entrer votre code postal',
    postalCode: 'Code postal',
    button: 'Continuer',
  },
  not_available: {
    title: "Prêt-à-manger n'est pas encore offert dans votre secteur.",
    description: 'En attendant, essayez nos repas Prêt-à-cuisine, une option simple et rapide.',
    viewPlans: 'Voir les plans',
    button: "M'inscrire à la liste d'attente",
  },
  get_notified_first: {
    title: 'Soyez parmi les premiers avertis',
    description:
      "Inscrivez-vous à la liste d'attente et nous vous écrirons dès que Prêt-à-manger sera offert.",
    emailAddress: 'Adresse courriel',
    joinWaitlist: "M'inscrire à la liste d'attente",
    remindMeLater: 'Me le rappeler plus tard',
  },
  on_the_list: {
    title: 'Vous êtes sur la liste!',
    description: 'Merci! Nous vous écrirons dès que Prêt-à-manger sera offert dans votre secteur.',
    button: 'Compris',
  },
  failed: 'Impossible de vérifier ce code postal. Réessayez ou continuez pour l’instant.',
};

export const texts: Texts<typeof en> = { en, fr };
