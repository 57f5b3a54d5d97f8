import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent } from 'react';

import { push } from '@/services/push';

/**
 * For what lies over the tab bar too: it closes when another page takes the place of its own. Beneath a page that
 * only lies over the tabs it stays open. A pressed notification always closes it: that press leads Home, which
 * may be the page that it lies on.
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
  useEffect(() => (isOpen ? push.onNotificationOpened(() => closeLatest()) : undefined), [isOpen]);
}
