import type { Texts, Translation } from '../catalogueTypes';

const en = {
  error: 'Oops, something went wrong.',
  about: '{{subject}}: {{text}}',
} as const;

const fr: Translation<typeof en> = {
  error: 'Oups, une erreur s’est produite.',
  about: '{{subject}} : {{text}}',
};

export const texts: Texts<typeof en> = { en, fr };
