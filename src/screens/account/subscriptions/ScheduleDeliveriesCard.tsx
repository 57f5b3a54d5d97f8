/*
 * Shows a link to 'ManageFutureDeliveries' for customers with an active weekly subscription, and
 * nothing for others. UserSubscriptionsScreen uses it in the place of ManagePlan when cancelling
 * isn't possible there.
 */
import { View } from 'react-native';

import { tailwind } from '@/components/kit/style';
import { PressableText } from '@/components/kit/text/PressableText';
import { TitleText } from '@/components/kit/text/TitleText';
import { useMyMenuNavigation } from '@/hooks/navigation';
import { useAppSelector } from '@/hooks/store';
import { selectUserSubscriptions, useHasActiveSubscription } from '@/hooks/user';
import translate from '@/i18n';
import { SUBSCRIPTION_FREQUENCY_DAYS } from '@/state/upsell/constants';

/** Links to the weeks that can be skipped. */
export function ScheduleDeliveriesCard() {
  const openInMenu = useMyMenuNavigation();
  const isActive = useHasActiveSubscription();
  // Looks at the first subscription only. With an empty list the result is undefined, which
  // doesn't equal WEEKLY, so the card stays hidden.
  const frequency = useAppSelector((state) => selectUserSubscriptions(state)[0]?.frequency_value);
  // Must come after the hooks above, since React needs the same hooks on every render. The
  // comparison is strict, so the frequency has to have the same type as the constant.
  if (!isActive || frequency !== SUBSCRIPTION_FREQUENCY_DAYS.WEEKLY) return null;
  return (
    <View style={tailwind('mx-4 px-4 pt-4 pb-2 bg-white border border-gray-300 rounded-md')}>
      <TitleText
        role="heading"
        text={translate('userSubscriptionsScreen.manageDeliveries.title')}
        classes="text-lg"
      />
      <PressableText
        text={translate('userSubscriptionsScreen.manageDeliveries.description')}
        classes="min-h-11 justify-center"
        textClasses="text-sm text-teal underline"
        numberOfLines={0}
        onPress={() => openInMenu('ManageFutureDeliveries')}
      />
    </View>
  );
}
