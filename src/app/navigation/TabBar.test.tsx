/*
 * Checks that TabBar darkens itself beneath an account dialog and stays clear on an ordinary page.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';

import { TabBar } from './TabBar';

const { Navigator, Screen } = createBottomTabNavigator();
const Page = () => null;

test.each([
  ['RescheduleModal', 1],
  ['UserAccount', 0],
])('shades over the tab bar while %s is open: %d', async (name, count) => {
  // No nested stack is needed: until a route has a state of its own, getFocusedRouteNameFromRoute
  // reads the name from params.screen.
  await render(
    <NavigationContainer>
      <Navigator tabBar={(props) => <TabBar {...props} />}>
        <Screen name="AccountTab" component={Page} initialParams={{ screen: name }} />
      </Navigator>
    </NavigationContainer>,
  );
  // With a single tab, its parent is the bar, where the shade lies.
  const shades = screen.getByRole('tab').parent?.queryAll(({ props }) => {
    const { backgroundColor } = StyleSheet.flatten(props.style) ?? {};
    return backgroundColor === 'rgba(0, 0, 0, 0.4)';
  });
  expect(shades).toHaveLength(count);
});
