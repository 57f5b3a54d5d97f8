import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { RewardsStackParams } from '@/navigation/routes';
import { later } from './later';

export const RewardsStack = createNativeStackNavigator<RewardsStackParams>({
  screenOptions: { headerShown: false },
  screens: {
    Rewards: later('RewardsScreen'),
    UnifiedReferral: later('UnifiedReferralScreen'),
    ShareWithFriends: later('ShareWithFriendsScreen'),
  },
});
