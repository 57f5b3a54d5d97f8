/*
 * Plays the account step of the sign-up where it does not run smoothly: an e-mail that is taken,
 * an answer that is lost, a user record that can't be made or read, and a login by somebody who
 * already subscribes. Each journey passes the questions first. Failures are ordered from the
 * service before the press that is to meet them, and the checks look at the page as well as at the
 * requests that the service received.
 */
import assert from 'node:assert/strict';

import { addressField } from '../address/form.ts';
import { holdBack } from '../kit/holdBack.ts';
import { journey } from '../kit/journey.ts';
import { continues } from './answers.ts';
import { createsAccount, PASSWORD } from './forms.ts';
import { clock, CONTACT, passesQuestions, sentTo } from './stepsKit.ts';

const TAKEN = 'This email has been already registered with us';
const PROBLEM = 'A problem occurred, please try again';
const SETTING_UP = 'Setting up your account…';
/** The request for the record, with or without a query. */
const USER = /\/api\/user(\?|$)/;

journey(
  'an e-mail that is taken, and a password that stays in its form',
  { clock },
  async (tools) => {
    const { page, press, sees, service } = tools;
    await passesQuestions(tools);
    await createsAccount(page, 'alex@example.com');
    await sees(TAKEN);

    await press('Back');
    // Coming back to the form, the e-mail is still there, but the password has to be typed again.
    await continues(tools);
    assert.equal(await addressField(page, 'email').inputValue(), 'alex@example.com');
    assert.equal(await addressField(page, 'password').inputValue(), '');

    // The address ends in a space, and the account has to be made all the same.
    await createsAccount(page, 'kim@example.com ');
    await sees(CONTACT);
    const reports = await service.requests('/reports/*');
    assert.match(JSON.stringify(reports), /email-already-in-use/);
    // Everything the browser stores, and all that went to reports and the API, is joined into one
    // text and searched for the password. The sign-up request itself goes to another path and is
    // not among them.
    const kept = await page.evaluate(() => JSON.stringify([localStorage, sessionStorage]));
    const told = JSON.stringify([reports, await service.requests('/api/*')]);
    assert.equal(`${kept}${told}`.includes(PASSWORD), false);
  },
);

journey('an account whose answer was lost is hers at the next press', { clock }, async (tools) => {
  const { page, press, sees, service } = tools;
  await passesQuestions(tools);
  // The account is made although its answer never arrives. The second press therefore meets an
  // e-mail that is already registered, by herself, and must lead on.
  await service.fail({ path: '*/accounts:signUp', answer: 'lost', times: 1 });
  await createsAccount(page);
  await sees(PROBLEM);
  await press('Sign up');
  await sees(CONTACT);
});

journey(
  'the delivery form waits for the user record, which can be tried again',
  { clock },
  async (tools) => {
    const { page, press, sees, service } = tools;
    await passesQuestions(tools);
    await service.fail({ path: '/api/user', method: 'POST', status: 400, times: 1 });
    // Held back before the account is created; otherwise the answer could come before the waiting
    // text is seen.
    let letItArrive = await holdBack(page, USER);
    await createsAccount(page);
    await sees(SETTING_UP);
    letItArrive();
    await sees('We couldn’t finish setting up your account');
    // Without a user record there must be no delivery form to fill in.
    assert.equal(await addressField(page, 'name').count(), 0);

    // Now it is created, but can't be read.
    await service.fail({ path: '/api/user', method: 'GET', status: 400, times: 1 });
    letItArrive = await holdBack(page, USER);
    await press('Try again');
    await sees(SETTING_UP);
    letItArrive();
    await press('Try again');
    await sees(CONTACT);
    // Two attempts to create, though 'Try again' is pressed twice: the second press only has to
    // read the record that the first one made.
    const creations = await sentTo(service, 'POST', '/api/user');
    assert.deepEqual(
      creations.map(({ status }) => status),
      [400, 201],
    );
  },
);

journey(
  'a subscriber who logs in half-way is led to her boxes',
  { clock, scenario: 'subscriber with three weeks' },
  async (tools) => {
    const { page, press, sees } = tools;
    await passesQuestions(tools);
    await press('Log in here');
    await addressField(page, 'email').fill('camille@example.com');
    await addressField(page, 'password').fill('dinner-at-six');
    await sees('You already have a subscription');
    await press('Go to My Menu');
    await page.getByRole('tab', { name: /My Menu/i, selected: true }).waitFor();
  },
);
