import { html } from 'hono/html';
import { HTTPException } from 'hono/http-exception';

import { resetPassword } from '../vendors/identity/passwords.ts';
import type { Module } from '../module.ts';
import { page } from './page.ts';

/** Where the link of a reset e-mail leads. */
export const newPasswordModule: Module = (server, world) => {
  server.get('/web/new-password', (c) =>
    c.html(
      page(
        c,
        'Choose a new password',
        html`<form method="post">
          <input type="hidden" name="code" value="${c.req.query('code') ?? ''}" />
          <label>
            New password
            <input type="password" name="password" minlength="6" autocomplete="new-password" />
          </label>
          <button>Save</button>
        </form>`,
      ),
    ),
  );

  server.post('/web/new-password', async (c) => {
    const sent = new URLSearchParams(await c.req.text());
    try {
      resetPassword(world, sent.get('code') ?? '', sent.get('password') ?? '');
    } catch (error) {
      if (!(error instanceof HTTPException)) throw error;
      return c.html(
        page(
          c,
          'That did not work',
          html`<p>The link was used before, or the password is short.</p>`,
        ),
        400,
      );
    }
    return c.html(page(c, 'Done', html`<p>You can sign in with your new password.</p>`));
  });
};
