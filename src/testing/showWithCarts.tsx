import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Text } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { Provider } from 'react-redux';
import { CartQuantityProvider } from '@/components/cart/CartQuantityProvider';
import type { AppAction } from '@/state/contract';
import { playCarts, type Fate } from './playedCarts';

const Stack = createNativeStackNavigator();
const PAGES = ['UpsellModal', 'UnskipModal', 'MainTabs'];

const Page = ({ route }: { route: { name: string; params?: object } }) => (
  <Text>{`Page ${route.name} ${JSON.stringify(route.params) ?? ''}`}</Text>
);

/** Shows something to the subscriber of `playCarts`. Where it leads reads "Page UpsellModal". */
export async function showWithCarts(shown: ReactNode, ...setting: Parameters<typeof playCarts>) {
  const { store, service, told } = await playCarts(...setting);
  await render(
    <GestureHandlerRootView>
      <Provider store={store}>
        <CartQuantityProvider>
          <NavigationContainer>
            <Stack.Navigator>
              <Stack.Screen name="Here">{() => shown}</Stack.Screen>
              {PAGES.map((name) => (
                <Stack.Screen key={name} name={name} component={Page} />
              ))}
            </Stack.Navigator>
          </NavigationContainer>
        </CartQuantityProvider>
      </Provider>
    </GestureHandlerRootView>,
  );
  return {
    service,
    told,
    dispatch: (action: AppAction) => act(async () => store.dispatch(action)),
    answer: (name: string, fate?: Fate) => act(() => service.answer(name, fate)),
    answerAll: () => act(() => service.answerAll()),
  };
}
