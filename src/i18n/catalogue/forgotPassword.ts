/*
 * Holds the English and French wording for requesting a password reset email, and exports both by
 * language.
 */
import type { Texts, Translation } from '../catalogueTypes';

/**
 * sentSubtext is conditional on purpose of meaning: "If that email matches an account" holds true
 * whether or not an account exists, so a rewording should not state that a message was delivered.
 */
const en = {
  submit: 'Send reset email',
  backToLogin: 'Back to log in',
  sent: 'Email Sent',
  sentSubtext: 'If that email matches an account, you will receive password reset instructions',
  errors: {
    emailNotFound: {
      title: 'Please correct the following error(s):',
      desc: "We can't find a user with that e-mail address.",
    },
  },
} as const;

const fr: Translation<typeof en> = {
  submit: 'Envoyer le courriel',
  backToLogin: 'Retour à la connexion',
  sent: 'Courriel envoyé',
  sentSubtext:
    'Si un compte est associé à cette adresse, vous recevrez les instructions pour réinitialiser votre mot de passe',
  errors: {
    emailNotFound: {
      title: "Veuillez corriger l'erreur suivante:",
      desc: "Nous n'avons pas trouvé d'utilisateur correspondant à cette adresse courriel.",
    },
  },
};

export const texts: Texts<typeof en> = { en, fr };
