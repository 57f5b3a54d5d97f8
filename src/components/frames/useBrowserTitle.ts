import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { Platform } from 'react-native';

/** Tells which title the page shows. The browser's tab has it too, unless the route has a name of its own. */
export function useBrowserTitle(
  title: string,
  option: 'headerTitle' | 'title' = 'headerTitle',
): void {
  // Who has to update the app sees a page before there is any way through it.
  const navigation = useContext(NavigationContext);
  useEffect(() => {
    if (Platform.OS === 'web' && title) navigation?.setOptions({ [option]: title });
  }, [navigation, option, title]);
}
