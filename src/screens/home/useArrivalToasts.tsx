import { useEffect, useRef } from 'react';

import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { showToast } from '@/components/kit/toasts';
import { getDay } from '@/formatting/weekdays';
import { useDeliveryDetails, useSelectedDeliveryDate } from '@/hooks/delivery';
import { useAppStore } from '@/hooks/store';
import translate from '@/i18n';
import type { HomeScreenProps } from '@/navigation/routes';

/** Tells the news with which another screen has sent the customer home. */
export function useArrivalToasts(arrival: HomeScreenProps | undefined): void {
  const toast = arrival?.toast;
  useEffect(() => {
    if (toast?.show) showToast(toast.text, 'bottom', toast.type);
  }, [toast]);

  // The weeks of a new delivery day come later, with the customer's record.
  const store = useAppStore();
  const dateAtArrival = useRef<string>(undefined);
  useEffect(() => {
    if (!arrival?.isDeliveryDayChanged) return;
    dateAtArrival.current = store.getState().deliveryReducer.deliveryDate ?? '';
  }, [arrival, store]);

  const date = useSelectedDeliveryDate();
  const { userFriendlyCutoff } = useDeliveryDetails();
  useEffect(() => {
    if (dateAtArrival.current === undefined || dateAtArrival.current === date) return;
    dateAtArrival.current = undefined;
    // A sign-out takes the date away.
    if (!date) return;
    showToast(<NewDay day={getDay(date)} cutoff={userFriendlyCutoff} />, 'bottom', toast?.type);
  }, [date, toast, userFriendlyCutoff]);
}

const WORDS = 'text-sm text-white text-center';

const NewDay = ({ day, cutoff }: { day: string; cutoff: string }) => (
  <BaseText
    classes={WORDS}
    text={
      <>
        {translate('rollingRock.deliveryDayChangedOne')}
        <TitleText text={day} classes={WORDS} />
        {translate('rollingRock.deliveryDayChangedTwo')}
        <TitleText text={cutoff} classes={WORDS} />
      </>
    }
  />
);
