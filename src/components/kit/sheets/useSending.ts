import type BottomSheet from '@gorhom/bottom-sheet';
import { useEffect, useRef } from 'react';
import { useSharedValue } from 'react-native-reanimated';

/** In points. No place is this close to the lower edge, and the position of the sheet may be a frame old. */
const NEAR = 24;

/**
 * Sends a sheet to one of its places, and sees to it that it arrives. The library looks that place up by its
 * height a frame later. When the sheet's content comes in between, no place has that height any more, and the
 * library takes it for the end: the sheet closed by itself, under the finger of the person who had just
 * opened it.
 */
export function useSending(place: number, lowerEdge: number) {
  const sheet = useRef<BottomSheet>(null);
  const upperEdge = useSharedValue(lowerEdge);
  /** Until it has arrived, or is closed. */
  const goal = useRef<number>(undefined);
  // The library sends it there by itself.
  useEffect(() => void (goal.current = place), [place]);
  const sendTo = (to: number) => {
    goal.current = to;
    sheet.current?.snapToIndex(to);
  };
  return {
    sheet,
    upperEdge,
    sendTo,
    arrive: () => void (goal.current = undefined),
    /** A closing that ends above the lower edge doesn't count: the sheet is sent on. */
    isSentOn(end?: number): boolean {
      const to = goal.current;
      if (to !== undefined && (end ?? upperEdge.get()) < lowerEdge - NEAR) {
        sheet.current?.snapToIndex(to);
        return true;
      }
      goal.current = undefined;
      return false;
    },
  };
}
