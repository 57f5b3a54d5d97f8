/*
 * Lets a person or a test read and change the running world through routes below "/control". The
 * handlers share that one world with the rest of the service and with the page from page.ts, so a
 * change shows in the next answer. Bodies go through readFields, and what does not fit is turned
 * away by throwing a refusal. Most changes answer with the state they leave behind.
 */
import { deletionRequests } from '../api/account/users.ts';
import { isHabit } from '../habits.ts';
import { isFields, optionalText, readFields, requiredText, type Fields } from '../http/bodies.ts';
import { faults, matchesPath, readFault } from '../http/faults.ts';
import { requestLog } from '../http/log.ts';
import { waitlist } from '../api/plans/waitlist.ts';
import { refusal } from '../http/refusal.ts';
import { addSocialAccount, isSocialProvider } from '../vendors/identity/social.ts';
import { mails } from '../vendors/mail.ts';
import type { Module } from '../module.ts';
import { remoteValues } from '../vendors/remoteConfig.ts';
import { findScenario, scenarios } from '../scenarios/index.ts';
import type { World } from '../world.ts';
import { liveIn } from './liveIn.ts';
import { controlPage } from './page.ts';
import { peopleToLogInAs } from './people.ts';

/** What people and tests do to the world from outside. See README.md for examples. */
export const controlModule: Module = (server, world) => {
  server.get('/control', (c) => c.html(controlPage(world)));

  server.get('/control/scenario', (c) =>
    c.json({
      name: world.scenario.name,
      all: scenarios.map(({ name, about }) => ({ name, about })),
    }),
  );
  // The name is looked up before the world begins anew, so an unknown one gets a 404 and leaves
  // the current world as it was.
  server.post('/control/scenario', async (c) => {
    const scenario = findScenario(requiredText(await readFields(c), 'name'));
    if (!scenario) throw refusal(404);
    world.begin(scenario);
    return c.json({ name: scenario.name });
  });

  server.get('/control/customers', (c) => c.json(customersOf(world)));

  server.get('/control/clock.js', (c) =>
    c.body(liveIn(world.now()), 200, { 'content-type': 'text/javascript' }),
  );
  server.get('/control/clock', (c) => c.json({ now: world.now() }));
  server.post('/control/clock', async (c) => {
    moveClock(world, await readFields(c));
    return c.json({ now: world.now() });
  });
  server.delete('/control/clock', (c) => {
    world.clock.reset();
    return c.json({ now: world.now() });
  });

  server.get('/control/faults', (c) => c.json(faults(world)));
  server.post('/control/faults', async (c) => {
    const fault = readFault(await readFields(c));
    // Adds to the very list that the GET above and the page read; a copy here would lose the
    // fault.
    faults(world).push(fault);
    return c.json(fault, 201);
  });
  server.delete('/control/faults', (c) => {
    // Empties the shared list in place, so whoever holds it sees it empty too.
    faults(world).length = 0;
    return c.json([]);
  });

  server.get('/control/habits', (c) => c.json([...world.habits]));
  server.post('/control/habits', async (c) => {
    // Names that are not sent keep their state.
    for (const [name, isOn] of Object.entries(await readFields(c))) {
      if (!isHabit(name)) throw refusal(400);
      if (isOn) world.habits.add(name);
      else world.habits.delete(name);
    }
    return c.json([...world.habits]);
  });

  server.get('/control/log', (c) => {
    // Without a path the pattern "*" stands in.
    const pattern = c.req.query('path') ?? '*';
    return c.json(requestLog(world).filter(({ path }) => matchesPath(pattern, path)));
  });
  server.delete('/control/log', (c) => {
    requestLog(world).length = 0;
    return c.json([]);
  });

  server.get('/control/mails', (c) => c.json(mails(world)));
  server.get('/control/waitlist', (c) => c.json(waitlist(world)));

  server.post('/control/social-accounts', async (c) => {
    const sent = await readFields(c);
    if (!isSocialProvider(sent.provider)) throw refusal(400);
    const account = {
      provider: sent.provider,
      email: requiredText(sent, 'email'),
      name: optionalText(sent, 'name') ?? '',
    };
    return c.json(addSocialAccount(world, account), 201);
  });

  server.patch('/control/remote-config', async (c) => {
    for (const [key, value] of Object.entries(await readFields(c))) {
      // Values are kept as text: true becomes "true" and 5 becomes "5".
      remoteValues(world)[key] = String(value);
    }
    return c.json(remoteValues(world));
  });
};

/**
 * The password comes from the people one can log in as, matched by e-mail. For another customer it
 * is undefined, and JSON leaves the field out.
 */
const customersOf = (world: World) =>
  world.customers.map(({ id, email, firstName, lastName }) => ({
    id,
    email,
    password: peopleToLogInAs(world).find((person) => person.email === email)?.password,
    name: `${firstName} ${lastName}`.trim(),
    deletionRequested: deletionRequests(world).has(id),
  }));

const minute = 60_000;

/** `{"now": "2026-05-06T09:00"}` sets the clock, `{"forward": {"days": 7}}` moves it. */
function moveClock(world: World, sent: Fields): void {
  // A `now` wins over a `forward` sent with it.
  const moment = optionalText(sent, 'now');
  if (moment) {
    // A time without an offset is read in the time zone of the process.
    const date = new Date(moment);
    if (Number.isNaN(date.getTime())) throw refusal(400);
    world.clock.set(date);
    return;
  }
  if (!isFields(sent.forward)) throw refusal(400);
  const { days = 0, hours = 0, minutes = 0 } = sent.forward;
  // One day, 2 hours and 30 minutes make 26 * 60 * 60,000 + 30 * 60,000 = 95,400,000 milliseconds.
  const ahead = (Number(days) * 24 + Number(hours)) * 60 * minute + Number(minutes) * minute;
  // Words in place of numbers become NaN and stop here, before they reach the clock.
  if (!Number.isFinite(ahead)) throw refusal(400);
  world.clock.forward(ahead);
}
