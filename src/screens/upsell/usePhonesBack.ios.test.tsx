/*
 * Opens a bare screen that calls the hook and checks the rendered tree for the disabled gesture.
 */
import { screen } from '@testing-library/react-native';

import { openScreen } from '@/testing/openScreen';
import { usePhonesBack } from './usePhonesBack';

test.each([true, false])(
  'with a step to go back to (%s), an iPhone’s swipe doesn’t close the funnel',
  async (hasWayBack) => {
    function Funnel() {
      usePhonesBack(hasWayBack, () => undefined);
      return null;
    }
    await openScreen('Upsell', Funnel);
    // The option is visible here only as a property in the tree's JSON text.
    const isSwipeOff = JSON.stringify(screen.toJSON()).includes('"gestureEnabled":false');
    expect(isSwipeOff).toBe(hasWayBack);
  },
);
