import { optionalText, readFields, requiredText } from '../../http/bodies.ts';
import { refusal } from '../../http/refusal.ts';
import type { Module } from '../../module.ts';
import { records } from '../../world.ts';

type Lead = { id: number; email: string; fsa: string; language: string; metadata: unknown };

/** People who want to hear when ready-to-eat meals come to their area. */
export const waitlist = records((): Lead[] => []);

export const waitlistModule: Module = (server, world) => {
  // Asking twice for the same area gives no second place on the list.
  server.post('/api/user/lead', async (c) => {
    const sent = await readFields(c);
    const email = requiredText(sent, 'email').trim().toLowerCase();
    if (!/^\S+@\S+\.\S+$/.test(email)) throw refusal(400);
    const fsa = (optionalText(sent, 'fsa') ?? '').toUpperCase();
    const known = waitlist(world).find((lead) => lead.email === email && lead.fsa === fsa);
    if (known) return c.json(known);
    const language = optionalText(sent, 'language') ?? 'en';
    const lead = { id: world.nextId(), email, fsa, language, metadata: sent.metadata };
    waitlist(world).push(lead);
    return c.json(lead, 201);
  });
};
