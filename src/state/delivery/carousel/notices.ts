import { createSelector } from 'reselect';
import { getDateWithoutTime, getISOFormattedDate } from '@/formatting/dates';
import { itemsOf, NOTIFICATION_MESSAGE_TYPE, type DeliveryNotice } from '@/services/content';
import type { RootState } from '../../contract';

export const selectNotices = createSelector(
  [
    (state: RootState) =>
      state.cmsReducer.notificationMessagingSystem?.notificationMessagingSystemCollection,
  ],
  (collection): readonly DeliveryNotice[] => itemsOf(collection),
);

/** The notice announces an interruption of the service, not a holiday. */
export const isOutage = (notice?: DeliveryNotice | null): boolean =>
  notice?.messageType === NOTIFICATION_MESSAGE_TYPE.GENERIC;

/** The day as the editor wrote it, without time and zone. Empty if it can't be read. */
const dayOf = (text?: string | null): string => getISOFormattedDate(getDateWithoutTime(text));

function concerns(notice: DeliveryNotice, date: string, province: string): boolean {
  const first = dayOf(notice.startDate);
  const last = notice.endDate ? dayOf(notice.endDate) : first;
  return !!notice.provinces?.includes(province) && !!first && first <= date && date <= last;
}

/** The item with the fields of the first notice that concerns its date in the province. */
export function withNotice<Item extends { deliveryDate: string }>(
  item: Item,
  notices: readonly DeliveryNotice[],
  province = '',
): Item & DeliveryNotice {
  const notice = notices.find((each) => concerns(each, item.deliveryDate, province));
  return { ...item, ...notice, startDate: getDateWithoutTime(notice?.startDate) };
}
