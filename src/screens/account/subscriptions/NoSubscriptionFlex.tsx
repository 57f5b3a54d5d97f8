/*
 * Shows a heading, a short text and one button that opens the upsell through pushUpsellModal.
 * Former and new customers get the same action, and only the label differs.
 */
import { View } from 'react-native';

import { ButtonWithLogAnalyticsOnPress } from '@/components/kit/buttons/Button';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { useAppSelector } from '@/hooks/store';
import { useSelectUpsellScreen } from '@/hooks/plan/upsell';
import translate from '@/i18n';
import { selectIsEligibleForReactivation } from '@/state/upsell/selectors';

/** Invites the customer to subscribe, or to subscribe again. */
export function NoSubscriptionFlex() {
  // The hook supplies the function that opens the upsell, so this card names no route itself.
  const { pushUpsellModal } = useSelectUpsellScreen();
  // Affects the label alone: eligible for reactivation gives 'buttons.reactivate', anything else
  // 'buttons.subscribeMealKit'.
  const isFormerSubscriber = useAppSelector(selectIsEligibleForReactivation);
  return (
    <View>
      <TitleText
        role="heading"
        text={translate('flexSubscriptionDetails.noSubscription.title')}
        classes="text-lg"
      />
      <BaseText
        text={translate('flexSubscriptionDetails.noSubscription.description')}
        classes="text-sm mt-2 mb-4"
      />
      <ButtonWithLogAnalyticsOnPress
        testID="subscribe-meal-kit-button"
        isFullLength
        onPress={pushUpsellModal}
      >
        {translate(isFormerSubscriber ? 'buttons.reactivate' : 'buttons.subscribeMealKit')}
      </ButtonWithLogAnalyticsOnPress>
    </View>
  );
}
