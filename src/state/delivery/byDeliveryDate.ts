interface OfDay {
  delivery_date: string;
}

/** For sorting, the earliest first. */
export const byDeliveryDate = (one: OfDay, other: OfDay): number =>
  one.delivery_date.localeCompare(other.delivery_date);
