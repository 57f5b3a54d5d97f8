/*
 * Takes a French-speaking guest through the ways to log in, on a window so small and with texts so
 * large that a button could end up out of reach. Apple is opened and cancelled, a reset mail is
 * requested, and the password login comes last.
 */
import assert from 'node:assert/strict';

import { journey } from '../kit/journey.ts';

journey(
  'in French, with large texts on a small iPhone, every way in can be reached',
  {
    language: 'fr',
    platform: 'ios',
    fontScale: 1.5,
    // The keyboard takes the rest.
    window: { width: 320, height: 340 },
  },
  async ({ press, types, sees, missesSight, service }) => {
    await press('Se connecter');
    await press('Apple');
    await sees('Se connecter avec Apple');
    await press('Annuler');
    await press('Mot de passe oublié?');
    // Pressed while the address is still empty, which must bring the message and not a mail.
    await press('Envoyer le courriel');
    await sees('Adresse courriel requise');
    // Keyboards put a blank behind the address that they suggest.
    await types('Entrez votre courriel', 'alex@example.com ');
    await press('Envoyer le courriel');
    await sees('Courriel envoyé');
    const [mail] = await service.control('GET', 'mails');
    assert.equal(mail.subject, 'Réinitialisez votre mot de passe Vessimo');
    await press('Retour à la connexion');
    await types('Entrez votre courriel', 'alex@example.com ');
    await types('Entrez votre mot de passe', 'dinner-at-six');
    await press('Se connecter');
    await missesSight('Entrez votre mot de passe');
  },
);
