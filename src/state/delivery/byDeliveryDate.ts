interface OfDay {
  delivery_date: string;
}

/** For sorting, the earliest first: the service may list weeks and orders in any order. */
export const byDeliveryDate = (one: OfDay, other: OfDay): number =>
  one.delivery_date.localeCompare(other.delivery_date);
