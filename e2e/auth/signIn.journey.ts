/*
 * Covers logging in with a password when something goes wrong first: a mistyped password, a lost
 * network and a forgotten password. Each journey ends with a login that works, recognised by the
 * password field going away.
 */
import assert from 'node:assert/strict';

import { journey } from '../kit/journey.ts';
import { placeOf } from '../kit/place.ts';

// What a small phone shows of the page above its keyboard.
const window = { width: 320, height: 330 };

journey('a guest mistypes the password, then gets home', { window }, async (tools) => {
  const { page, press, types, sees, missesSight, service } = tools;
  await press('Log in');
  await types('Enter your email', 'alex@example.com');
  await types('Enter your password', 'dinner-at-seven');
  const field = page.getByLabel('Enter your password');
  // Measured before sending, so the comparison below shows that the error message does not push
  // the field away.
  const before = await placeOf(field);
  await page.keyboard.press('Enter');
  await sees('The email and password entered don’t match.');
  assert.deepEqual(await placeOf(field), before);
  await types('Enter your password', 'dinner-at-six');
  await press('Log in');
  await missesSight('Enter your password');
  await missesSight('Sign up');
  // One request for the wrong password and one for the right one; a press that sent twice would
  // make it more.
  assert.equal((await service.requests('*signInWithPassword')).length, 2);
});

journey('without a network one is told, and it works when that is back', {}, async (tools) => {
  const { page, press, types, sees, missesSight } = tools;
  await press('Log in');
  await types('Enter your email', 'alex@example.com');
  await types('Enter your password', 'dinner-at-six');
  // The network goes only after the form is filled in, so the login request is what fails. What
  // was typed must survive, as the second press types nothing again.
  await page.context().setOffline(true);
  await press('Log in');
  await sees('A problem occurred, please try again');
  await page.context().setOffline(false);
  await press('Log in');
  await missesSight('Enter your password');
});

journey('a forgotten password is replaced, and the new one logs in', {}, async (tools) => {
  const { page, press, types, sees, missesSight, service } = tools;
  await press('Log in');
  await press('Forgot password?');
  await types('Enter your email', 'alex@example.com');
  await press('Send reset email');
  await sees('Email Sent');

  const [mail] = await service.control('GET', 'mails');
  // The link opens in a second page of the same browser context, which leaves the app waiting
  // where it was.
  const mailbox = await page.context().newPage();
  await mailbox.goto(mail.link);
  await mailbox.getByLabel(/password/i).fill('Supper-at-7');
  await press(mailbox.getByRole('button'));
  await mailbox.getByText('You can log in with your new password.').waitFor();
  await mailbox.close();

  await press('Back to log in');
  await types('Enter your email', 'alex@example.com');
  await types('Enter your password', 'Supper-at-7');
  await press('Log in');
  await missesSight('Enter your password');
});
