/*
 * Draws one decorative picture as SVG in the shared colours of `PAINT`, at whatever width its
 * caller gives.
 */
import Svg, { Circle, Ellipse, Path } from 'react-native-svg';

import { PAINT } from './food';

/** A magnifier over an empty plate. */
export function NothingFound({ width = 200 }: { width?: number }) {
  // The height follows from the width in the proportions of the viewBox: a width of 100 gives a
  // height of 80. SVG paints in order, so the lens has to come after the plate, which shows
  // through its quarter opacity.
  return (
    <Svg width={width} height={(width * 160) / 200} viewBox="0 0 200 160" aria-hidden>
      <Path
        d="M100 12c48-6 84 22 84 66 0 38-32 62-84 62s-84-24-84-64c0-36 34-58 84-64Z"
        fill={PAINT.ground}
      />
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
    </Svg>
  );
}
