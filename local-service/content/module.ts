import { weeksIn } from '../api/boxes/schedule.ts';
import type { Module } from '../module.ts';
import { answerQuery } from './answerQuery.ts';

/** What the app sends where nothing else is configured. */
const DELIVERY_TOKEN = 'local-content';

/** The headless content service: what its authors wrote, asked for with GraphQL by GET. */
export const contentModule: Module = (server, world) => {
  server.get('/content/graphql', async (c) => {
    if (c.req.header('authorization') !== `Bearer ${DELIVERY_TOKEN}`) {
      const message = 'The access token you sent could not be found or is invalid.';
      return c.json({ errors: [{ message }] }, 401);
    }
    const { origin } = new URL(c.req.url);
    const announced = () => world.scenario.people.flatMap(({ story }) => weeksIn(world, story));
    const query = c.req.query('query') ?? '';
    const answer = await answerQuery(query, world.now(), { origin }, announced);
    return c.json(answer, answer.data === undefined ? 400 : 200);
  });
};
