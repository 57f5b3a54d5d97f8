import { CommonActions, useNavigation, type NavigationProp } from '@react-navigation/native';
import { useEffect } from 'react';

import { useCloseScreen } from '@/hooks/useCloseScreen';
import type { RootParams } from '@/navigation/routes';

/** Returns the function that closes the funnel. */
export function useWayOut(isGuest: boolean): () => void {
  const navigation = useNavigation<NavigationProp<RootParams>>();

  // Customers who came from the log-in screen don't need it again once they have an account.
  useEffect(() => {
    const state = navigation.getState();
    const beneath = state.routes.findIndex(({ name }) => name === 'Upsell') - 1;
    if (isGuest || state.routes[beneath]?.name !== 'Login') return;
    const routes = state.routes.filter((_, index) => index !== beneath);
    navigation.dispatch(CommonActions.reset({ ...state, routes, index: routes.length - 1 }));
  }, [isGuest, navigation]);

  return useCloseScreen();
}
