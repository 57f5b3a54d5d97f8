/*
 * Shows up to two toasts for one arrival on Home. The text that came with the route shows straight
 * away, while the news of a changed delivery day is held in a ref until the customer's record is
 * up to date.
 */
import { useEffect, useRef } from 'react';

import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { showToast } from '@/components/kit/toasts';
import { getDay } from '@/formatting/weekdays';
import { useDeliveryDetails, useSelectedDeliveryDate } from '@/hooks/delivery';
import { useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import type { HomeScreenProps } from '@/navigation/routes';

/** Tells the news with which another screen has sent the customer home. */
export function useArrivalToasts(arrival: HomeScreenProps | undefined): void {
  const toast = arrival?.toast;
  useEffect(() => {
    if (toast?.show) showToast(toast.text, 'bottom', toast.type);
  }, [toast]);

  // The weeks of a new delivery day come later, with the customer's record.
  const isDayAwaited = useRef(false);
  const isRecordOutdated = useAppSelector((state) => !!state.userReducer.isOutdated);
  const date = useSelectedDeliveryDate();
  const { userFriendlyCutoff } = useDeliveryDetails();
  // This effect stands before the one that reads the flag. Effects run in order, so an arrival
  // with a current record is told in the same pass.
  useEffect(() => {
    if (arrival?.isDeliveryDayChanged) isDayAwaited.current = true;
  }, [arrival]);
  useEffect(() => {
    if (!isDayAwaited.current || isRecordOutdated) return;
    // Lowered before the date is looked at: without a date the news is dropped, not put off, and a
    // later change of date or cutoff doesn't tell it again.
    isDayAwaited.current = false;
    // A sign-out takes the date away.
    if (!date) return;
    showToast(<NewDay day={getDay(date)} cutoff={userFriendlyCutoff} />, 'bottom', toast?.type);
  }, [arrival, date, isRecordOutdated, toast, userFriendlyCutoff]);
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
