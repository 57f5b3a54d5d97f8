/*
 * Holds the wording of the sign-up form: the password rules, the field prompts, the errors and the
 * consent line. The rules are only described here, so a change to the real check, such as the
 * minimum of 8 characters, has to be repeated in both languages.
 */
import type { Texts, Translation } from '../catalogueTypes';

/**
 * The two conditions texts are joined with the names of the policies, as in 'By continuing, you
 * agree to our ', terms, ' and ', policy. Their outer spaces are part of the sentence and must
 * stay. The policyConditions text says it as one whole sentence instead, with nothing to insert.
 * The repeated password has two names, confirmPassword among the placeholders and confirmPwd among
 * the errors.
 */
const en = {
  heading: 'Create your account',
  or: 'or',
  hide: 'Hide',
  show: 'Show',
  form: {
    validate: {
      condition_1: 'At least one uppercase letter',
      condition_2: 'At least one lowercase letter',
      condition_3: 'At least one number',
      condition_4: 'Minimum 8 characters',
    },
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
      confirmPassword: 'Confirm your password',
    },
    errors: {
      email: 'Email is required',
      password: 'Password is required',
      confirmPwd: 'Confirm Password is required',
      passwordNotMatching: 'Both passwords must be identical',
      genericError: 'Please enter a valid email id',
      existingEmail: 'This email has been already registered with us',
    },
    policyConditions:
      'By creating an account, you accept our terms of service and our privacy policy.',
  },
} as const;

const fr: Translation<typeof en> = {
  heading: 'Créez votre compte',
  or: 'ou',
  hide: 'Masquer',
  show: 'Afficher',
  form: {
    validate: {
      condition_1: 'Au moins une lettre majuscule',
      condition_2: 'Au moins une lettre minuscule',
      condition_3: 'Au moins un chiffre',
      condition_4: 'Minimum de 8 caractères',
    },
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
      confirmPassword: 'Confirmez votre mot de passe',
    },
    errors: {
      email: 'Adresse courriel requise',
      password: 'Mot de passe requis ',
      confirmPwd: 'Confirmation du mot de passe requise',
      passwordNotMatching: 'Les deux mots de passe doivent être identiques',
      genericError: 'Veuillez entrer une adresse courriel valide',
      existingEmail: 'Cette adresse courriel est déjà associée à un compte',
    },
    policyConditions:
      "En créant un compte, vous acceptez nos conditions d'utilisation et notre politique de confidentialité.",
  },
};

export const texts: Texts<typeof en> = { en, fr };
