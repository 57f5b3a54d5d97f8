import { useMyMenuNavigation } from '@/hooks/navigation';
import { useAppStore } from '@/hooks/store';
import { useRequest } from '@/hooks/useRequest';
import { SCREENS } from '@/navigation/screens';
import { fetchNotices } from '@/state/cms/notices';
import { STATES } from '@/state/contract';
import { setDeliveryDate, unskipWeek } from '@/state/delivery/actions';
import { selectNotices, withNotice } from '@/state/delivery/carousel/notices';
import { isWeekSkipped } from '@/state/delivery/isWeekSkipped';
import { selectWeek } from '@/state/delivery/selectors';

/** What can be done about the delivery of a date. `boxIndex` is its card in My Menu. */
export function useRowActions(date: string, boxIndex: number) {
  const { dispatch, getState } = useAppStore();
  const openInMyMenu = useMyMenuNavigation();
  const { send, isPending: isAskingForNotices } = useRequest();

  const view = () =>
    openInMyMenu('MyMenu', { arrivingDeliveryDate: date, selectedBoxIndex: boxIndex });

  const shop = () => {
    if (date !== getState().deliveryReducer.deliveryDate) {
      dispatch(setDeliveryDate(date, SCREENS.home));
    }
    view();
  };

  const unskip = async () => {
    // The saved weeks show before the notices have come, and one of these may lock the week.
    if (!getState().cmsReducer.notificationMessagingSystem && !(await send(fetchNotices()))) return;
    const state = getState();
    const { id, province_code } = state.userReducer.user ?? {};
    const week = selectWeek(state, date);
    if (!id || !week || !isWeekSkipped(week.status) || week.weekStatus === STATES.FETCHING) return;
    if (withNotice(week, selectNotices(state), province_code).disableUnskip) return;
    dispatch(unskipWeek({ user_id: id, delivery_date: date }));
  };

  return { actions: { shop, view, unskip: () => void unskip() }, isAskingForNotices };
}
