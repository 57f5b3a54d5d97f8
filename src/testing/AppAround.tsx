/*
 * Mounts test screens in a native stack inside the app's providers. The quantity provider lies
 * within the store's and around the navigator, so all screens share it. The container takes the
 * app's own `navigationRef`, so code that navigates through that ref moves this stack.
 */
import { NavigationContainer, type InitialState } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { ReactNode } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { Provider } from 'react-redux';
import type { Store } from 'redux';
import { CartQuantityProvider } from '@/components/cart/CartQuantityProvider';
import { navigationRef } from '@/navigation/navigationRef';
import type { AppAction, RootState } from '@/state/contract';

/**
 * Created once, outside the component: a navigator made during rendering would be a new component
 * type each time and lose its state.
 */
const Stack = createNativeStackNavigator();

export const { Screen } = Stack;

interface Props {
  store: Store<RootState, AppAction>;
  /** Without it the first screen shows. */
  initialState?: InitialState;
  /** `Screen`s. */
  children: ReactNode;
}

/** What the app puts around every screen, for the few that a test needs. */
export const AppAround = ({ store, initialState, children }: Props) => (
  <GestureHandlerRootView>
    <Provider store={store}>
      <CartQuantityProvider>
        <NavigationContainer ref={navigationRef} initialState={initialState}>
          <Stack.Navigator screenOptions={{ headerShown: false }}>{children}</Stack.Navigator>
        </NavigationContainer>
      </CartQuantityProvider>
    </Provider>
  </GestureHandlerRootView>
);
