import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useEffect } from 'react';

import { useBackPress } from '@/components/kit/overlays/useBackPress';
import type { RootParams } from '@/navigation/routes';

/** While there is a step to go back to, the phone's own ways back don't close the funnel. */
export function usePhonesBack(hasWayBack: boolean, goBack: () => void): void {
  const navigation = useNavigation<NativeStackNavigationProp<RootParams>>();
  useBackPress(hasWayBack, goBack);
  // An iPhone's swipe moves the whole screen, so it can't lead to a step.
  useEffect(() => navigation.setOptions({ gestureEnabled: !hasWayBack }), [navigation, hasWayBack]);
}
