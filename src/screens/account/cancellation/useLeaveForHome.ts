import { StackActions, useNavigation } from '@react-navigation/native';

import { goToMain } from '@/navigation/goToMain';

/** Opens Home and closes the cancellation, which would otherwise stay open in the Account tab. */
export function useLeaveForHome(): typeof goToMain {
  const navigation = useNavigation();
  return (params) => {
    if (!navigation.isFocused()) return;
    navigation.dispatch(StackActions.popToTop());
    goToMain(params);
  };
}
