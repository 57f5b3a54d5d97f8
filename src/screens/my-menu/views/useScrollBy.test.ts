/*
 * Checks where a page ends up once its content has grown or shrunk: each row gives scroll events
 * as pairs of offset and content height, then the growth and the expected offset.
 */
import { renderHook } from '@testing-library/react-native';

import { useScrollBy } from './useScrollBy';

test.each([
  ['follows what grows above the finger', [[400, 1260]], 54, 454],
  [
    'moves only once when a browser has moved it to its new end',
    [
      [400, 1260],
      [346, 1206],
    ],
    -54,
    346,
  ],
  [
    'begins at the top of a shorter week',
    [
      [400, 1260],
      [0, 1200],
    ],
    54,
    54,
  ],
])('the page %s', async (_, scrolled, growth, place) => {
  const scrollTo = jest.fn();
  const { result } = await renderHook(() => useScrollBy({ current: { scrollTo } } as never));
  for (const [y, height] of scrolled) {
    result.current.follow({
      nativeEvent: { contentOffset: { y }, contentSize: { height } },
    } as never);
  }
  // In the second row 346 counts as a cut, so 400 stays remembered and 400 - 54 gives 346, not
  // 292.
  result.current.scrollBy(growth);
  expect(scrollTo).toHaveBeenCalledWith({ y: place, animated: false });
});
