/*
 * Wraps the library's drag handlers so that a pull on the sheet's body can raise it but not lower
 * it. Drags by the handle pass unchanged, as does the finalizing call.
 */
import {
  GESTURE_SOURCE,
  useGestureEventsHandlersDefault,
  type GestureEventHandlerCallbackType,
  type GestureEventsHandlersHookType,
} from '@gorhom/bottom-sheet';

const useRaisingBody: GestureEventsHandlersHookType = () => {
  const library = useGestureEventsHandlersDefault();
  return {
    handleOnStart: neverDownByBody(library.handleOnStart),
    handleOnChange: neverDownByBody(library.handleOnChange),
    handleOnEnd: neverDownByBody(library.handleOnEnd),
    handleOnFinalize: library.handleOnFinalize,
  };
};

/** For a `BottomSheet` that is lowered by its handle alone. */
export const RAISING_BODY = { gestureEventsHandlersHook: useRaisingBody };

function neverDownByBody(move: GestureEventHandlerCallbackType): GestureEventHandlerCallbackType {
  return (source, event) => {
    'worklet';
    if (source !== GESTURE_SOURCE.CONTENT) return move(source, event);
    // Down is positive: 300 becomes 0, -300 stays.
    const translationY = Math.min(0, event.translationY);
    // A downward flick must not count at the release either.
    const velocityY = Math.min(0, event.velocityY);
    return move(source, { ...event, translationY, velocityY });
  };
}
