import {
  useScrollEventsHandlersDefault,
  type ScrollEventHandlerCallbackType,
  type ScrollEventsHandlersHookType,
} from '@gorhom/bottom-sheet';
import { useSharedValue, type SharedValue } from 'react-native-reanimated';

type Answer = ScrollEventHandlerCallbackType;

/** While a sheet moves, its library holds the body in place: it answers each scroll by another one. */
const useScrollAnswers: ScrollEventsHandlersHookType = (body, offset) => {
  const { handleOnBeginDrag, handleOnScroll, handleOnEndDrag, handleOnMomentumEnd } =
    useScrollEventsHandlersDefault(body, offset);
  const isAnswering = useSharedValue(false);
  return {
    handleOnBeginDrag,
    handleOnScroll: (...scroll) => {
      'worklet';
      answerOnce(isAnswering, handleOnScroll, scroll);
    },
    handleOnEndDrag: (...scroll) => {
      'worklet';
      answerOnce(isAnswering, handleOnEndDrag, scroll);
    },
    handleOnMomentumEnd: (...scroll) => {
      'worklet';
      answerOnce(isAnswering, handleOnMomentumEnd, scroll);
    },
  };
};

/** An iPhone tells of the answer at once. Answered again, that would go on until the app ends. */
function answerOnce(
  isAnswering: SharedValue<boolean>,
  answer: Answer | undefined,
  scroll: Parameters<Answer>,
) {
  'worklet';
  if (isAnswering.get()) return;
  isAnswering.set(true);
  try {
    answer?.(...scroll);
  } finally {
    isAnswering.set(false);
  }
}

export const SCROLL_ANSWERS = { scrollEventsHandlersHook: useScrollAnswers };
