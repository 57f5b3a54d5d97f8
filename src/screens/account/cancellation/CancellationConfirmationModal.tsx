/*
 * Lays a dialog over the page with two ways out: a large button that closes it, and a quiet link
 * to the support page. It cancels nothing itself. With the overlay's own closing switched off, the
 * customer has to choose one of the two or go back.
 */
import { View } from 'react-native';

import { Button } from '@/components/kit/buttons/Button';
import { OverlayContentContainer } from '@/components/kit/overlays/OverlayContentContainer';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { useAccountNavigation } from '@/hooks/navigation';
import { useCloseScreen } from '@/hooks/useCloseScreen';
import translate from '@/i18n';
import { QuietLink } from '../QuietLink';
import { useClosedByCancellation } from './useClosedByCancellation';

/** Unlike in other overlays, a press on the background doesn't close this one. */
const SHADE = { flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.4)' };

/** Asks the customer to stay, or to cancel with the support team. */
export function CancellationConfirmationModal() {
  // To stay means no more than closing this modal, since no cancellation has been started by it.
  const stay = useCloseScreen();
  const openInAccount = useAccountNavigation();
  // Called with this modal's own route name, as the benefits page does with its own, so each of
  // the two is tied to a finished cancellation separately.
  useClosedByCancellation('CancellationConfirmationModal');

  return (
    <View style={SHADE}>
      <OverlayContentContainer
        isCloseEnabled={false}
        containerStyles="px-4"
        classes="px-5 pt-7 pb-3"
      >
        <TitleText
          role="heading"
          text={translate('cancellationConfirmation.areYouSure')}
          classes="text-xl text-center"
        />
        <BaseText
          text={translate('cancellationConfirmation.subText')}
          classes="text-sm text-center mt-3 mb-5"
        />
        <Button testID="changed-my-mind-button" isFullLength onPress={stay}>
          {translate('cancellationConfirmation.changedMyMindCTA')}
        </Button>
        <QuietLink
          text={translate('cancellationConfirmation.cancelSubscriptionCTA')}
          onPress={() => openInAccount('Support')}
        />
      </OverlayContentContainer>
    </View>
  );
}
