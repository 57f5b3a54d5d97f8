import { findWeek } from './weeks/findWeek';
import type { DeliveryDateModel } from './weeks/types';

/** The facility that serves the week of a date. */
export const getFacilityLabel = (
  deliveryDate: string | undefined,
  weeks?: readonly DeliveryDateModel[],
): string | undefined => findWeek(weeks, deliveryDate)?.facility?.facility_label;
