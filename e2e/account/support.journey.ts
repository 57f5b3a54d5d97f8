/*
 * Talks to the support chat from the account and from a delivery. The first journey switches the
 * app's own chat on, queues two failures so that each new try gets one step further, and then
 * reads the messages that the app sends. The second leaves the switch alone and finds the chat of
 * the web site in a frame, where the customer is already known. The third checks the way in from a
 * delivery and the way back.
 */
import assert from 'node:assert/strict';

import { IN_MARCH, open, weekOf } from '../deliveries/places.ts';
import { journey } from '../kit/journey.ts';
import { phoneOf } from '../kit/phone.ts';
import { chatOf, opensCard, SUBSCRIBER } from './accountTab.ts';

/**
 * Runs of letters, digits, `_` and `-` with two dots between them, the shape of a JSON Web Token.
 */
const TOKEN = /eyJ[\w-]+\.[\w-]+\.[\w-]+/;

journey(
  'the chat comes at the third try, and gets each token by the sensitive fields alone',
  SUBSCRIBER,
  async (tools) => {
    const { page, service, press, sees } = tools;
    const chat = chatOf(page);
    const asksForCredit = async () => {
      // Listens from before the press, so that the message cannot slip past.
      const sent = page.waitForRequest('**/support-chat/messages');
      await chat.press('How much credit do I have?');
      return (await sent).postDataJSON();
    };
    await service.control('PATCH', 'remote-config', { ada_enabled: '1' });
    await page.reload();
    await service.fail({ path: '/support-chat/embed.js', status: 503, times: 1 });
    // The first try ends at the script, so this failure is left for the second.
    await service.fail({ path: '/support-chat/start', status: 503, times: 1 });
    await opensCard(tools, /^Support/);
    await press('Try again');
    // Without it the next press could come before the second failure.
    await service.answered('/support-chat/start');
    await press('Try again');
    await chat.says('Hello Camille Roy! How can we help?');

    // Parts the sensitive fields from the rest, which is then searched as a whole for the token.
    // Within this journey `open` is that rest and hides the imported function.
    const { sensitiveMetaFields: first, ...open } = await asksForCredit();
    await chat.says('You have $12.50 of credit.');
    assert.match(first.auth_token, TOKEN);
    assert.partialDeepStrictEqual(open.metaFields, { email: 'camille@example.com', app: true });
    assert.doesNotMatch(JSON.stringify(open), TOKEN);
    assert.doesNotMatch(await page.content(), TOKEN);

    // A refusal makes the app renew its token.
    const before = (await service.requests('/api/v2/ratings')).length;
    await service.fail({ path: '/api/v2/ratings', status: 401, times: 1 });
    await phoneOf(page).comeBack();
    // Two more than before: the refused call and its repetition with the new token.
    await service.answered('/api/v2/ratings', before + 2);
    const { sensitiveMetaFields: second } = await asksForCredit();
    assert.match(second.auth_token, TOKEN);
    assert.notEqual(second.auth_token, first.auth_token);

    await chat.press('End chat');
    await sees('Your Account');
  },
);

journey(
  'with the chat switched off, support is the web site’s, signed in',
  { ...SUBSCRIBER, language: 'fr' },
  async (tools) => {
    const chat = chatOf(tools.page);
    await opensCard(tools, /^Soutien/);
    await chat.press('Combien de crédit me reste-t-il?');
    await chat.says('Vous avez 12,50 $ de crédit.');
    await chat.press('Terminer le clavardage');
    // A chat begun afresh must still know the customer by name.
    await tools.press(tools.page.frameLocator('iframe').getByText('Nouveau clavardage'));
    await chat.says('Bonjour Camille Roy! Comment pouvons-nous vous aider?');
  },
);

journey(
  'the chat opens from "Manage your delivery" too, and leads back to the deliveries',
  { scenario: 'subscriber with three weeks', clock: IN_MARCH },
  async ({ page, logsIn, press, sees }) => {
    await logsIn();
    await open(page, 'Delivery');
    await press(weekOf(page, '2026-03-17').getByRole('button', { name: 'Edit Delivery' }));
    await press('Chat with us');
    await chatOf(page).says('Hello Camille Roy! How can we help?');
    await press('Close');
    await sees('Upcoming Deliveries');
  },
);
