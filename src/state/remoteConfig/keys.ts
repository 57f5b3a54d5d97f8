import type { RemoteConfigParams } from './reducer';

export const remoteConfigKeys = {
  /** Shows the marketing carousel, in this size. */
  BANNER_SIZE: 'banner_size',
  /** 1 opens the support chat inside the app; anything else opens the support page. */
  ADA_ENABLED: 'ada_enabled',
  DELETE_ACCOUNT_SETTING: 'delete_account_setting',
  ENABLE_FAST_ATC: 'atc_speed',
  ANONYMOUS_LOGIN_ENABLED: 'anonymous_login_enabled',
  OD_TOGGLE: 'od_toggle',
  /** The subtotal in dollars from which delivery is free, for a cart that names none. */
  MIN_BASKET_THRESHOLD: 'min_basket_threshold',
  USE_ALGOLIA_V2_INDEX: 'use_algolia_v2_index',
  /** The first week number that the V3 search index serves. */
  USE_ALGOLIA_V3_INDEX: 'use_algolia_v3_index',
  REWARDS_PROGRAM: 'rewards_program',
  NUDGE_FUNCTIONALITY: 'nudge_functionality',
  MOBILE_CANCELLATION_ENABLED: 'mobile_cancellation_enabled',
  INCREMENTAL_PRICE_PER_SERVING: 'incremental_price_per_serving',
  WALK_THE_STORE_ENABLED: 'walk_the_store_enabled',
  ENABLE_PROTEIN_OVERLAY: 'enable_protein_overlay',
  DELIVERY_FEE_PROGRESS_ENABLED: 'delivery_fee_progress_enabled',
} as const;
export type RemoteConfigKey = (typeof remoteConfigKeys)[keyof typeof remoteConfigKeys];

/** A key that the service did not send reads as 0: the feature is off. */
export const readRemoteNumber = (
  params: RemoteConfigParams | undefined,
  key: RemoteConfigKey,
): number => Number.parseInt(params?.[key]?._value ?? '0', 10);

/** Whether a week is served by the V3 search index. Without a threshold every week is. */
export const checkAlgoliaV3Index = (threshold: unknown, weekNumber: unknown): boolean =>
  !Number(threshold) || !Number(weekNumber) || Number(weekNumber) >= Number(threshold);
