/*
 * Draws a salad plate as vector shapes. The view box runs from -100 to 100 both ways, so
 * coordinates count from the centre of the plate and the leaves can simply be rotated around it.
 * Later shapes cover earlier ones, which makes their order matter.
 */
import Svg, { Circle, G, Rect } from 'react-native-svg';

import { Leaf, Lemon, PAINT, Tomato } from '@/components/kit/drawings/food';
import { PALETTE } from '@/components/kit/style';

/**
 * Degrees around the centre. Multiples of 90 get leaves of scale 0.95; those between, such as 45,
 * get 0.8.
 */
const LEAVES = [0, 45, 90, 135, 180, 225, 270, 315];

/**
 * Centres of the slices. The x value is also the React key, so no two may share it; the same holds
 * for the cheese.
 */
const BEETS = [
  [-22, -18],
  [20, -24],
  [26, 16],
  [-8, 26],
] as const;

const CHEESE = [
  [-4, -38],
  [36, -6],
  [10, 36],
  [-40, 6],
  [-2, -6],
] as const;

/** A plate seen from above. It fills whatever it stands in, as a photograph would. */
export const BeetSalad = () => (
  <Svg
    width="100%"
    height="100%"
    viewBox="-100 -100 200 200"
    preserveAspectRatio="xMidYMid meet"
    style={GROUND}
    aria-hidden
  >
    <Circle r={84} cx={2} cy={4} fill={PAINT.cardboardShade} opacity={0.35} />
    <Circle r={84} fill={PAINT.white} />
    <Circle r={70} fill={PAINT.ground} />
    {LEAVES.map((angle) => (
      <G key={angle} transform={`rotate(${angle})`}>
        <Leaf x={0} y={-30} scale={angle % 90 ? 0.8 : 0.95} rotation={12} />
      </G>
    ))}
    {BEETS.map(([x, y]) => (
      <G key={x}>
        <Circle cx={x} cy={y} r={17} fill={PALETTE['red-dark']} />
        <Circle cx={x} cy={y} r={10} fill="none" stroke={PALETTE.pomegranate} strokeWidth={3} />
      </G>
    ))}
    <Tomato x={-36} y={32} scale={0.5} />
    <Tomato x={2} y={2} scale={0.5} rotation={40} />
    {CHEESE.map(([x, y]) => (
      <Rect key={x} x={x - 4} y={y - 4} width={9} height={9} rx={2} fill={PAINT.white} />
    ))}
    <Lemon x={66} y={74} scale={0.9} rotation={-24} />
  </Svg>
);

/**
 * With "meet" the square drawing stays whole, so in an oblong space this colour fills the strips
 * beside it.
 */
const GROUND = { position: 'absolute', backgroundColor: PALETTE.peach } as const;
