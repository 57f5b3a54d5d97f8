/*
 * Offers to take back the selected week, and closes by itself when that has worked. The press goes
 * out through `useSkipping`; after that the dialog follows the request and the state of the week,
 * and stays until both say that the week is back. A week that is over gets its notice and the
 * reason in place of the button. The dialog also closes when another week becomes the selected
 * one.
 */
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { Loading } from '@/components/kit/overlays/Loading';
import { OverlayContentContainer } from '@/components/kit/overlays/OverlayContentContainer';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { UnskipButton } from '@/components/weeks/buttons/UnskipButton';
import { CannotBeModified } from '@/components/weeks/CannotBeModified';
import { NotificationMessage } from '@/components/weeks/NotificationMessage';
import { weekWord } from '@/components/weeks/status/looks';
import { getISOFormattedDate, getUserFriendlyDate } from '@/formatting/dates';
import {
  useGetNewDeliveryDate,
  useSelectedDeliveryDate,
  useSkipping,
  useWeekState,
  useWeekStatus,
} from '@/hooks/delivery';
import { useNotificationForDate, useNotificationMessagingSystem } from '@/hooks/delivery/notices';
import { useCloseScreen } from '@/hooks/useCloseScreen';
import translate from '@/i18n';
import { STATES } from '@/state/contract';
import { isOver, isWithoutBox, type WeekState } from '@/state/delivery/weekState';

/** Opens when somebody adds a product to a skipped week, and offers to take the week back. */
export function UnskipModal() {
  const close = useCloseScreen();
  const changeWeek = useSkipping();
  const date = useSelectedDeliveryDate();
  const arrivalDate = useGetNewDeliveryDate(date);
  const request = useWeekStatus(date);
  const weekState = useWeekState(date);
  const isSkipped = isWithoutBox(weekState);
  // The title of a week that is back stays until the dialog has closed.
  const [titledState, setTitledState] = useState<WeekState>('skipped');
  // Setting state during render makes React render again at once, and the comparison with
  // `titledState` ends that after one round. The title follows the week only through states
  // without a box, so the last of them is kept when the box is back.
  if (weekState && isSkipped && weekState !== titledState) setTitledState(weekState);
  const notice = useNotificationForDate(date);
  useNotificationMessagingSystem();

  // It speaks of one week, and another one is selected when the boxes come on another day from now on.
  const [firstDate] = useState(date);
  // `firstDate` has no setter and keeps the date of the first render. If May 6 drops out of the
  // weeks and May 13 gets selected, the two differ and the dialog goes.
  useEffect(() => {
    if (date !== firstDate) close();
  }, [close, date, firstDate]);

  // A refresh of the weeks also ends "FETCHING": only the week itself tells that it is back.
  const isAwaited = useRef(false);
  // FETCHING raises the flag, and it stays up through a failure, because the week is still skipped
  // then. Once the request is back at DEFAULT and the week has a box, the flag is lowered and the
  // dialog closes, once. Without the flag, a week that was not skipped on opening would close the
  // dialog before anything was asked.
  useEffect(() => {
    if (request === STATES.FETCHING) isAwaited.current = true;
    if (!isAwaited.current || request !== STATES.DEFAULT || isSkipped) return;
    isAwaited.current = false;
    close();
  }, [close, isSkipped, request]);

  // Serves for both words below, so a closed week is titled like a skipped one.
  const title = translate('unskipModal.title');
  // The request names the week by its own date; `arrivalDate` is only the label on the button.
  const unskip = () => changeWeek('unskip', getISOFormattedDate(date));

  return (
    <OverlayContentContainer
      onOverlayClose={close}
      closeButtonTestID="unskip-modal__close"
      hitSlop={HIT_SLOP}
      containerStyles="px-4"
      classes="gap-4 px-6 pt-12 shadow-lg border border-grey"
    >
      <TitleText
        text={weekWord(titledState, { skipped: title, closed: title })}
        role="heading"
        numberOfLines={2}
        classes="text-xl text-center"
      />
      {isOver(weekState) ? (
        <>
          {!!notice?.message && <NotificationMessage message={notice} />}
          <CannotBeModified deliveryDate={date} />
        </>
      ) : (
        <>
          <BaseText
            text={translate('unskipModal.description')}
            numberOfLines={7}
            classes="text-center"
          />
          <View style={tailwind('flex-row')}>
            <Loading status={request} loaderSize="small" classes="rounded-full">
              <UnskipButton date={getUserFriendlyDate(arrivalDate)} onPress={unskip} />
            </Loading>
          </View>
        </>
      )}
    </OverlayContentContainer>
  );
}

/**
 * Outside the component, so that each render passes the same object.
 */
const HIT_SLOP = { top: 20, right: 20, bottom: 20, left: 20 };
