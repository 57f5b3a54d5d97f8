/*
 * Explains which order a new delivery day cancels and when the next box comes, then waits for an
 * answer. The route params carry the day, both dates and handleDayChange, the callback that does
 * the saving. The overlay hears back only about a failure, so after a success it stays busy until
 * it is closed from outside.
 */
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { OverlayContentContainer } from '@/components/kit/overlays/OverlayContentContainer';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { getUserFriendlyDate } from '@/formatting/dates';
import { getTranslatedDayOfWeek } from '@/formatting/weekdays';
import { useCloseScreen } from '@/hooks/useCloseScreen';
import translate from '@/i18n';
import { getLanguageCode } from '@/i18n/language';
import { closing } from '@/navigation/closing';
import type { AccountStackParams } from '@/navigation/routes';
import { ChangeFailure } from '../deliveryDay/ChangeFailure';
import { CancelOrConfirm } from '../planChoice/CancelOrConfirm';
import { useDepartures } from '../planChoice/useDepartures';

const TEXTS = 'flexSubscriptionDetailsEdit';

const friendly = (date: string) => getUserFriendlyDate(date, true, true);

/** Asks before a new delivery day cancels the next order. The editor closes it after saving. */
export function RescheduleOverlay() {
  const close = useCloseScreen();
  const { params } = useRoute<RouteProp<AccountStackParams, 'RescheduleModal'>>();
  const { newDeliveryDay, currentDeliveryDate, newDeliveryDate, handleDayChange } = params;
  // Undefined until the customer confirms. Only 'saving' makes the buttons busy, so after 'failed'
  // the customer can confirm again or cancel.
  const [status, setStatus] = useState<'saving' | 'failed'>();

  // When the tab is left, the editor starts anew. It would never close the question that it asked before.
  const navigation = useNavigation();
  const isLeft = useDepartures() > 0;
  // Navigating updates other components, which React doesn't allow during a render, hence the
  // effect.
  useEffect(() => {
    if (isLeft) navigation.dispatch(closing('RescheduleModal'));
  }, [isLeft, navigation]);

  const confirm = () => {
    // Must come before the call. If handleDayChange reported a failure at once, 'saving' would
    // otherwise overwrite it and the buttons would stay busy. It also removes the error of an
    // earlier try.
    setStatus('saving');
    handleDayChange(() => setStatus('failed'));
  };

  const language = getLanguageCode();
  // The sentence comes in three pieces so that the middle one, with the date of the cancelled
  // order, can stand out as a title. As an element in an array it needs a key.
  const explanation = [
    translate(`${TEXTS}.rescheduleOrderConfirmation_1`, {
      // As inside a sentence: "Tuesday", but "mardi".
      deliveryDay: getTranslatedDayOfWeek(newDeliveryDay, language, language),
    }),
    <TitleText
      key="cancelled"
      text={translate(`${TEXTS}.rescheduleOrderConfirmation_2`, {
        currentDeliveryDate: friendly(currentDeliveryDate),
      })}
    />,
    translate(`${TEXTS}.rescheduleOrderConfirmation_3`, {
      newDeliveryDate: friendly(newDeliveryDate),
    }),
  ];

  return (
    <OverlayContentContainer
      showDarkOverlay
      containerStyles="px-4"
      classes="gap-4"
      closeButtonTestID="reschedule-modal__close"
      onOverlayClose={close}
    >
      <TitleText
        role="heading"
        text={translate(`${TEXTS}.rescheduleOrder`)}
        classes="text-lg text-center px-4"
      />
      <BaseText text={explanation} classes="text-sm text-center" numberOfLines={0} />
      {status === 'failed' && <ChangeFailure />}
      <CancelOrConfirm
        testID="reschedule-modal"
        confirmText={translate('buttons.confirm')}
        isBusy={status === 'saving'}
        onCancel={close}
        onConfirm={confirm}
      />
    </OverlayContentContainer>
  );
}
