import { useEffect, useRef } from 'react';

import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { showToast } from '@/components/kit/toasts';
import { getDay } from '@/formatting/weekdays';
import { useDeliveryDetails, useSelectedDeliveryDate } from '@/hooks/delivery';
import translate from '@/i18n';
import { LANGUAGES } from '@/i18n/language';
import type { HomeScreenProps } from '@/navigation/routes';
import { isSameCode } from '@/utilities/text';

/** Tells the news with which another screen has sent the customer home. */
export function useArrivalToasts(arrival: HomeScreenProps | undefined): void {
  const toast = arrival?.toast;
  useEffect(() => {
    if (toast?.show) showToast(toast.text, 'bottom', toast.type);
  }, [toast]);

  const awaitedDay = useRef<string>(undefined);
  const date = useSelectedDeliveryDate();
  const { userFriendlyCutoff } = useDeliveryDetails();
  useEffect(() => {
    if (arrival?.isDeliveryDayChanged) awaitedDay.current = arrival.newDay;
  }, [arrival]);
  useEffect(() => {
    // The weeks of the new day come with a later record. The next one may still have the old weeks.
    if (!date || !isSameCode(getDay(date, LANGUAGES.EN), awaitedDay.current)) return;
    awaitedDay.current = undefined;
    showToast(<NewDay day={getDay(date)} cutoff={userFriendlyCutoff} />, 'bottom', toast?.type);
  }, [arrival, date, toast, userFriendlyCutoff]);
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
