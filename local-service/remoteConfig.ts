import type { Module } from './module.ts';
import { records } from './world.ts';

/** The values that the app reads at its start, each as a text. */
export const remoteValues = records((): Record<string, string> => ({
  banner_size: '1',
  ada_enabled: '0',
  delete_account_setting: '1',
  atc_speed: '0',
  min_basket_threshold: '45',
  use_algolia_v3_index: '0',
  rewards_program: '1',
  mobile_cancellation_enabled: '1',
  incremental_price_per_serving: '0',
  enable_protein_overlay: '1',
  delivery_fee_progress_enabled: '1',
}));

export const remoteConfigModule: Module = (server, world) => {
  server.get('/remote-config', (c) => c.json(remoteValues(world)));
};
