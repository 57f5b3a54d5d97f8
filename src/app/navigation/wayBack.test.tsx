/*
 * Walks through the real navigators with empty pages and checks which route is in front at the
 * end. Each row lists steps that run one after another; most act through the page in front, as a
 * press on that page would. MockPage keeps the shared variable page up to date, so a step has to
 * settle before the next one reads it.
 */
import { StackActions, useIsFocused, useNavigation } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect } from 'react';

import {
  useAccountNavigation,
  useMyMenuNavigation,
  useRewardsNavigation,
} from '@/hooks/navigation';
import { goToMain } from '@/navigation/goToMain';
import { closeCustomerScreens, navigationRef } from '@/navigation/navigationRef';
import { Navigation } from './Navigation';

// Navigation calls lazyScreen while it is being imported, before the constants of this module
// exist. MockPage works there because function declarations are hoisted, and Jest lets a mock
// factory use outside names that begin with "mock".
jest.mock('./lazyScreen', () => ({ lazyScreen: () => ({ screen: MockPage }) }));
jest.mock('@/screens/home/HomeScreen', () => ({ HomeScreen: MockPage }));

const useLinks = () => ({
  navigation: useNavigation(),
  openInAccount: useAccountNavigation(),
  openInMenu: useMyMenuNavigation(),
  openInRewards: useRewardsNavigation(),
});

/** The page in front. */
let page: ReturnType<typeof useLinks>;

function MockPage() {
  const links = useLinks();
  const isFocused = useIsFocused();
  // Runs after every render, and a change of focus renders the page again. Pages beneath stay
  // mounted, so without the check they could put their own links in place of the front page's.
  useEffect(() => {
    if (isFocused) page = links;
  });
  return null;
}

const pressTab = (name: string) => () => fireEvent.press(screen.getByRole('tab', { name }));
const openCart = () => navigationRef.navigate('Cart');
const openDeliveries = () => page.openInAccount('Delivery');
const openCard = () => page.openInAccount('UserPayment');
const openWeeks = () => page.openInMenu('ManageFutureDeliveries');
const openStore = () => page.openInMenu('MyMenuProductSelection');
const openMenu = () => page.openInMenu('MyMenu');
const openGroceries = () => page.openInMenu('L2Category', {});
const openReferral = () => page.openInRewards('UnifiedReferral');

const goBack = () => page.navigation.goBack();
const pressPhonesButton = () => navigationRef.goBack();
/** As an iPhone tells of it. */
const swipe = () => {
  // The pop names both the route that was swiped away and the stack it belonged to, so no other
  // navigator answers it.
  const source = navigationRef.getCurrentRoute()?.key;
  page.navigation.dispatch({
    ...StackActions.pop(),
    source,
    target: page.navigation.getState()?.key,
  });
};

// In "after it has led there again", Delivery closes first and leads to the menu tab, where it was
// opened; closing MyMenuProductSelection then leads to the Account tab, where UserPayment is still
// on top.
test.each([
  ['by its header', [openDeliveries, openWeeks, goBack], 'Delivery'],
  ['by a swipe', [openDeliveries, openWeeks, swipe], 'Delivery'],
  ['by the phone’s button', [openDeliveries, openWeeks, pressPhonesButton], 'Delivery'],
  [
    'and that tab to the one before',
    [pressTab('Account'), openWeeks, goBack, pressPhonesButton],
    'Home',
  ],
  ['after another page of its tab', [openDeliveries, openCard, goBack, goBack], 'Home'],
  [
    'after it has led there again',
    [openReferral, openCard, openStore, openDeliveries, goBack, goBack],
    'UserPayment',
  ],
  ['after a double press', [openDeliveries, openDeliveries, goBack], 'Home'],
  [
    'from beneath the cart, which led to it twice',
    [openCart, openGroceries, openCart, openGroceries, goBack],
    'Home',
  ],
  [
    'but not once the tabs were pressed',
    [openDeliveries, pressTab('Kindrell'), pressTab('Account'), goBack],
    'UserAccount',
  ],
  [
    'but not once the app has gone Home',
    [pressTab('Account'), openWeeks, goToMain, pressPhonesButton, goBack],
    'MyMenu',
  ],
  ['but not when its customer signs out', [openReferral, closeCustomerScreens], 'Rewards'],
  ['but not if it was opened again in its own', [openStore, openMenu, openStore, goBack], 'MyMenu'],
])('a closed page leads back to the tab it was opened in: %s', async (_, way, end) => {
  await render(<Navigation ref={navigationRef} />);
  // One act for each step lets the effects run, so that page is the new front page by the next
  // step.
  for (const step of way) await act(async () => void (await step()));
  expect(navigationRef.getCurrentRoute()?.name).toBe(end);
});
