/*
 * Posts to the chat's two routes as the embedded script would, with a new service for each test.
 * Together the tests hold that the customer is found through the token in sensitiveMetaFields, and
 * that a name or token in metaFields changes nothing.
 */
import assert from 'node:assert/strict';
import test from 'node:test';

import { aService } from '../../testing.ts';

test('the assistant greets by the name in the customer’s record', async (t) => {
  const service = await aService(t, { scenario: 'subscriber with three weeks' });
  const { token } = await service.signIn('camille@example.com');
  const greetingFor = async (fields: object) =>
    (await service.send('POST', '/support-chat/start', { handle: 'vessimo', ...fields })).body.text;

  // Kim differs from the name in the record, so the greeting shows which of the two was used.
  const known = { metaFields: { name: 'Kim' }, sensitiveMetaFields: { auth_token: token } };
  assert.equal(await greetingFor(known), 'Hello Camille Roy! How can we help?');
  assert.equal(await greetingFor({ metaFields: { name: 'Kim' } }), 'Hello! How can we help?');
});

test('the assistant opens an account only for a valid token among the sensitive fields', async (t) => {
  const service = await aService(t, { scenario: 'subscriber with three weeks' });
  const { token } = await service.signIn('camille@example.com');
  const replyTo = async (fields: object) => {
    const message = { handle: 'vessimo', text: 'Yes, cancel it', ...fields };
    return (await service.send('POST', '/support-chat/messages', message)).body.text;
  };
  const asItShouldBe = { sensitiveMetaFields: { auth_token: token } };

  assert.match(await replyTo({ metaFields: { auth_token: token } }), /log in first/);
  assert.match(await replyTo({ sensitiveMetaFields: { auth_token: `${token}x` } }), /log in first/);
  // The order counts: the first accepted message cancels the subscription, so the same message
  // then finds none. Had one of the refused messages above cancelled it, this line would already
  // fail.
  assert.match(await replyTo(asItShouldBe), /is cancelled/);
  assert.match(await replyTo(asItShouldBe), /no subscription/);
});
