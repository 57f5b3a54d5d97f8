import type { Context } from 'hono';

import { refusal } from './refusal.ts';

export type Fields = Record<string, unknown>;

export const isFields = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export function parseJson(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

/** The fields of a JSON body; anything else is refused. */
export async function readFields(c: Context): Promise<Fields> {
  const body = parseJson(await c.req.text());
  if (!isFields(body)) throw refusal(400);
  return body;
}

/** A text that the request may leave out. Another kind of value is refused. */
export function optionalText(fields: Fields, name: string): string | undefined {
  const value = fields[name] ?? undefined;
  if (value !== undefined && typeof value !== 'string') throw refusal(400);
  return value?.trim();
}

/** A text that has to be there. */
export function requiredText(fields: Fields, name: string): string {
  const value = optionalText(fields, name);
  if (!value) throw refusal(400);
  return value;
}
