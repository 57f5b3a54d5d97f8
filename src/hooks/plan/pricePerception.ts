import { remoteConfigKeys } from '@/state/remoteConfig/keys';
import { useRemoteConfigValue } from '../remoteConfig';

/** Whether bills break the meals down by plan: in the cart at 1, at checkout at anything but 0. */
export const usePricePerception = (): number =>
  useRemoteConfigValue(remoteConfigKeys.INCREMENTAL_PRICE_PER_SERVING);
