import { remoteConfigKeys } from '@/state/remoteConfig/keys';
import { useRemoteConfigValue } from '../remoteConfig';

/** Whether bills list the meals by plan: the cart does at 1, the checkout at anything but 0. */
export const usePricePerception = (): number =>
  useRemoteConfigValue(remoteConfigKeys.INCREMENTAL_PRICE_PER_SERVING);
