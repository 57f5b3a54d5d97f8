import { useSkipping } from '@/hooks/delivery';
import { useMyMenuNavigation } from '@/hooks/navigation';
import { useAppStore } from '@/hooks/store';
import { useRequest } from '@/hooks/useRequest';
import { SCREENS } from '@/navigation/screens';
import { fetchNotices } from '@/state/cms/notices';
import { STATES } from '@/state/contract';
import { setDeliveryDate } from '@/state/delivery/actions';
import { selectDeliveryDate, selectWeek } from '@/state/delivery/selectors';
import { selectWeekChange } from '@/state/delivery/weekState';

/** What can be done about the delivery of a date. `boxIndex` is its card in My Menu. */
export function useRowActions(date: string, boxIndex: number) {
  const { dispatch, getState } = useAppStore();
  const changeWeek = useSkipping();
  const openInMyMenu = useMyMenuNavigation();
  const { send, isPending: isAskingForNotices } = useRequest();

  const view = () =>
    openInMyMenu('MyMenu', { arrivingDeliveryDate: date, selectedBoxIndex: boxIndex });

  const shop = () => {
    if (date !== selectDeliveryDate(getState())) {
      dispatch(setDeliveryDate(date, SCREENS.home));
    }
    view();
  };

  const unskip = async () => {
    // The saved weeks show before the notices have come, and one of these may lock the week.
    if (!getState().cmsReducer.notificationMessagingSystem && !(await send(fetchNotices()))) return;
    const state = getState();
    const isBusy = selectWeek(state, date)?.weekStatus === STATES.FETCHING;
    if (!isBusy && selectWeekChange(state, date) === 'unskip') changeWeek('unskip', date);
  };

  return { actions: { shop, view, unskip: () => void unskip() }, isAskingForNotices };
}
