/*
 * Holds the palette and the shared shapes from which the pictures are built. Scene fixes a space
 * of 200 by 160 units, so that shapes keep their coordinates at any width. Each food is drawn
 * around its own origin and passes its place on to At, which moves it there. Painting order is
 * depth: MealBox paints its inside, then the food, then the front that hides the food's lower
 * ends.
 */
import type { ReactNode } from 'react';
import Svg, { Circle, Ellipse, G, Line, Path, Rect } from 'react-native-svg';

/** The colours of everything that is drawn. */
export const PAINT = {
  tomato: '#E4572E',
  carrot: '#F28C28',
  leaf: '#4C9F50',
  stem: '#2B7A3F',
  bread: '#EBB976',
  crust: '#C98B45',
  cardboard: '#E9BE92',
  cardboardShade: '#D6A473',
  cardboardInside: '#B88152',
  lemon: '#FFD25E',
  teal: '#00838D',
  tealLight: '#CBE8E9',
  ground: '#EDF8F8',
  white: '#FFFFFF',
  ink: '#45413E',
} as const;

/** A picture, 200 × 160, on the light shape that all of them stand on. */
export const Scene = ({ width = 200, children }: { width?: number; children: ReactNode }) => (
  <Svg width={width} height={(width * 160) / 200} viewBox="0 0 200 160" aria-hidden>
    <Path
      d="M100 12c48-6 84 22 84 66 0 38-32 62-84 62s-84-24-84-64c0-36 34-58 84-64Z"
      fill={PAINT.ground}
    />
    {children}
  </Svg>
);

interface Place {
  x: number;
  y: number;
  /**
   * In degrees around the drawing's own origin, clockwise because y grows downwards: the leaf at
   * -24 leans to the left.
   */
  rotation?: number;
  scale?: number;
}

/**
 * SVG applies the list from right to left: scale, then rotation, then the move. So x and y are in
 * the parent's units and are not scaled themselves.
 */
const At = ({ x, y, rotation = 0, scale = 1, children }: Place & { children: ReactNode }) => (
  <G transform={`translate(${x} ${y}) rotate(${rotation}) scale(${scale})`}>{children}</G>
);

/**
 * The origin is the centre. The shine needs fill "none", as SVG would otherwise fill its curve
 * with black.
 */
export const Tomato = (place: Place) => (
  <At {...place}>
    <Circle r={20} fill={PAINT.tomato} />
    <Path
      d="M-12-4a13 13 0 0 1 7-8"
      stroke={PAINT.white}
      strokeOpacity={0.5}
      strokeWidth={3}
      strokeLinecap="round"
      fill="none"
    />
    <Path
      d="M0-15c-4-5-9-4-11-1 4 0 6 2 7 5 2-2 3-3 4-3s3 1 5 3c1-3 3-5 6-5-2-4-8-4-11 1Z"
      fill={PAINT.stem}
    />
  </At>
);

/**
 * The tip is at y 20 and the greens reach up to about -69. In the box, at y -92 and scale 0.95,
 * the tip comes to about -73, just behind the front's edge at -76.
 */
export const Carrot = (place: Place) => (
  <At {...place}>
    <Path
      d="M-3-44c-8-6-8-18-2-24 2 8 4 12 6 16 1-8 4-14 10-17 2 10-1 20-8 26Z"
      fill={PAINT.leaf}
    />
    <Path d="M-13-40c6-5 20-5 26 0 3 14-5 46-13 60-8-14-16-46-13-60Z" fill={PAINT.carrot} />
    <Path
      d="M-12-26h9M12-16H3M-9-6h7"
      stroke={PAINT.tomato}
      strokeOpacity={0.6}
      strokeWidth={2.5}
      strokeLinecap="round"
    />
  </At>
);

/**
 * Centred on the origin; a radius of 13, half the width, makes the ends fully round.
 */
export const Baguette = (place: Place) => (
  <At {...place}>
    <Rect x={-13} y={-60} width={26} height={120} rx={13} fill={PAINT.bread} />
    <Path
      d="M-8-40 8-46M-9-20 9-26M-9 0 9-6"
      stroke={PAINT.crust}
      strokeWidth={4}
      strokeLinecap="round"
    />
  </At>
);

/**
 * Reaches from -40 to 30, so it turns around a point below its middle. The veins are straight and
 * enclose nothing, so they need no fill "none".
 */
export const Leaf = (place: Place) => (
  <At {...place}>
    <Path d="M0 30C-24 14-24-22 0-40 24-22 24 14 0 30Z" fill={PAINT.leaf} />
    <Path
      d="M0 30V-22M0 8-10-4M0-4 9-15"
      stroke={PAINT.stem}
      strokeWidth={2.5}
      strokeLinecap="round"
    />
  </At>
);

/**
 * The knobs start at 17, inside the ellipse's radius of 19, so that no gap shows.
 */
export const Lemon = (place: Place) => (
  <At {...place}>
    <Ellipse rx={19} ry={16} fill={PAINT.lemon} />
    <Path d="M17-4c5 0 7 2 7 4s-2 4-7 4M-17-3c-4 0-5 1-5 3s1 3 5 3" fill={PAINT.lemon} />
  </At>
);

/** An open box, 140 wide, full of dinner. Its lower edge stands on `y`. */
export const MealBox = (place: Place) => (
  <At {...place}>
    <Path d="M-62-92h124v20H-62Z" fill={PAINT.cardboardInside} />
    <Baguette x={38} y={-100} rotation={16} />
    <Leaf x={-44} y={-98} rotation={-24} scale={1.1} />
    <Leaf x={-22} y={-108} rotation={4} scale={1.2} />
    <Carrot x={10} y={-92} rotation={8} scale={0.95} />
    <Tomato x={-34} y={-86} scale={0.95} />
    <Lemon x={-2} y={-80} scale={0.9} />
    <Path d="M-62-76h124V-8a8 8 0 0 1-8 8H-54a8 8 0 0 1-8-8Z" fill={PAINT.cardboard} />
    <Path d="M-62-76-82-56l20 8ZM62-76l20 20-20 8Z" fill={PAINT.cardboardShade} />
    <Circle cy={-38} r={19} fill={PAINT.white} />
    <Path d="M-9-32C-11-44-2-50 10-50c1 12-7 20-19 18Z" fill={PAINT.teal} />
    <Line
      x1={-12}
      y1={-28}
      x2={0}
      y2={-40}
      stroke={PAINT.white}
      strokeWidth={2}
      strokeLinecap="round"
    />
  </At>
);
