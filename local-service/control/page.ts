/*
 * Renders the state of the world as one HTML page, with a function for each section. The forms
 * post to the routes of module.ts, and controls.js turns their fields into a JSON body. That
 * script also fetches the page again every two seconds and swaps the parts marked `data-live`
 * whose content differs. It finds them by `id`, so each such part needs one that stays the same.
 * `data-tells` names the message that other pages get after a change.
 */
import { html } from 'hono/html';

import { HABITS, isHabit } from '../habits.ts';
import { faults, type Fault } from '../http/faults.ts';
import { requestLog, type LogEntry } from '../http/log.ts';
import { mails } from '../vendors/mail.ts';
import { scenarios } from '../scenarios/index.ts';
import type { Html } from '../web/page.ts';
import type { World } from '../world.ts';
import { peopleToLogInAs } from './people.ts';

/** The same controls for a person with a browser. `browser/controls.js` sends the forms. */
export const controlPage = (world: World): Html =>
  html`<!doctype html>
    <html lang="en">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width, initial-scale=1" />
        <title>Controls – Vessimo</title>
        <link rel="icon" href="/control/icon.svg" />
        <link rel="stylesheet" href="/control/look.css" />
        <link rel="stylesheet" href="/control/controls.css" />
        <script src="/control/controls.js" type="module"></script>
      </head>
      <body>
        <main>
          <h1><img src="/control/icon.svg" alt="" />Controls</h1>
          ${worlds(world)} ${clock(world)} ${whatGoesWrong(world)} ${habits(world)}
          ${letters(world)} ${requests(world)}
        </main>
      </body>
    </html>`;

/**
 * The pressed button supplies the body: its name and value become `{"name": "..."}`. The form is
 * live itself, so the pressed state moves to the new scenario at the next refresh.
 */
const worlds = (world: World) =>
  html`<section class="tall">
    <h2>Scenario</h2>
    <form action="/control/scenario" data-tells="scenario" class="choices" id="scenarios" data-live>
      ${scenarios.map(
        ({ name, about }) =>
          html`<button
            name="name"
            value="${name}"
            title="${about}"
            aria-pressed="${String(name === world.scenario.name)}"
          >
            <b>${name}</b><small>${about}</small>
          </button>`,
      )}
    </form>
    <p id="people" data-live>
      ${peopleToLogInAs(world).map(
        ({ email, password }) => html`Log in as <b>${email}</b> with <b>${password}</b>.`,
      )}
    </p>
  </section>`;

/**
 * The buttons carry whole JSON bodies, as "A week later" sends `{"forward": {"days": 7}}`, while
 * the date field sends `{"now": "..."}`. Only the paragraph with the time is live; were the second
 * form live too, a refresh could wipe a half-chosen date.
 */
const clock = (world: World) =>
  html`<section>
    <h2>Clock</h2>
    <p class="time" id="time" data-live>
      ${world.now().toLocaleString('en-CA', { dateStyle: 'full', timeStyle: 'short' })}
    </p>
    <form action="/control/clock" data-tells="clock">
      <button name="json" value='{"forward": {"hours": 1}}'>An hour later</button>
      <button name="json" value='{"forward": {"days": 1}}'>A day later</button>
      <button name="json" value='{"forward": {"days": 7}}'>A week later</button>
      <button data-method="DELETE">Back to today</button>
    </form>
    <form action="/control/clock" data-tells="clock">
      <input type="datetime-local" name="now" aria-label="Date and time" required />
      <button>Set</button>
    </form>
  </section>`;

/**
 * Each effect is a fault without its path, which the form adds from its own field.
 */
const effects: [words: string, effect: Omit<Fault, 'path'>][] = [
  ['fails with 500', { status: 500 }],
  ['is refused with 400', { status: 400 }],
  ['is answered after 3 seconds', { delay: 3000 }],
  ['is never answered', { answer: 'none' }],
  ['is cut off', { answer: 'closed' }],
  ['gets broken JSON', { answer: 'broken' }],
  ['gets a web page', { answer: 'page' }],
  ['is carried out, but its answer is lost', { answer: 'lost' }],
];

const whatGoesWrong = (world: World) =>
  html`<section>
    <h2>What goes wrong</h2>
    <div id="faults" data-live>
      <ul>
        ${faults(world).map(
          ({ path, ...effect }) =>
            html`<li><b>${path}</b> <small>${JSON.stringify(effect)}</small></li>`,
        )}
      </ul>
      ${
        faults(world).length > 0 &&
        html`<form action="/control/faults">
          <button data-method="DELETE">All is well again</button>
        </form>`
      }
    </div>
    <form action="/control/faults">
      <input name="path" value="/api/*" aria-label="Path" required />
      <select name="json" aria-label="What happens">
        ${effects.map(
          ([words, effect]) => html`<option value="${JSON.stringify(effect)}">${words}</option>`,
        )}
      </select>
      <select name="json" aria-label="How often">
        <option value="{}">always</option>
        <option value='{"times": 1}'>once</option>
        <option value='{"times": 3}'>three times</option>
      </select>
      <button>Add</button>
    </form>
  </section>`;

/**
 * Each button holds the opposite of the present state: for a habit that is on it sends false. The
 * live form has to be drawn again after a press, or the same button would send the same value
 * twice.
 */
const habits = (world: World) =>
  html`<section>
    <h2>Habits of other services</h2>
    <form action="/control/habits" class="choices" id="habits" data-live>
      ${Object.entries(HABITS).map(([name, about]) => {
        const isOn = isHabit(name) && world.habits.has(name);
        return html`<button
          name="json"
          value="${JSON.stringify({ [name]: !isOn })}"
          aria-pressed="${String(isOn)}"
        >
          <b>${name}</b><small>${about}</small>
        </button>`;
      })}
    </form>
  </section>`;

/**
 * A mail without a link shows its text alone.
 */
const letters = (world: World) =>
  html`<section>
    <h2>E-mails</h2>
    <ul id="mails" data-live>
      ${mails(world).map(
        ({ to, subject, text, link }) =>
          html`<li>
            <b>${subject}</b> <small>to ${to}</small>
            <p>${text} ${link && html`<a href="${link}">${link}</a>`}</p>
          </li>`,
      )}
      ${mails(world).length === 0 && html`<li>None yet.</li>`}
    </ul>
  </section>`;

/**
 * `slice` makes a copy, so `reverse` leaves the log itself in order. Of 100 requests this shows
 * the 100th first and the 71st last.
 */
const requests = (world: World) =>
  html`<section class="wide">
    <h2>The last requests (<a href="/control/log">all, in full</a>)</h2>
    <div class="scroll">
      <table id="requests" data-live>
        ${requestLog(world).slice(-30).reverse().map(request)}
      </table>
    </div>
  </section>`;

/**
 * A request without a status yet shows "…" and counts as 0, so it is not marked as failed; 400 and
 * above are.
 */
const request = ({ at, method, path, query, status }: LogEntry) => {
  // Long values, such as a whole GraphQL query, are cut to 60 characters to keep the row readable.
  const asked = Object.entries(query).map(([name, value]) => `${name}=${value.slice(0, 60)}`);
  return html`<tr class="${(status ?? 0) >= 400 ? 'failed' : ''}">
    <td>${new Date(at).toLocaleTimeString('en-CA', { hour12: false })}</td>
    <td>${status ?? '…'}</td>
    <td>${method}</td>
    <td>${path} <small>${asked.join(', ')}</small></td>
  </tr>`;
};
