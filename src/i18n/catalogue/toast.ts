import type { French } from '../catalogueTypes';

const en = {
  error: 'Oops, something went wrong.',
} as const;

const fr: French<typeof en> = {
  error: 'Oups, une erreur s’est produite.',
};

export const texts = { en, fr };
