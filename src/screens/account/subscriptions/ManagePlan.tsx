/*
 * Offers two ways to get fewer boxes: cancelling, which opens in the account navigation, and
 * skipping weeks, which opens in the menu navigation. UserSubscriptionsScreen shows it only when
 * there is a scheduled subscription and cancellation is switched on.
 */
import { View } from 'react-native';

import { ButtonWithLogAnalyticsOnPress } from '@/components/kit/buttons/Button';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { useAccountNavigation, useMyMenuNavigation } from '@/hooks/navigation';
import translate from '@/i18n';

/** Two thirds wide, unless the label needs more. */
const BUTTON = 'self-start min-w-2/3 max-w-full';

/** Links to cancel the subscription or to skip weeks. Attached to the card above. */
export function ManagePlan() {
  // Each target is opened through its own navigation hook, so a button that gets a new target may
  // need the other one.
  const openInAccount = useAccountNavigation();
  const openInMenu = useMyMenuNavigation();
  // Has no top border and rounds only its bottom corners, because it continues the card in
  // UserSubscriptionsScreen. That card then rounds only its top corners and drops its bottom
  // margin, so the two styles must change together.
  return (
    <View style={tailwind('mx-4 p-4 bg-white border border-t-0 border-gray-300 rounded-b-md')}>
      <TitleText role="heading" text={translate('managePlan.managePlan')} classes="text-lg" />
      <BaseText text={translate('managePlan.managePlanDescription')} classes="text-sm mt-2 mb-4" />
      <ButtonWithLogAnalyticsOnPress
        testID="cancel-subscription-button"
        variant="SECONDARY"
        buttonClasses={BUTTON}
        onPress={() => openInAccount('CancelSubscriptionBenefits')}
      >
        {translate('managePlan.cancelButton')}
      </ButtonWithLogAnalyticsOnPress>
      <BaseText
        text={translate('managePlan.skipDeliveriesDescription')}
        classes="text-sm mt-6 mb-4"
      />
      <ButtonWithLogAnalyticsOnPress
        testID="skip-deliveries-button"
        buttonClasses={BUTTON}
        onPress={() => openInMenu('ManageFutureDeliveries')}
      >
        {translate('managePlan.pauseDeliveriesButton')}
      </ButtonWithLogAnalyticsOnPress>
    </View>
  );
}
