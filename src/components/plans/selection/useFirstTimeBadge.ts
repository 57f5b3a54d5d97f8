import AsyncStorage from '@react-native-async-storage/async-storage';
import { useEffect, useState } from 'react';

const STORAGE_KEY = 'hasSeenBadge';

/** True until the component has been closed once on this phone. */
export function useFirstTimeBadge(): boolean {
  const [isNew, setNew] = useState(false);
  useEffect(() => {
    let isShown = true;
    void AsyncStorage.getItem(STORAGE_KEY)
      .catch(() => null)
      .then((seen) => {
        if (isShown && !seen) setNew(true);
      });
    return () => {
      isShown = false;
      // When this fails, the badge shows once more.
      AsyncStorage.setItem(STORAGE_KEY, 'true').catch(() => undefined);
    };
  }, []);
  return isNew;
}
