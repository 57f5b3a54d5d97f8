import type { French } from '../catalogueTypes';

export const en = {
  title: "This link doesn't work",
  detail: "It may have expired. You'll find everything we offer from the home page.",
  button: 'Go to home page',
} as const;

export const fr: French<typeof en> = {
  title: 'Ce lien ne fonctionne pas',
  detail: "Il est peut-être expiré. Vous trouverez tout ce que nous offrons à partir de l'accueil.",
  button: "Aller à l'accueil",
};
