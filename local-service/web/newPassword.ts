/*
 * Lets the reader of a reset e-mail choose a new password: the GET draws the form, and the POST at
 * the same address checks and saves what it sends. The browser and the server apply the same
 * PATTERN. A weak password and a refused code end on one shared page with status 400, a success on
 * a page that says to log in.
 */
import { html } from 'hono/html';
import { HTTPException } from 'hono/http-exception';

import { languageOf, words } from '../catalogue/words.ts';
import { identityError } from '../vendors/identity/errors.ts';
import { resetPassword } from '../vendors/identity/passwords.ts';
import type { Module } from '../module.ts';
import { page } from './page.ts';

/** The rule of the app’s sign-up, in the form in which browsers check a field. */
const PATTERN = '(?=.*\\p{Lu})(?=.*\\p{Ll})(?=.*[0-9]).{8,}';

/**
 * The reason names two causes because both failures land in the same catch below, which doesn't
 * tell them apart.
 */
const TEXTS = {
  title: words('Choose a new password', 'Choisissez un nouveau mot de passe'),
  label: words('New password', 'Nouveau mot de passe'),
  rule: words(
    'At least 8 characters, with an uppercase letter, a lowercase letter and a number.',
    'Au moins 8 caractères, dont une majuscule, une minuscule et un chiffre.',
  ),
  save: words('Save', 'Enregistrer'),
  failed: words('That did not work', 'Ça n’a pas fonctionné'),
  reason: words(
    'The link was used before, or the password is too simple.',
    'Le lien a déjà servi, ou le mot de passe est trop simple.',
  ),
  done: words('Done', 'C’est fait'),
  next: words(
    'You can log in with your new password.',
    'Vous pouvez vous connecter avec votre nouveau mot de passe.',
  ),
};

/** Where the link of a reset e-mail leads, in the language of that e-mail. */
export const newPasswordModule: Module = (server, world) => {
  server.get('/web/new-password', (c) => {
    const language = languageOf(c.req.query('language'));
    const rule = TEXTS.rule[language];
    // Without an action the form posts to the address it was opened at, query included. That is
    // how the code and the language reach the POST handler.
    const form = html`<form method="post">
      <p>
        <label>
          ${TEXTS.label[language]}
          <input
            type="password"
            name="password"
            required
            pattern="${PATTERN}"
            title="${rule}"
            autocomplete="new-password"
          />
        </label>
        <button>${TEXTS.save[language]}</button>
      </p>
      <p>${rule}</p>
    </form>`;
    return c.html(page(c, TEXTS.title[language], form, language));
  });

  server.post('/web/new-password', async (c) => {
    const language = languageOf(c.req.query('language'));
    // A missing field counts as an empty password, which the pattern then refuses.
    const password = new URLSearchParams(await c.req.text()).get('password') ?? '';
    try {
      // A request need not come from the form, so the rule is applied here again. A pattern
      // attribute has to match the whole value, hence ^ and $ here, and browsers compile it with
      // the v flag, which \p{Lu} needs (or u). "Abcdefgh" fails for want of a digit, while
      // "Écureuil1" passes.
      if (!new RegExp(`^${PATTERN}$`, 'v').test(password)) throw identityError('WEAK_PASSWORD');
      // Reached only with a password that fits the rule, so a weak try leaves the code untouched
      // and the same link can be used again.
      resetPassword(world, c.req.query('code') ?? '', password);
    } catch (error) {
      // Only refusals become a page. Any other error is a fault of the program and is passed on.
      if (!(error instanceof HTTPException)) throw error;
      const reason = html`<p>${TEXTS.reason[language]}</p>`;
      return c.html(page(c, TEXTS.failed[language], reason, language), 400);
    }
    return c.html(page(c, TEXTS.done[language], html`<p>${TEXTS.next[language]}</p>`, language));
  });
};
