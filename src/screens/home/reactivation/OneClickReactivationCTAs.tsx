/*
 * Shows two buttons that open the account's Reactivation page, and above them a payment alert for
 * as long as the subscription hook reports an error. No outcome is handled here, since the buttons
 * only navigate.
 */
import { View } from 'react-native';

import { ButtonWithLogAnalyticsOnPress } from '@/components/kit/buttons/Button';
import { Alert, TYPES } from '@/components/kit/notices/Alert';
import { tailwind } from '@/components/kit/style';
import { useAccountNavigation } from '@/hooks/navigation';
import { useFlexSubscription } from '@/hooks/plan/useFlexSubscription';
import translate from '@/i18n';

/** Neither button charges anything: the plan is confirmed on the page that they open. */
export function OneClickReactivationCTAs() {
  const openInAccount = useAccountNavigation();
  // Only decides whether the alert shows. The words are the generic ones about payment, whatever
  // the error itself says.
  const { subscriptionError } = useFlexSubscription();
  // Shared by both buttons, so accepting and reviewing lead to the same page. Only their labels,
  // looks and test IDs differ.
  const openReactivation = () => openInAccount('Reactivation');
  return (
    <View style={tailwind('gap-3 mt-2')}>
      {!!subscriptionError && (
        <Alert
          type={TYPES.ERROR}
          title={translate('error.genericPayment.title')}
          desc={translate('error.genericPayment.description')}
        />
      )}
      <ButtonWithLogAnalyticsOnPress
        testID="one-click-reactivation-accept-offer"
        isFullLength
        onPress={openReactivation}
      >
        {translate('reactivation.acceptOffer')}
      </ButtonWithLogAnalyticsOnPress>
      <ButtonWithLogAnalyticsOnPress
        testID="one-click-reactivation-review-details"
        variant="SECONDARY"
        isFullLength
        onPress={openReactivation}
      >
        {translate('reactivation.reviewDetails')}
      </ButtonWithLogAnalyticsOnPress>
    </View>
  );
}
