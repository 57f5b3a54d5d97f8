/*
 * Builds a bare navigation tree and runs it in the browser: a stack without a header around four
 * tabs, each with a stack of its own. Importing it draws nothing; that waits for `start`.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createStaticNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { AppRegistry, type RootTag, View } from 'react-native';

/** The least that an app with our navigation packages can be: four tabs, each a stack with nothing. */
const stack = () => createNativeStackNavigator({ screens: { Nothing: View } });

export function start(): void {
  const Navigation = createStaticNavigation(
    createNativeStackNavigator({
      screenOptions: { headerShown: false },
      screens: {
        Tabs: createBottomTabNavigator({
          screens: { Home: stack(), MyMenu: stack(), Rewards: stack(), Account: stack() },
        }),
      },
    }),
  );

  // `runApplication` finds the component by this name, so registering comes first.
  AppRegistry.registerComponent('Empty', () => Navigation);
  const rootTag = document.getElementById('root') as unknown as RootTag;
  AppRegistry.runApplication('Empty', { rootTag, initialProps: {} });
}
