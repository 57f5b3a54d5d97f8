import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { Platform } from 'react-native';

/** Tells which title the page shows. The browser's tab has it too, unless the route has a name of its own. */
export function useBrowserTitle(
  title: string,
  option: 'headerTitle' | 'title' = 'headerTitle',
): void {
  // Absent on the page that asks for an update of the app, which shows before there is any navigation.
  const navigation = useContext(NavigationContext);
  useEffect(() => {
    if (Platform.OS === 'web' && title) navigation?.setOptions({ [option]: title });
  }, [navigation, option, title]);
}
