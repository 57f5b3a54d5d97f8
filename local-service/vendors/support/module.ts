/*
 * Serves the chat's embed script and answers its two posts, one that opens a conversation and one
 * for each message. Both posts pass their body through writerOf, so the handle check and the
 * account lookup apply to each alike. Nothing about the writer is kept between requests: each body
 * has to bring handle, language and token again.
 */
import { readFile } from 'node:fs/promises';

import { isFields, readFields, requiredText, type Fields } from '../../http/bodies.ts';
import { refusal } from '../../http/refusal.ts';
import { accountOfToken } from '../identity/tokens.ts';
import type { Module } from '../../module.ts';
import { answer, greet, type Writer } from './assistant.ts';

/**
 * Anything that is not a set of fields counts as an empty one, so reading auth_token from it gives
 * undefined instead of throwing.
 */
const fieldsOf = (value: unknown): Fields => (isFields(value) ? value : {});

/** The chat provider: the script that a page embeds, and the assistant behind it. */
export const supportChatModule: Module = (server, world) => {
  /** Only a token among the sensitive fields opens an account. */
  function writerOf(sent: Fields): Writer {
    if (sent.handle !== 'vessimo') throw refusal(404);
    // String() makes a text even of a missing token, so the lookup gets a string in each case.
    const account = accountOfToken(world, String(fieldsOf(sent.sensitiveMetaFields).auth_token));
    return {
      language: sent.language === 'fr' ? 'fr' : 'en',
      customer: account && world.customers.find(({ firebaseId }) => firebaseId === account.uid),
    };
  }

  server.get('/support-chat/embed.js', async (c) =>
    c.body(await readFile(new URL('embed.js', import.meta.url)), 200, {
      'content-type': 'text/javascript; charset=utf-8',
    }),
  );

  server.post('/support-chat/start', async (c) => c.json(greet(writerOf(await readFields(c)))));

  server.post('/support-chat/messages', async (c) => {
    const sent = await readFields(c);
    // The writer is worked out before the text is checked, so a wrong handle gives 404 even where
    // the text is missing too.
    return c.json(answer(world, writerOf(sent), requiredText(sent, 'text')));
  });
};
