import type { Context } from 'hono';
import { getCookie, setCookie } from 'hono/cookie';
import { html } from 'hono/html';

import { accountOfToken } from '../vendors/identity/tokens.ts';
import type { Module } from '../module.ts';
import { page } from './page.ts';

/** The web site of the service, as far as the app opens its pages. */
export const webModule: Module = (server, world) => {
  /** Pages for signed-in people know them by a cookie. */
  const reader = (c: Context) => accountOfToken(world, getCookie(c, 'fbtoken') ?? '');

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
    const person = reader(c);
    if (!person) return signInFirst(c);
    const french = c.req.param('language') === 'fr';
    const name = person.displayName ?? person.email ?? '';
    return c.html(
      french
        ? page(
            c,
            'Clavardage',
            html`<p>Bonjour ${name}, comment pouvons-nous vous aider?</p>`,
            'fr',
          )
        : page(c, 'Chat with us', html`<p>Hello ${name}, how can we help?</p>`),
    );
  });

  server.get('/web/partners', (c) =>
    c.html(
      page(
        c,
        'Our partners',
        html`<p><a href="https://example.com/farm">The farm of the month</a></p>
          <p><a href="/web/recipe-cards" target="_blank">Recipe cards, in a new window</a></p>`,
      ),
    ),
  );

  server.get('/web/out-of-order', (c) =>
    c.html(page(c, 'Something went wrong', html`<p>Please try again later.</p>`), 500),
  );

  // Every other page is plain text, named after its address.
  server.get('/web/*', (c) => {
    const words = (c.req.path.split('/').pop() ?? '').replaceAll('-', ' ').trim() || 'welcome';
    const title = words.charAt(0).toUpperCase() + words.slice(1);
    return c.req.path.startsWith('/web/fr-CA/')
      ? c.html(page(c, title, html`<p>Le site Web en dit plus long à ce sujet.</p>`, 'fr'))
      : c.html(page(c, title, html`<p>The web site has more to say about this.</p>`));
  });
};
