import type { French } from '../catalogueTypes';

export const en = {
  error: 'Oops, something went wrong.',
} as const;

export const fr: French<typeof en> = {
  error: 'Oups, une erreur s’est produite.',
};
