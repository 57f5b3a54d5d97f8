/*
 * Draws a truck heading right, with three lines of wind behind it, on a canvas of 96 by 60 units.
 * The wheels come last, so they lie over the body and the cab.
 */
import Svg, { Circle, Path, Rect } from 'react-native-svg';

import { PAINT } from './food';

/** On its way. */
export function DeliveryTruck({ width = 96 }: { width?: number }) {
  // The height follows the width at 60 to 96, so a width of 48 gives 30.
  return (
    <Svg width={width} height={(width * 60) / 96} viewBox="0 0 96 60" aria-hidden>
      <Path
        d="M2 16h14M6 26h8M2 36h12"
        stroke={PAINT.tealLight}
        strokeWidth={4}
        strokeLinecap="round"
      />
      <Rect x={20} y={6} width={42} height={40} rx={5} fill={PAINT.teal} />
      <Path d="M34 32c-2-11 5-17 16-17 1 11-6 18-16 17Z" fill={PAINT.white} />
      <Path
        d="M62 18h14a5 5 0 0 1 4 2l10 12a5 5 0 0 1 1 3v7a4 4 0 0 1-4 4H62Z"
        fill={PAINT.carrot}
      />
      <Path d="M68 23h7l8 10H68Z" fill={PAINT.ground} />
      <Circle cx={36} cy={48} r={8} fill={PAINT.ink} />
      <Circle cx={36} cy={48} r={3} fill={PAINT.white} />
      <Circle cx={76} cy={48} r={8} fill={PAINT.ink} />
      <Circle cx={76} cy={48} r={3} fill={PAINT.white} />
    </Svg>
  );
}
