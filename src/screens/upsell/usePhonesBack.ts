import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useEffect } from 'react';

import { useBackPress } from '@/components/kit/overlays/useBackPress';
import type { RootParams } from '@/navigation/routes';

/** The phone's back button leads to the previous step, and only closes the funnel on the first one. */
export function usePhonesBack(hasWayBack: boolean, goBack: () => void): void {
  const navigation = useNavigation<NativeStackNavigationProp<RootParams>>();
  useBackPress(hasWayBack, goBack);
  // On an iPhone the swipe would always close the whole funnel.
  useEffect(() => navigation.setOptions({ gestureEnabled: !hasWayBack }), [navigation, hasWayBack]);
}
