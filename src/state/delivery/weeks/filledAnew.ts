import { getWeekNumberFromDate } from '@/formatting/weeks';
import type { ApiUser } from '../../user/types';
import { isFlexSubscriber } from '../subscriber';
import type { DeliveryDateModel } from './types';

/**
 * Weeks whose box has lost what the customer had chosen, until they were told. They are held by their
 * number, which stays when the day of delivery changes.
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

/** A subscription that ends takes its boxes along: a customer who comes back in time finds other ones. */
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
