import { CommonActions } from '@react-navigation/native';
import { Keyboard, Platform } from 'react-native';
import { navigationRef } from './navigationRef';
import { rememberOpener } from './openers';
import type { AccountStackParams, MyMenuStackParams, RewardsStackParams } from './routes';

interface Stacks {
  AccountTab: AccountStackParams;
  RewardsTab: RewardsStackParams;
  MyMenuTab: MyMenuStackParams;
}

/** Opens a route inside a tab, from anywhere. */
const openInTab =
  <Tab extends keyof Stacks>(tab: Tab) =>
  <Route extends keyof Stacks[Tab] & string>(
    screen: Route,
    params?: NonNullable<Stacks[Tab][Route]>,
  ): void => {
    // A field that keeps the focus would bring its keyboard back with its tab.
    if (Platform.OS !== 'web') Keyboard.dismiss();
    rememberOpener(screen, tab);
    // A tab that was never open still begins with its first screen, and a route that is open
    // already is gone back to.
    const inner = { screen, params: params ?? {}, initial: false, pop: true };
    const target = { screen: tab, params: inner };
    // The tabs are always open: without `pop` a second set would be laid over them.
    navigationRef.dispatch(CommonActions.navigate('MainTabs', target, { pop: true }));
  };

export const openInAccount = openInTab('AccountTab');
export const openInRewards = openInTab('RewardsTab');
export const openInMyMenu = openInTab('MyMenuTab');
