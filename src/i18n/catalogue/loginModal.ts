/*
 * Holds the texts of the login form in English and French: the labels, the placeholders and the
 * messages for a login that can't go ahead or has failed. The messages sit together under
 * `errors`, where the key tells which case applies.
 */
import type { Texts, Translation } from '../catalogueTypes';

/**
 * `errors` mixes two shapes. `email` and `pwd` are plain strings for an empty field, while
 * `invalid-credentials` and `generic-error` are objects with a `title` and a `desc`, so a reader
 * must know which kind of key it holds before it shows the value. The hyphenated keys need quotes
 * here and bracket access in code, as in `errors['generic-error']`.
 */
const en = {
  title: 'Log in',
  subTitle: 'Access a more personalized Vessimo experience by signing in.',
  loginBtn: 'Log in',
  emailPlaceholder: 'Enter your email',
  pwdPlaceholder: 'Enter your password',
  errors: {
    email: 'Email is required',
    pwd: 'Password is required',
    'invalid-credentials': {
      title: 'Please correct the following error(s):',
      desc: 'The email and password entered don’t match.',
    },
    'generic-error': {
      title: 'A problem occurred, please try again',
      desc: '',
    },
  },
  notAMember: 'Not a member yet?',
  or: 'or',
  hide: 'Hide',
  show: 'Show',
} as const;

/**
 * The error keys stay in English, hyphens included, since they are identifiers and not text.
 * Strings with a straight apostrophe are in double quotes; those with a typographic one can stay
 * in single quotes.
 */
const fr: Translation<typeof en> = {
  title: 'Connexion',
  subTitle: "Connectez-vous pour profiter d'une expérience Vessimo plus personnalisée.",
  loginBtn: 'Se connecter',
  emailPlaceholder: 'Entrez votre courriel',
  pwdPlaceholder: 'Entrez votre mot de passe',
  errors: {
    email: "L'adresse courriel est requise",
    pwd: 'Le mot de passe est requis',
    'invalid-credentials': {
      title: "Veuillez corriger l'erreur suivante:",
      desc: 'Le nom d’utilisateur et le mot de passe ne correspondent pas.',
    },
    'generic-error': {
      title: 'Un problème est survenu, essayez de nouveau.',
      desc: '',
    },
  },
  notAMember: 'Pas encore membre?',
  or: 'ou',
  hide: 'Masquer',
  show: 'Afficher',
};

export const texts: Texts<typeof en> = { en, fr };
