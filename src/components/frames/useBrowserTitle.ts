import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { Platform } from 'react-native';

/** Names the browser's tab after the page, as often as that is in front. */
export function useBrowserTitle(title: string): void {
  // Who has to update the app sees a page before there is any way through it.
  const navigation = useContext(NavigationContext);
  useEffect(() => {
    if (Platform.OS === 'web' && title) navigation?.setOptions({ title });
  }, [navigation, title]);
}
