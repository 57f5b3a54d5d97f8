/*
 * Tells on which days a postal code can get a delivery. Both routes pass their code through
 * servedArea first, so days are worked out only for an area that has some.
 */
import { weekOf } from '../../calendar.ts';
import { refusal } from '../../http/refusal.ts';
import type { Module } from '../../module.ts';
import { areaOf, earliestDay, isServed, notServed, openDays, type Area } from './areas.ts';

/** When a postal code can get its first delivery. */
export const deliveryModule: Module = (server, world) => {
  server.get('/api/delivery/earliest-date', (c) => {
    const served = servedArea(c.req.query('postal_code'));
    return c.json({
      province_code: served.provinceCode,
      available_delivery_days: served.deliveryDays,
      earliest_delivery_date: earliestDay(served, world.now()),
    });
  });

  server.get('/api/delivery/available-cycles/v2/:postalCode', (c) => {
    const days = openDays(servedArea(c.req.param('postalCode')), world.now());
    return c.json(days.map((day) => ({ delivery_date: day, week_number_date: weekOf(day) })));
  });
};

/**
 * A well-formed code can still be refused: "X0A" finds an area, but one without delivery days, and
 * gets the same 400 as a code that finds none.
 */
function servedArea(postalCode = ''): Area {
  const area = areaOf(postalCode.trim());
  if (!isServed(area)) throw refusal(400, notServed);
  return area;
}
