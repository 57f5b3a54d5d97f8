import type { Context } from 'hono';
import { getCookie, setCookie } from 'hono/cookie';
import { html } from 'hono/html';

import { languageOf, words } from '../catalogue/words.ts';
import { accountOfToken } from '../vendors/identity/tokens.ts';
import type { Module } from '../module.ts';
import { page } from './page.ts';
import { webPages } from './pages.ts';

/** The script reads who is there from their cookie, and the chat looks up the rest. */
const chat = (again: string) => html`
  <style>
    body {
      display: flex;
      flex-direction: column;
      box-sizing: border-box;
      height: 100dvh;
    }
    #chat {
      flex: 1;
      min-height: 0;
      margin: 0 -1rem;
    }
    /* A new chat is offered where there is none: it has ended, or could not start. */
    #chat:empty,
    #chat:not(:empty) + p {
      display: none;
    }
  </style>
  <div id="chat"></div>
  <p><a href="">${again}</a></p>
  <script src="/support-chat/embed.js"></script>
  <script>
    adaEmbed.start({
      handle: 'vessimo',
      language: document.documentElement.lang,
      parentElement: 'chat',
      sensitiveMetaFields: { auth_token: /fbtoken=([^;]*)/.exec(document.cookie)[1] },
      conversationEndCallback: () => document.getElementById('chat').replaceChildren(),
    });
  </script>
`;

/** The web site of the service, as far as the app opens its pages. */
export const webModule: Module = (server, world) => {
  const signInFirst = (c: Context) =>
    c.html(page(c, 'Please sign in', html`<p>This page is for customers.</p>`), 401);

  // The entrance for the app: it signs the person in and sends them on to the page they want.
  server.post('/web/webview/:pageId', async (c) => {
    const sent = new URLSearchParams(await c.req.text());
    const token = sent.get('auth_token') ?? '';
    if (!accountOfToken(world, token)) return signInFirst(c);
    const wanted = sent.get('redirect_uri') ?? '/';
    // Only to pages of this site, wherever the form came from.
    const path = URL.parse(wanted, world.origin)?.pathname ?? '/';
    // In the browser build the app's page sets this cookie too, and has to be able to replace it.
    setCookie(c, 'fbtoken', token, { path: '/', sameSite: 'Lax' });
    return c.redirect(`/web${path}`, 303);
  });

  server.get('/web/:language{en|fr}/webchat', (c) => {
    if (!accountOfToken(world, getCookie(c, 'fbtoken') ?? '')) return signInFirst(c);
    return c.html(
      c.req.param('language') === 'fr'
        ? page(c, 'Clavardage', chat('Nouveau clavardage'), 'fr')
        : page(c, 'Chat with us', chat('New chat')),
    );
  });

  server.get('/web/out-of-order', (c) =>
    c.html(page(c, 'Something went wrong', html`<p>Please try again later.</p>`), 500),
  );

  // The app knows one address of each store, and opens it in the phone's own browser.
  server.get('/web/:store{app-store|play-store}', async (c, next) => {
    if (languageOf(c.req.header('accept-language')) !== 'fr') return next();
    return c.redirect(`/web/fr-CA/${c.req.param('store')}`);
  });

  server.get('/web/*', (c) => {
    const [, french, name] = /^\/web\/(fr-CA\/)?(.*)$/.exec(c.req.path) ?? [];
    const language = french ? 'fr' : 'en';
    const found = Object.values(webPages).find(({ address }) => address[language] === name);
    const title = found?.title ?? words('There is nothing here yet.', 'Il n’y a encore rien ici.');
    return c.html(page(c, title[language], html`<p>${found?.text[language]}</p>`, language));
  });
};
