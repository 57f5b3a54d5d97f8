import { createNativeStackNavigator } from '@react-navigation/native-stack';
import translate from '@/i18n';
import type { RewardsStackParams } from '@/navigation/routes';
import { later } from './later';
import { pageLayout } from './pageLayout';

export const RewardsStack = createNativeStackNavigator<RewardsStackParams>({
  screenOptions: { headerShown: false },
  screenLayout: pageLayout,
  screens: {
    Rewards: later('RewardsScreen', { title: translate('bottomTab.rewardsTabTitle') }),
    UnifiedReferral: later('UnifiedReferralScreen'),
    ShareWithFriends: later('ShareWithFriendsScreen'),
  },
});
