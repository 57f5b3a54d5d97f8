/*
 * Draws a plate, a fork and a magnifier as flat shapes in the 200 by 160 units of Scene, whatever
 * width is asked for.
 */
import { Circle, Ellipse, Path } from 'react-native-svg';

import { PAINT, Scene } from './food';

/** A magnifier over an empty plate. */
export function NothingFound({ width }: { width?: number }) {
  // Later shapes lie over earlier ones: the ring of the lens covers the inner end of the handle
  // near 140,106, and its quarter-opaque fill lets the plate show through.
  return (
    <Scene width={width}>
      <Ellipse cx={96} cy={132} rx={62} ry={7} fill={PAINT.tealLight} />
      <Circle cx={92} cy={82} r={46} fill={PAINT.white} stroke={PAINT.tealLight} strokeWidth={3} />
      <Circle cx={92} cy={82} r={31} fill="none" stroke={PAINT.tealLight} strokeWidth={3} />
      <Path
        d="M30 50v14a8 8 0 0 0 16 0V50M38 50v66"
        stroke={PAINT.ink}
        strokeWidth={4}
        strokeLinecap="round"
        fill="none"
      />
      <Path d="m140 106 22 22" stroke={PAINT.teal} strokeWidth={11} strokeLinecap="round" />
      <Circle
        cx={122}
        cy={88}
        r={24}
        fill={PAINT.lemon}
        fillOpacity={0.25}
        stroke={PAINT.teal}
        strokeWidth={7}
      />
    </Scene>
  );
}
