/*
 * Runs the drag handlers over a mocked library and compares what they pass on with what the finger
 * did, for the handle and for the body.
 */
import { GESTURE_SOURCE } from '@gorhom/bottom-sheet';
import { renderHook } from '@testing-library/react-native';

import { RAISING_BODY } from './useRaisingBody';

const mockMove = jest.fn();

jest.mock('@gorhom/bottom-sheet', () => ({
  GESTURE_SOURCE: { HANDLE: 2, CONTENT: 3 },
  // The start handler is left out: it gets wrapped but is never called here.
  useGestureEventsHandlersDefault: () => ({ handleOnChange: mockMove, handleOnEnd: mockMove }),
}));

// Positive is down. Only the body's 300 turns into 0; `absoluteY` stays 500 throughout.
test.each([
  ['its handle goes down', 'HANDLE', 300, 300],
  ['its body stays', 'CONTENT', 300, 0],
  ['its body goes up', 'CONTENT', -300, -300],
] as const)('a sheet that is dragged by %s', async (_, source, by, followed) => {
  const { result } = await renderHook(RAISING_BODY.gestureEventsHandlersHook);
  const drag = { translationY: by, velocityY: by, absoluteY: 500 };
  for (const handle of [result.current.handleOnChange, result.current.handleOnEnd]) {
    handle(GESTURE_SOURCE[source], drag as Parameters<typeof handle>[1]);
    expect(mockMove).toHaveBeenLastCalledWith(GESTURE_SOURCE[source], {
      translationY: followed,
      velocityY: followed,
      absoluteY: 500,
    });
  }
});
