import { getWeekNumberFromDate } from '@/formatting/weeks';
import type { ApiUser } from '../../user/types';
import { isFlexSubscriber } from '../subscriber';
import type { DeliveryDateModel } from './types';

/**
 * The weeks whose box the service has filled anew, without the customer's own choices, until they have been
 * told. Held by week number, which stays the same when the delivery day changes.
 */
export type WeeksFilledAnew = readonly number[];

export const isFilledAnew = (news: WeeksFilledAnew = [], date = ''): boolean =>
  news.includes(getWeekNumberFromDate(date));

export const withFilledAnew = (
  news: WeeksFilledAnew = [],
  weeks: readonly Pick<DeliveryDateModel, 'deliveryDate'>[] = [],
): WeeksFilledAnew => [
  ...new Set([...news, ...weeks.map((week) => getWeekNumberFromDate(week.deliveryDate))]),
];

export const withoutWeek = (news: WeeksFilledAnew = [], date = ''): WeeksFilledAnew =>
  news.filter((number) => number !== getWeekNumberFromDate(date));

/** When a subscription ends, its boxes are lost. Whoever subscribes again finds them filled anew. */
export const withLostBoxes = (
  news: WeeksFilledAnew | undefined,
  weeks: readonly DeliveryDateModel[] = [],
  user: ApiUser,
): WeeksFilledAnew | undefined =>
  user.id && !isFlexSubscriber(user)
    ? withFilledAnew(
        news,
        weeks.filter((week) => !!week.item_count),
      )
    : news;
