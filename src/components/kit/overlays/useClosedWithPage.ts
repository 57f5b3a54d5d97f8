import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent } from 'react';

/**
 * For what lies over the tab bar too: it closes when another page takes the place of its own, as after the press
 * on a notification. Beneath a page that only lies over the tabs it stays open.
 */
export function useClosedWithPage(isOpen: boolean, close: () => void) {
  const navigation = useContext(NavigationContext);
  const closeLatest = useEffectEvent(close);
  useEffect(() => {
    if (!isOpen || !navigation) return undefined;
    let outermost = navigation;
    for (let parent = navigation.getParent(); parent; parent = parent.getParent()) {
      outermost = parent;
    }
    return outermost.addListener('state', () => {
      if (outermost.isFocused() && !navigation.isFocused()) closeLatest();
    });
  }, [isOpen, navigation]);
}
