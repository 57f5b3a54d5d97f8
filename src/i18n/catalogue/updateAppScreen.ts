/*
 * Supplies the title, the reason and the button label of a prompt to update the app, in English
 * and French under the same three keys.
 */
import type { Texts, Translation } from '../catalogueTypes';

const en = {
  title: 'Time To Update!',
  description: 'We added lots of new features to make your experience as smooth as possible.',
  btnTxt: 'Update app',
} as const;

const fr: Translation<typeof en> = {
  title: "C'est l'heure de la mise à jour!",
  description:
    'Nous avons ajouté plusieurs nouvelles fonctionnalités pour rendre votre expérience aussi agréable que possible.',
  btnTxt: "Mettre l'application à jour",
};

export const texts: Texts<typeof en> = { en, fr };
