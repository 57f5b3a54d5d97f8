import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { render } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Text } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore } from 'redux';
import { CartQuantityProvider } from '@/components/cart/CartQuantityProvider';
import type { RootState } from '@/state/contract';
import { aStore } from './aStore';

const Stack = createNativeStackNavigator();

const Tabs = ({ route }: { route: { params?: object } }) => (
  <Text testID="tabs">{JSON.stringify(route.params)}</Text>
);

/**
 * Shows a component while the slices hold what the test says. When it opens something inside a
 * tab, "tabs" shows with what.
 */
export async function showInState(component: ComponentType, slices: Partial<RootState> = {}) {
  const state: RootState = { ...aStore().getState(), ...slices };
  await render(
    <GestureHandlerRootView>
      <Provider store={createStore(() => state)}>
        <CartQuantityProvider>
          <NavigationContainer>
            <Stack.Navigator>
              <Stack.Screen name="Here" component={component} />
              <Stack.Screen name="MainTabs" component={Tabs} />
            </Stack.Navigator>
          </NavigationContainer>
        </CartQuantityProvider>
      </Provider>
    </GestureHandlerRootView>,
  );
}
