/** How an order is shown to stand. */
export const ORDER_STATUS = {
  SCHEDULED: 'scheduled',
  ON_ITS_WAY: 'onItsWay',
  INCOMPLETE: 'incomplete',
  SKIPPED: 'skipped',
  DELIVERED: 'delivered',
  REFUNDED: 'refunded',
} as const;

/** From the service's status of an order. One that was never completed was not delivered either. */
export const ORDER_STATUS_MAPPING = {
  ENROUTE: ORDER_STATUS.ON_ITS_WAY,
  DELIVERED: ORDER_STATUS.DELIVERED,
  INCOMPLETE: ORDER_STATUS.SKIPPED,
  CANCELLED: ORDER_STATUS.SKIPPED,
  REFUNDED: ORDER_STATUS.REFUNDED,
  ACTIVE: ORDER_STATUS.SCHEDULED,
} as const;
