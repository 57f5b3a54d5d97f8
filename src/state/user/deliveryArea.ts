import { bare } from './address';
import type { DeliveryArea } from './types';

/** By bare postal code. A date belongs to the place that it was asked for. */
export type DeliveryAreas = Readonly<Record<string, DeliveryArea>>;

interface Holder {
  deliveryAreas?: DeliveryAreas;
}

const UNKNOWN: DeliveryArea = {};

export const areaOf = ({ deliveryAreas }: Holder, postalCode?: string): DeliveryArea =>
  deliveryAreas?.[bare(postalCode)] ?? UNKNOWN;

/** All that we know, with what the service has just said of one place. */
export const withArea = (
  state: Holder,
  postalCode: string | undefined,
  said: DeliveryArea,
): DeliveryAreas => ({
  ...state.deliveryAreas,
  [bare(postalCode)]: { ...areaOf(state, postalCode), ...said },
});
