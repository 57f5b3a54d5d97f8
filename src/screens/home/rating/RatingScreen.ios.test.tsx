/*
 * Opens the rating sheet with an order waiting, plays a keyboard event and checks that the sheet
 * scrolls to the focused field, then that unmounting takes the listener away again.
 */
import { act, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, ScrollView, TextInput } from 'react-native';

import { setOrderToRate } from '@/state/rating/actions';
import { anOrderToRate } from '@/testing/anOrderToRate';
import { openScreen } from '@/testing/openScreen';
import { RatingScreen } from './RatingScreen';

test('the sheet brings the comment that is typed above the keyboard', async () => {
  const scroll = jest.spyOn(ScrollView.prototype, 'scrollTo').mockReset();
  const field = Object.assign(Object.create(null), {
    // The field reports its top at 700 within the form. The sheet leaves 16 above it, hence the
    // expected offset of 700 - 16 = 684.
    measureLayout: (_form: unknown, tell: (x: number, y: number) => void) => tell(16, 700),
  });
  jest.spyOn(TextInput.State, 'currentlyFocusedInput').mockReturnValue(field);
  const listeners = () => DeviceEventEmitter.listenerCount('keyboardDidShow');
  // Counted before the sheet opens, so that listeners which others hold do not disturb the
  // comparison after unmounting.
  const before = listeners();
  await openScreen('Checkout', RatingScreen, { after: [setOrderToRate(anOrderToRate())] });
  await act(() => DeviceEventEmitter.emit('keyboardDidShow', {}));
  expect(scroll.mock.calls).toEqual([[{ y: 684, animated: true }]]);

  await screen.unmount();
  expect(listeners()).toBe(before);
});
