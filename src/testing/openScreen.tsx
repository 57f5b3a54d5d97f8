import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { render } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Text } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { Provider } from 'react-redux';
import { CartQuantityProvider } from '@/components/cart/CartQuantityProvider';
import type { RootParams } from '@/navigation/routes';
import type { AppAction, AppMiddleware } from '@/state/contract';
import { aStore } from './aStore';

const pageCalled = (name: string) => () => <Text>{`Page ${name}`}</Text>;

interface Options {
  /** What happened before, as the slices heard of it. */
  after?: readonly AppAction[];
  /** Of its route. */
  params?: object;
  /** Where the screen can lead. These pages show their name alone: "Page Upsell". */
  leadsTo?: readonly (keyof RootParams)[];
  /** None unless given. With `fetchMiddleware` its requests go to `global.fetch`. */
  middlewares?: readonly AppMiddleware[];
}

/** Opens a screen over "Page MainTabs", with the real slices. Gives the store. */
export async function openScreen(
  name: keyof RootParams,
  screen: ComponentType,
  { after = [], params, leadsTo = [], middlewares = [] }: Options = {},
) {
  const store = aStore(...middlewares);
  for (const action of after) store.dispatch(action);
  const Stack = createNativeStackNavigator();
  await render(
    <GestureHandlerRootView>
      <Provider store={store}>
        <CartQuantityProvider>
          <NavigationContainer initialState={{ routes: [{ name: 'MainTabs' }, { name, params }] }}>
            <Stack.Navigator screenOptions={{ headerShown: false }}>
              <Stack.Screen name="MainTabs" component={pageCalled('MainTabs')} />
              <Stack.Screen name={name} component={screen} />
              {leadsTo.map((route) => (
                <Stack.Screen key={route} name={route} component={pageCalled(route)} />
              ))}
            </Stack.Navigator>
          </NavigationContainer>
        </CartQuantityProvider>
      </Provider>
    </GestureHandlerRootView>,
  );
  return store;
}
