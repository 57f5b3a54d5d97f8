export const DELIVERY_STATUS = {
  ACTIVE: 'ACTIVE',
  /** The week is skipped. Ask `isWeekSkipped`, which knows the other word for it too. */
  CANCELLED: 'CANCELLED',
  /** The order is on its way. */
  ENROUTE: 'ENROUTE',
  SCHEDULED: 'SCHEDULED',
} as const;

/** The labels of weeks and orders, by the service's name for each status. */
export const ORDERSTATUS = {
  SCHEDULED: 'scheduled',
  INCOMPLETE: 'incomplete',
  NO_CAPACITY: 'noCapacity',
  SKIPPED: 'skipped',
  UNSKIPPED: 'unskipped',
  CANCELLED: 'CANCELLED',
  ACTIVE: 'ACTIVE',
  DELIVERED: 'DELIVERED',
  ENROUTE: 'ENROUTE',
  REFUNDED: 'REFUNDED',
} as const;

export const isEnRoute = (status = ''): boolean => status.toUpperCase() === DELIVERY_STATUS.ENROUTE;

/** How an order is shown to stand. */
export const ORDER_STATUS = {
  SCHEDULED: 'scheduled',
  ON_ITS_WAY: 'onItsWay',
  INCOMPLETE: 'incomplete',
  SKIPPED: 'skipped',
  DELIVERED: 'delivered',
  REFUNDED: 'refunded',
} as const;

/**
 * By the service's status of an order. An incomplete order was never sent, so it shows as skipped.
 * @public
 */
export const ORDER_STATUS_MAPPING = {
  ENROUTE: ORDER_STATUS.ON_ITS_WAY,
  DELIVERED: ORDER_STATUS.DELIVERED,
  INCOMPLETE: ORDER_STATUS.SKIPPED,
  CANCELLED: ORDER_STATUS.SKIPPED,
  REFUNDED: ORDER_STATUS.REFUNDED,
  ACTIVE: ORDER_STATUS.SCHEDULED,
} as const;
