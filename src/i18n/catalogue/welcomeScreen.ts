import type { French } from '../catalogueTypes';

const en = {
  continue: 'Continue',
  welcome: 'Welcome to Vessimo',
} as const;

const fr: French<typeof en> = {
  continue: 'Continuer',
  welcome: 'Bienvenue chez Vessimo',
};

export const texts = { en, fr };
