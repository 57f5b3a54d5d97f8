/*
 * Resets a forgotten password by e-mail and holds the rule for new passwords. sendResetMail files
 * the account under a random code and mails a link with that code; resetPassword finds the account
 * by it, sets the password and then removes the code.
 */
import { randomBytes } from 'node:crypto';

import { sendMail } from '../mail.ts';
import { records, type World } from '../../world.ts';
import { accountWithEmail, type Account } from './accounts.ts';
import { identityError } from './errors.ts';

export function checkNewPassword(password: string): void {
  if (!password) throw identityError('MISSING_PASSWORD');
  if (password.length < 6) {
    throw identityError('WEAK_PASSWORD : Password should be at least 6 characters');
  }
}

const RESET_MAILS = {
  en: {
    subject: 'Reset your Vessimo password',
    text: 'Somebody asked for a new password for your account. If it was you, follow the link.',
  },
  fr: {
    subject: 'Réinitialisez votre mot de passe Vessimo',
    text: 'Quelqu’un a demandé un nouveau mot de passe pour votre compte. Si c’était vous, suivez le lien.',
  },
};

const resetCodes = records(() => new Map<string, Account>());

export function sendResetMail(
  world: World,
  email: string,
  language: keyof typeof RESET_MAILS,
): void {
  const account = accountWithEmail(world, email);
  if (!account) throw identityError('EMAIL_NOT_FOUND');
  const code = randomBytes(16).toString('base64url');
  resetCodes(world).set(code, account);
  sendMail(world, {
    to: email,
    ...RESET_MAILS[language],
    link: `${world.origin}/web/new-password?code=${code}&language=${language}`,
  });
}

/** Takes the code of a reset e-mail, which works once. */
export function resetPassword(world: World, code: string, password: string): Account {
  const account = resetCodes(world).get(code);
  if (!account) throw identityError('INVALID_OOB_CODE');
  // Checked before anything changes: a password of 5 characters throws here and leaves the code in
  // place, so the same link can be tried again.
  checkNewPassword(password);
  account.password = password;
  // An account that so far had only google.com gains a second way to sign in; the test keeps a
  // later reset from listing it twice.
  if (!account.providers.includes('password')) account.providers.push('password');
  resetCodes(world).delete(code);
  return account;
}
