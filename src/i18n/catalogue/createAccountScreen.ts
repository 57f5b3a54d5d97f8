import type { French } from '../catalogueTypes';

const en = {
  or: 'or',
  form: {
    conditions: {
      agree: 'By continuing, you agree to our ',
      and: ' and ',
    },
    signup: 'Sign up',
    haveAccountAlready: 'Already have an account?',
    loginHere: 'Log in here',
    placeholders: {
      email: 'Enter your email',
      password: 'Enter your password',
    },
    errors: {
      email: 'Email is required',
      password: 'Password is required',
    },
  },
} as const;

const fr: French<typeof en> = {
  or: 'ou',
  form: {
    conditions: {
      agree: 'En continuant, vous acceptez nos ',
      and: ' et ',
    },
    signup: "S'inscrire",
    haveAccountAlready: 'Vous avez déjà un compte?',
    loginHere: 'Connectez-vous ici',
    placeholders: {
      email: 'Votre courriel',
      password: 'Votre mot de passe',
    },
    errors: {
      email: 'Adresse courriel requise',
      password: 'Mot de passe requis ',
    },
  },
};

export const texts = { en, fr };
