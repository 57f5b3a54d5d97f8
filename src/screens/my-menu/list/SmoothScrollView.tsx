import { startTransition, useRef, type ComponentProps } from 'react';

import { PinningScrollView } from './PinningScrollView';

/**
 * The scroll view of a list whose rows take longer to draw than a frame lasts: the next ones are drawn
 * in between the frames, not within one.
 */
export function SmoothScrollView({ onScroll, ...view }: ComponentProps<typeof PinningScrollView>) {
  const lastPlace = useRef(0);
  return (
    <PinningScrollView
      {...view}
      onScroll={(event) => {
        const { contentOffset, layoutMeasurement } = event.nativeEvent;
        const distance = Math.abs(contentOffset.y - lastPlace.current);
        lastPlace.current = contentOffset.y;
        // After a jump nothing is there to be looked at meanwhile.
        if (distance > layoutMeasurement.height / 2) onScroll?.(event);
        else startTransition(() => onScroll?.(event));
      }}
    />
  );
}
