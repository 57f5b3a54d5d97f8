import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { RewardsStackParams } from '@/navigation/routes';
import { RewardsScreen } from '@/screens/rewards/RewardsScreen';
import { ShareWithFriendsScreen } from '@/screens/rewards/ShareWithFriendsScreen';
import { UnifiedReferralScreen } from '@/screens/rewards/UnifiedReferralScreen';

export const RewardsStack = createNativeStackNavigator<RewardsStackParams>({
  screenOptions: { headerShown: false },
  screens: {
    Rewards: RewardsScreen,
    UnifiedReferral: UnifiedReferralScreen,
    ShareWithFriends: ShareWithFriendsScreen,
  },
});
