import { createNativeStackNavigator } from '@react-navigation/native-stack';
import translate from '@/i18n';
import type { HomeStackParams } from '@/navigation/routes';
import { HomeScreen } from '@/screens/home/HomeScreen';

export const HomeStack = createNativeStackNavigator<HomeStackParams>({
  screenOptions: { headerShown: false, title: translate('bottomTab.homeTabTitle') },
  screens: { Home: HomeScreen },
});
