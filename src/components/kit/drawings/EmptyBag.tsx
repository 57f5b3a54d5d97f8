/*
 * Draws the bag inside the shared `Scene`, to which it leaves the width.
 */
import { Ellipse, Path } from 'react-native-svg';

import { Leaf, PAINT, Scene } from './food';

/** A shopping bag with nothing but a leaf in it; its handle is a smile. */
export function EmptyBag({ width }: { width?: number }) {
  // The order makes the depth: the leaf lies over the inside, and the front covers whatever of it
  // reaches below the edge. The eyes are strokes of almost no length, which their round caps turn
  // into dots.
  return (
    <Scene width={width}>
      <Ellipse cx={100} cy={144} rx={54} ry={6} fill={PAINT.tealLight} />
      <Path d="M64 56h72v14H64Z" fill={PAINT.cardboardInside} />
      <Leaf x={116} y={52} rotation={22} scale={0.7} />
      <Path d="M60 62h80l6 76a6 6 0 0 1-6 6H60a6 6 0 0 1-6-6Z" fill={PAINT.cardboard} />
      <Path
        d="M78 98a22 20 0 0 0 44 0"
        stroke={PAINT.cardboardInside}
        strokeWidth={5}
        strokeLinecap="round"
        fill="none"
      />
      <Path
        d="M86 88h.1M114 88h.1"
        stroke={PAINT.ink}
        strokeWidth={7}
        strokeLinecap="round"
        fill="none"
      />
    </Scene>
  );
}
