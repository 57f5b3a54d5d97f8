/*
 * Greets the user and labels the button to go on, in English and French.
 */
import type { Texts, Translation } from '../catalogueTypes';

const en = {
  continue: 'Continue',
  welcome: 'Welcome to Vessimo',
} as const;

const fr: Translation<typeof en> = {
  continue: 'Continuer',
  welcome: 'Bienvenue chez Vessimo',
};

export const texts: Texts<typeof en> = { en, fr };
