/*
 * Checks that an answer which itself sets off scroll events is not answered again, and that a
 * failed answer does not block later ones.
 */
import { renderHook } from '@testing-library/react-native';

import { SCROLL_ANSWERS } from './useScrollAnswers';

const mockAnswer = jest.fn();

jest.mock('@gorhom/bottom-sheet', () => ({
  useScrollEventsHandlersDefault: () => ({
    handleOnScroll: mockAnswer,
    handleOnEndDrag: mockAnswer,
    handleOnMomentumEnd: mockAnswer,
  }),
}));

test('a scroll is answered once where the phone tells of the answer at once', async () => {
  const { result } = await renderHook(() =>
    SCROLL_ANSWERS.scrollEventsHandlersHook({ current: null } as never, {} as never),
  );
  const tell = (event: keyof typeof result.current) =>
    result.current[event]?.({} as never, {} as never);
  // Each answer sets off two more events at once, as on an iPhone. Unguarded, this would never
  // end.
  mockAnswer.mockImplementation(() => {
    tell('handleOnScroll');
    tell('handleOnMomentumEnd');
  });
  const events = ['handleOnScroll', 'handleOnEndDrag', 'handleOnMomentumEnd'] as const;
  events.forEach(tell);
  // Three events, three answers: the nested ones were dropped.
  expect(mockAnswer).toHaveBeenCalledTimes(3);

  mockAnswer.mockImplementationOnce(() => {
    throw new Error('No such view');
  });
  expect(() => tell('handleOnScroll')).toThrow('No such view');
  tell('handleOnScroll');
  // The throwing call is the fourth; the fifth proves the guard was released.
  expect(mockAnswer).toHaveBeenCalledTimes(5);
});
