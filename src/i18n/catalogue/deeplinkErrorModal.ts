/*
 * Holds the title, explanation and button label shown when a link does not work, in English and
 * French, exported by language.
 */
import type { Texts, Translation } from '../catalogueTypes';

const en = {
  title: "This link doesn't work",
  detail: 'It may have expired. You can start again from the home page.',
  button: 'Go to home page',
} as const;

const fr: Translation<typeof en> = {
  title: 'Ce lien ne fonctionne pas',
  detail: "Il est peut-être expiré. Vous pouvez repartir de l'accueil.",
  button: "Aller à l'accueil",
};

export const texts: Texts<typeof en> = { en, fr };
