import type { French } from '../catalogueTypes';

const en = {
  error: 'Oops, something went wrong.',
  about: '{{subject}}: {{text}}',
} as const;

const fr: French<typeof en> = {
  error: 'Oups, une erreur s’est produite.',
  about: '{{subject}} : {{text}}',
};

export const texts = { en, fr };
