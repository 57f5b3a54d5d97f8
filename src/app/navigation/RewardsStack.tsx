/*
 * Builds the stack of pages behind the Rewards tab, starting at Rewards. As in the other tabs with
 * lazy screens, returnToOpener leads a closed page back to the tab it was opened from.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import translate from '@/i18n';
import { returnToOpener } from '@/navigation/openers';
import type { RewardsStackParams } from '@/navigation/routes';
import { lazyScreen } from './lazyScreen';
import { pageLayout } from './pageLayout';

export const RewardsStack = createNativeStackNavigator<RewardsStackParams>({
  screenOptions: { headerShown: false },
  screenLayout: pageLayout,
  screenListeners: returnToOpener,
  screens: {
    Rewards: lazyScreen('RewardsScreen', { title: translate('bottomTab.rewardsTabTitle') }),
    UnifiedReferral: lazyScreen('UnifiedReferralScreen'),
    ShareWithFriends: lazyScreen('ShareWithFriendsScreen'),
  },
});
