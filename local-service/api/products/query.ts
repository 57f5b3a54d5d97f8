import type { Context } from 'hono';

import { isDay } from '../../calendar.ts';
import { languageOf } from '../../catalogue/words.ts';
import { refusal } from '../../http/refusal.ts';
import type { World } from '../../world.ts';
import { defaultArea } from '../delivery/areas.ts';
import { plans } from '../plans/sizes.ts';

/** The person who asks about products. `plan` is a tag in some requests and a family's code in others. */
export function askerOf(c: Context, world: World) {
  const { locale, plan = '', province } = c.req.query();
  const size = plans.find(({ plan_tag, code }) => plan_tag === plan || code === plan);
  return {
    world,
    language: languageOf(locale ?? c.req.header('accept-language')),
    origin: new URL(c.req.url).origin,
    province: province || defaultArea.provinceCode,
    family: size?.code,
    portions: size?.number_of_portions ?? 2,
  };
}

/** The delivery day that a list is asked for. It may come with a time. */
export function askedDay(c: Context): string {
  const day = c.req.query('deliveryDate')?.slice(0, 10) ?? '';
  if (!isDay(day)) throw refusal(400);
  return day;
}
