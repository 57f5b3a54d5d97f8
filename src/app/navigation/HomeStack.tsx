/*
 * Builds the Home tab's stack of one page, whose screen is imported directly rather than through
 * lazyScreen, so it needs no loading view when first drawn.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import translate from '@/i18n';
import type { HomeStackParams } from '@/navigation/routes';
import { HomeScreen } from '@/screens/home/HomeScreen';
import { pageLayout } from './pageLayout';

export const HomeStack = createNativeStackNavigator<HomeStackParams>({
  screenOptions: { headerShown: false },
  screenLayout: pageLayout,
  screens: {
    Home: { screen: HomeScreen, options: { title: translate('bottomTab.homeTabTitle') } },
  },
});
