import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { Button } from '@/components/kit/buttons/Button';
import { OverlayContentContainer } from '@/components/kit/overlays/OverlayContentContainer';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { showSuccessToast } from '@/components/kit/toasts';
import { useAccountNavigation } from '@/hooks/navigation';
import { useAppSelector } from '@/hooks/store';
import { useCloseScreen } from '@/hooks/useCloseScreen';
import translate from '@/i18n';
import { closing } from '@/navigation/closing';
import { isFlexSubscriber } from '@/state/delivery/subscriber';
import { QuietLink } from '../QuietLink';

/** Unlike that of other overlays, this ground closes nothing. */
const SHADE = { flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.4)' };

/** Stay, or cancel with the support team. Nothing is sent from here. */
export function CancellationConfirmationModal() {
  const stay = useCloseScreen();
  const openInAccount = useAccountNavigation();
  useClosedByCancellation();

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

/** Once the team has ended the subscription, "I changed my mind" would seem to keep it. */
function useClosedByCancellation() {
  const navigation = useNavigation();
  // Signing out takes the whole record away, and cancels nothing.
  const hasNone = useAppSelector(
    ({ userReducer: { user } }) => !!user?.id && !isFlexSubscriber(user),
  );
  const [hadNone] = useState(hasNone);
  useEffect(() => {
    if (hadNone || !hasNone) return;
    navigation.dispatch(closing('CancellationConfirmationModal'));
    showSuccessToast(translate('cancelSubscriptionReasonsScreen.done.title'));
  }, [hadNone, hasNone, navigation]);
}
