/*
 * Puts the subscription card at the top and one of two cards below it: ManagePlan if the customer
 * can cancel here, otherwise ScheduleDeliveriesCard, which may render nothing.
 */
import { View } from 'react-native';

import { SecondaryPage } from '@/components/frames/SecondaryPage';
import { tailwind } from '@/components/kit/style';
import { useHasScheduledSubscription } from '@/hooks/plan';
import { useRemoteConfigValue } from '@/hooks/remoteConfig';
import translate from '@/i18n';
import { remoteConfigKeys } from '@/state/remoteConfig/keys';
import { FlexSubscriptionCard } from './FlexSubscriptionCard';
import { ManagePlan } from './ManagePlan';
import { ScheduleDeliveriesCard } from './ScheduleDeliveriesCard';

export function UserSubscriptionsScreen() {
  const isOffered = Boolean(useRemoteConfigValue(remoteConfigKeys.MOBILE_CANCELLATION_ENABLED));
  // The hook has to stand before &&. The other way round it would be skipped while isOffered is
  // false, and the number of hooks would change between renders.
  const canCancel = useHasScheduledSubscription() && isOffered;
  // ManagePlan attaches directly below, so in that case there is no bottom margin and no rounding
  // at the bottom.
  const place = canCancel ? 'mx-4 mt-5 rounded-t-md' : 'mx-4 mt-5 mb-3 rounded-md';
  return (
    <SecondaryPage
      testID="user-subscriptions-screen"
      title={translate('userSubscriptionsScreen.title')}
      classes="bg-grey-light"
      isFullWidth
      hasTabs
    >
      <View style={tailwind(`p-4 bg-white border border-gray-300 ${place}`)}>
        <FlexSubscriptionCard />
      </View>
      {canCancel ? <ManagePlan /> : <ScheduleDeliveriesCard />}
    </SecondaryPage>
  );
}
