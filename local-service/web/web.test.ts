/*
 * Reads the site over HTTP as a browser would, from a service started for each test. One test
 * compares page headings by address and language. The other follows a password reset from the
 * request for the e-mail, through the link in it, to the saved password.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { aService } from '../testing.ts';

test('A page has the words of its link as a title, and any other says that it is empty', async (t) => {
  const { address } = await aService(t);
  const titleOf = async (path: string) =>
    /<h1>(.*)<\/h1>/.exec(await (await fetch(`${address}/web/${path}`)).text())?.[1];

  assert.equal(await titleOf('faq?isMobileApp=true'), 'Questions and answers');
  assert.equal(await titleOf('fr-CA/questions'), 'Questions et réponses');
  assert.equal(await titleOf('fr-CA/policy'), 'Notre politique de confidentialité');
  // "questions" is the French address of the page that is "faq" in English, so each is unknown in
  // the other language.
  assert.equal(await titleOf('questions'), 'There is nothing here yet.');
  assert.equal(await titleOf('fr-CA/faq'), 'Il n’y a encore rien ici.');
});

test('A new password is chosen in the language of the letter, by the rule of the sign-up', async (t) => {
  const { address, send } = await aService(t);
  await fetch(`${address}/identitytoolkit.googleapis.com/v1/accounts:sendOobCode`, {
    method: 'POST',
    headers: { 'x-firebase-locale': 'fr' },
    body: JSON.stringify({ requestType: 'PASSWORD_RESET', email: 'alex@example.com' }),
  });
  const [{ link }] = (await send('GET', '/control/mails')).body;
  assert.match(await (await fetch(link)).text(), /Nouveau mot de passe/);

  const save = async (password: string) =>
    (await fetch(link, { method: 'POST', body: new URLSearchParams({ password }) })).status;
  // The first is too short, and the others have eight characters but lack an uppercase letter, a
  // lowercase letter and a digit, in that order.
  for (const weak of ['abcdef', 'abcdefg1', 'ABCDEFG1', 'Abcdefgh']) {
    assert.equal(await save(weak), 400, weak);
  }
  // The link still works after four refusals. É is the only capital here, so a rule that knew just
  // A to Z would refuse this password.
  assert.equal(await save('Écureuil1'), 200);
});
