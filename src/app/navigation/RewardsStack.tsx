import { createNativeStackNavigator } from '@react-navigation/native-stack';
import translate from '@/i18n';
import type { RewardsStackParams } from '@/navigation/routes';
import { later } from './later';

export const RewardsStack = createNativeStackNavigator<RewardsStackParams>({
  screenOptions: { headerShown: false, title: translate('bottomTab.rewardsTabTitle') },
  screens: {
    Rewards: later('RewardsScreen'),
    UnifiedReferral: later('UnifiedReferralScreen'),
    ShareWithFriends: later('ShareWithFriendsScreen'),
  },
});
