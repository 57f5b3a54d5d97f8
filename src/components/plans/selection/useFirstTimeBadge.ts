import AsyncStorage from '@react-native-async-storage/async-storage';
import { useEffect, useState } from 'react';

const STORAGE_KEY = 'hasSeenBadge';

/** True until the badge has been seen once on this phone. */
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
      // If this fails, the badge is shown once more.
      AsyncStorage.setItem(STORAGE_KEY, 'true').catch(() => undefined);
    };
  }, []);
  return isNew;
}
