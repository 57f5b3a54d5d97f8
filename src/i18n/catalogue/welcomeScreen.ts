import type { French } from '../catalogueTypes';

export const en = {
  continue: 'Continue',
  welcome: 'Welcome to Vessimo',
} as const;

export const fr: French<typeof en> = {
  continue: 'Continuer',
  welcome: 'Bienvenue chez Vessimo',
};
