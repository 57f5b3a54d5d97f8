/*
 * Hands out the search key for one delivery day, which the request carries inside userAttributes.
 * Whatever isDay does not accept is refused with 400, so keyOf only ever receives a day.
 */
import { isDay } from '../../calendar.ts';
import { isFields, readFields, requiredText } from '../../http/bodies.ts';
import { refusal } from '../../http/refusal.ts';
import type { Module } from '../../module.ts';
import { keyOf } from '../../vendors/search/keys.ts';

export const searchKeyModule: Module = (server) => {
  server.post('/api/algolia/search-key', async (c) => {
    const { userAttributes } = await readFields(c);
    const day = isFields(userAttributes) ? requiredText(userAttributes, 'deliveryDate') : '';
    if (!isDay(day)) throw refusal(400);
    return c.json({ data: { searchKey: keyOf(day) } });
  });
};
