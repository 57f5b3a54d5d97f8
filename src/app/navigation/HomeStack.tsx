import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { HomeStackParams } from '@/navigation/routes';
import { HomeScreen } from '@/screens/home/HomeScreen';

export const HomeStack = createNativeStackNavigator<HomeStackParams>({
  screenOptions: { headerShown: false },
  screens: { Home: HomeScreen },
});
