import type { DeliveryDateModel } from './reducer';

/** The facility that serves the week of a date. */
export const getFacilityLabel = (
  deliveryDate: string | undefined,
  weeks: readonly DeliveryDateModel[] = [],
): string | undefined =>
  weeks.find((week) => week.deliveryDate === deliveryDate)?.facility?.facility_label;
