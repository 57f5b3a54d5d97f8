/** The kind of delivery that the selected date stands for. */
export const DELIVERY_TYPES = {
  /** No delivery can be taken at present. */
  NO_CAPACITY: 'noCapacity',
  SAME_DAY: 'sameDay',
  NEXT_DAY: 'nextDay',
  /** A subscription's weekly delivery. */
  WEEKLY: 'weekly',
  /** An on-demand delivery on a later day. */
  LATER_DAY: 'laterDay',
} as const;
export type DeliveryType = (typeof DELIVERY_TYPES)[keyof typeof DELIVERY_TYPES];
