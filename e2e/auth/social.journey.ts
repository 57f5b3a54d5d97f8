/*
 * Logs in through Google, Facebook and Apple and counts how often a customer record is created. A
 * newcomer must get exactly one, also after cancelling or after a failure, and a returning
 * customer none. The email address found on the phone shows that the record has arrived, so the
 * count is taken after that.
 */
import assert from 'node:assert/strict';

import { journey } from '../kit/journey.ts';
import { phoneOf } from '../kit/phone.ts';
import type { Service } from '../kit/service.ts';

/**
 * Reading and creating a record share one path, so the method tells them apart.
 */
const recordsMade = async (service: Service) =>
  (await service.requests('/api/user')).filter(({ method }) => method === 'POST').length;

/** Each provider offers somebody whom the service does not know yet. */
const newcomers = { Google: 'Noor', Facebook: 'Leo', Apple: 'Mina' };

for (const [provider, newcomer] of Object.entries(newcomers)) {
  journey(
    `${provider} brings a new customer, who hesitates and gets one record`,
    { platform: 'ios' },
    async ({ page, press, sees, missesSight, service }) => {
      await press('Log in');
      await press(provider);
      // The first attempt is broken off, and the count below shows that it left no second record
      // behind.
      await press('Cancel');
      await sees('A problem occurred, please try again');

      await press(provider);
      await press(new RegExp(newcomer));
      await phoneOf(page).keeps(`${newcomer.toLowerCase()}@example.com`);
      await missesSight('Sign up');
      assert.equal(await recordsMade(service), 1);
    },
  );
}

journey('Google brings a customer back, who keeps their record', {}, async (tools) => {
  const { page, press, missesSight, service } = tools;
  await press('Log in');
  await press('Google');
  await press(/Alex/);
  await phoneOf(page).keeps('alex@example.com');
  await missesSight('Sign up');
  assert.equal(await recordsMade(service), 0);
});

journey(
  'a newcomer whose token can’t be renewed is told, and gets her record later',
  {},
  async (tools) => {
    const { page, press, sees, service } = tools;
    await service.answered('/api/user');
    // With the token refused, no attempt to create a record may reach the service, hence the count
    // of 0 before the fault is cleared.
    await service.fail({ path: '*/token', status: 503 });
    await press('Log in');
    await press('Google');
    await press(/Noor/);
    await sees(/A problem occurred|Something went wrong/i);
    assert.equal(await recordsMade(service), 0);

    await service.control('DELETE', 'faults');
    await phoneOf(page).comeBack();
    await phoneOf(page).keeps('noor@example.com');
    assert.equal(await recordsMade(service), 1);
  },
);

journey('a newcomer whose record can’t be made has it made when she asks', {}, async (tools) => {
  const { page, press, missesSight, service } = tools;
  await press('Log in');
  await press('Google');
  // Fails creation alone, so reads on the same path still work. It is set before the account is
  // chosen, since that choice sets the creation off.
  await service.fail({ path: '/api/user', method: 'POST', status: 500 });
  await press(/Noor/);
  await page.getByRole('button', { name: 'Try again' }).waitFor();
  // Cleared before the press, or the new attempt would fail like the first.
  await service.control('DELETE', 'faults');
  await press('Try again');
  await missesSight('Try again');
  await phoneOf(page).keeps('noor@example.com');
});
