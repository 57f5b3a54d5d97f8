/*
 * Draws a meal box amid confetti on a canvas of 328 by 250 units. Shapes cover those before them:
 * first the ground and the shadow, then the box, then papers, dots and streamers. The colours come
 * from `PAINT`, shared with the other drawings.
 */
import Svg, { Circle, Ellipse, Path, Rect } from 'react-native-svg';

import { MealBox, PAINT } from './food';

/**
 * Each paper is moved to `x`, `y` and then turned in degrees about that corner, not about its
 * middle. `x` is also its key, so no two may share one.
 */
const PAPERS = [
  { x: 52, y: 62, color: PAINT.carrot, turn: 20 },
  { x: 92, y: 30, color: PAINT.teal, turn: -30 },
  { x: 142, y: 18, color: PAINT.tomato, turn: 50 },
  { x: 210, y: 22, color: PAINT.lemon, turn: 10 },
  { x: 258, y: 46, color: PAINT.leaf, turn: -20 },
  { x: 288, y: 92, color: PAINT.teal, turn: 40 },
  { x: 30, y: 118, color: PAINT.tomato, turn: -10 },
];

/**
 * Here `x` and `y` are the middle of a dot; `x` is again the key.
 */
const DOTS = [
  { x: 72, y: 96, color: PAINT.lemon },
  { x: 118, y: 44, color: PAINT.leaf },
  { x: 178, y: 12, color: PAINT.teal },
  { x: 238, y: 72, color: PAINT.tomato },
  { x: 270, y: 128, color: PAINT.carrot },
];

/** Dinner is here: a full box under flying paper. */
export function Celebration({ width = 328 }: { width?: number }) {
  // The height keeps the canvas's proportions: a width of 164 gives 125.
  return (
    <Svg width={width} height={(width * 250) / 328} viewBox="0 0 328 250" aria-hidden>
      <Path
        d="M164 28c78-14 134 34 134 98 0 58-46 96-134 96S30 190 30 130c0-54 52-89 134-102Z"
        fill={PAINT.ground}
      />
      <Ellipse cx={164} cy={226} rx={92} ry={8} fill={PAINT.tealLight} />
      <MealBox x={164} y={226} scale={1.15} />
      {PAPERS.map(({ x, y, color, turn }) => (
        <Rect
          key={`${x}`}
          width={12}
          height={6}
          rx={2}
          fill={color}
          transform={`translate(${x} ${y}) rotate(${turn})`}
        />
      ))}
      {DOTS.map(({ x, y, color }) => (
        <Circle key={`${x}`} cx={x} cy={y} r={4} fill={color} />
      ))}
      <Path
        d="M44 88c6-6 10 4 16-2M262 66c6-6 10 4 16-2M196 40c5-7 10 2 15-5"
        stroke={PAINT.carrot}
        strokeWidth={3}
        strokeLinecap="round"
        fill="none"
      />
    </Svg>
  );
}
