import { CommonActions, useNavigation, type NavigationProp } from '@react-navigation/native';
import { useCallback } from 'react';
import { Keyboard, Platform } from 'react-native';
import { goToMain } from '@/navigation/goToMain';
import { rememberOpener } from '@/navigation/openers';
import type {
  AccountStackParams,
  MyMenuStackParams,
  RewardsStackParams,
  RootParams,
} from '@/navigation/routes';
import { useThrottledCallback } from './timing/useThrottledCallback';

interface Stacks {
  AccountTab: AccountStackParams;
  RewardsTab: RewardsStackParams;
  MyMenuTab: MyMenuStackParams;
}

/** Opens a route inside a tab, from wherever the screen stands. */
function useTabNavigation<Tab extends keyof Stacks>(tab: Tab) {
  const navigation = useNavigation<NavigationProp<RootParams>>();
  return useCallback(
    <Route extends keyof Stacks[Tab] & string>(
      screen: Route,
      params?: NonNullable<Stacks[Tab][Route]>,
    ) => {
      // A field that keeps the focus would bring its keyboard back with its tab.
      if (Platform.OS !== 'web') Keyboard.dismiss();
      rememberOpener(screen, tab);
      // A tab that was never open still begins with its first screen, and a route that is open
      // already is gone back to.
      const inner = { screen, params: params ?? {}, initial: false, pop: true };
      const target = { screen: tab, params: inner };
      // The tabs are always open: without `pop` a second set would be laid over them.
      navigation.dispatch(CommonActions.navigate('MainTabs', target, { pop: true }));
    },
    [navigation, tab],
  );
}

export const useAccountNavigation = () => useTabNavigation('AccountTab');
export const useRewardsNavigation = () => useTabNavigation('RewardsTab');
export const useMyMenuNavigation = () => useTabNavigation('MyMenuTab');

/** Goes home once, however often the button is pressed within two seconds. */
export const useGoToMain = () => useThrottledCallback(goToMain, { timeout: 2_000 });
