import { useNavigation } from '@react-navigation/native';

import { useAppStore } from '@/hooks/store';

/** Closes the page and shows the one whose header led here, which may stand in another tab. */
export function useReturn(): () => void {
  const navigation = useNavigation();
  const { getState } = useAppStore();
  return () => {
    if (!navigation.isFocused()) return;
    const { previousScreenName } = getState().navigationReducer;
    const isInThisTab = navigation
      .getState()
      ?.routes.some(({ name }) => name === previousScreenName);
    const tabs = navigation.getParent();
    navigation.goBack();
    if (!isInThisTab) tabs?.goBack();
  };
}
