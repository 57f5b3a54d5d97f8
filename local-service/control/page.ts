import type { Context } from 'hono';
import { html } from 'hono/html';

import { mails } from '../mail.ts';
import { scenarios } from '../scenarios.ts';
import { page, type Html } from '../web/page.ts';
import type { World } from '../world.ts';

/** The same controls for a person with a browser. */
export const controlPage = (c: Context, world: World): Html =>
  page(
    c,
    'Local service',
    html`<p>
        It is ${world.now().toString()}. Faults: see <a href="/control/faults">the list</a>,
        requests: see <a href="/control/log">the log</a>.
      </p>
      <h2>Scenario: ${world.scenario.name}</h2>
      ${scenarios.map(
        ({ name, about }) => html`<p><button data-scenario="${name}">${name}</button> ${about}</p>`,
      )}
      <h2>Who can sign in</h2>
      <table>
        ${world.scenario.people.map(
          ({ email, password }) =>
            html`<tr>
              <td>${email}</td>
              <td>${password}</td>
            </tr>`,
        )}
      </table>
      <h2>E-mails</h2>
      ${mails(world).map(
        ({ to, subject, text, link }) =>
          html`<p>
            <b>${subject}</b> (to ${to})<br />${text} <a href="${link ?? '#'}">${link}</a>
          </p>`,
      )}
      <script>
        for (const button of document.querySelectorAll('[data-scenario]')) {
          button.onclick = async () => {
            const body = JSON.stringify({ name: button.dataset.scenario });
            await fetch('/control/scenario', { method: 'POST', body });
            location.reload();
          };
        }
      </script>`,
  );
