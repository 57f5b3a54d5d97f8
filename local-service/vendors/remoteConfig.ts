import { firstDayIn } from '../api/boxes/schedule.ts';
import { FREE_DELIVERY_FROM } from '../api/pricing/fees.ts';
import { weekNumberOf } from '../calendar.ts';
import type { Module } from '../module.ts';
import { records, type World } from '../world.ts';

/** From this week on the menu comes from the current search index; 0 says that it always has. */
function firstCurrentWeek(world: World): number {
  const { menu, people } = world.scenario;
  if (menu?.generation !== 'older') return 0;
  return weekNumberOf(firstDayIn(world, people[0]?.story ?? {})) + 1;
}

/** The values that the app reads at its start, each as a text. */
export const remoteValues = records((world): Record<string, string> => ({
  banner_size: '1',
  ada_enabled: '0',
  delete_account_setting: '1',
  atc_speed: '0',
  min_basket_threshold: String(FREE_DELIVERY_FROM / 100),
  use_algolia_v3_index: String(firstCurrentWeek(world)),
  rewards_program: '1',
  mobile_cancellation_enabled: '1',
  incremental_price_per_serving: '0',
  enable_protein_overlay: '1',
  delivery_fee_progress_enabled: '1',
  ...world.scenario.remoteValues,
}));

export const remoteConfigModule: Module = (server, world) => {
  server.get('/remote-config', (c) => c.json(remoteValues(world)));
};
