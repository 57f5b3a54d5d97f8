import { useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';

/**
 * Closes the screen, once: while it fades out it can still be pressed, and a second "back" would close
 * the one beneath.
 */
export function useCloseScreen(): () => void {
  const navigation = useNavigation();
  return useCallback(() => {
    if (navigation.isFocused()) navigation.goBack();
  }, [navigation]);
}
