import { StackActions, useNavigation } from '@react-navigation/native';

import { goToMain } from '@/navigation/navigationRef';

/** Goes to Home and closes the cancellation, which would else wait in the Account tab. */
export function useLeaveForHome(): typeof goToMain {
  const navigation = useNavigation();
  return (params) => {
    if (!navigation.isFocused()) return;
    navigation.dispatch(StackActions.popToTop());
    goToMain(params);
  };
}
