/*
 * Draws small round pictures as vectors from shared food shapes. `Medallion` supplies the disc and
 * a coordinate system with 0,0 in the middle, and each picture places its shapes in it. Later
 * shapes are painted over earlier ones, so their order matters. The pictures are hidden from
 * screen readers, so the text beside them has to carry the meaning.
 */
import type { ReactNode } from 'react';
import Svg, { Circle, G, Path, Rect } from 'react-native-svg';

import { Carrot, Leaf, Lemon, MealBox, PAINT, Tomato } from '@/components/kit/drawings/food';

interface Props {
  /**
   * Both the width and the height. The drawing is 100 units wide, so at 52 one unit is 0.52 of a
   * layout pixel.
   */
  size?: number;
}

/** A round picture, drawn from -50 to 50 both ways. */
const Medallion = ({ size = 52, children }: Props & { children: ReactNode }) => (
  <Svg width={size} height={size} viewBox="-50 -50 100 100" aria-hidden>
    <Circle r={50} fill={PAINT.tealLight} />
    {children}
  </Svg>
);

/**
 * The tomato comes last and therefore covers whatever it overlaps of the leaf and the carrot.
 */
export const VegetablesImage = (props: Props) => (
  <Medallion {...props}>
    <Leaf x={-16} y={-4} rotation={-24} scale={0.8} />
    <Carrot x={10} y={12} rotation={22} scale={0.72} />
    <Tomato x={-12} y={20} scale={0.8} />
  </Medallion>
);

/** A plate of salad. */
export const Meal1Image = (props: Props) => (
  <Medallion {...props}>
    <Circle r={39} fill={PAINT.white} />
    {[0, 72, 144, 216, 288].map((angle) => (
      <G key={angle} transform={`rotate(${angle})`}>
        <Leaf x={0} y={-13} scale={0.48} />
      </G>
    ))}
    <Tomato x={-8} y={-6} scale={0.5} />
    <Tomato x={-2} y={13} scale={0.4} rotation={50} />
    <Lemon x={12} y={-2} scale={0.45} rotation={-30} />
  </Medallion>
);

/** A full box. */
export const Meal2Image = (props: Props) => (
  <Medallion {...props}>
    <MealBox x={0} y={34} scale={0.44} />
  </Medallion>
);

/**
 * One arrow drawn three times, 120 degrees apart, around a leaf. `rotate` needs no centre because
 * it turns about 0,0, the middle of the disc. The arc from -21,-21 to 17,-25 has a radius of 30
 * and stays about 30 from the middle, so the three arrows lie on one ring.
 */
export const RecycleImage = (props: Props) => (
  <Medallion {...props}>
    {[0, 120, 240].map((angle) => (
      <Path
        key={angle}
        transform={`rotate(${angle})`}
        d="M-21-21A30 30 0 0 1 17-25M13-35l5 11-11 4"
        stroke={PAINT.teal}
        strokeWidth={5}
        strokeLinecap="round"
        strokeLinejoin="round"
        fill="none"
      />
    ))}
    <Leaf x={0} y={2} rotation={30} scale={0.42} />
  </Medallion>
);

/** A tray that has just been heated. */
export const QuickAndEasy = (props: Props) => (
  <Medallion {...props}>
    <Path
      d="M-14-18c-7-7 6-9 0-16M0-20c-7-7 6-9 0-16M14-18c-7-7 6-9 0-16"
      stroke={PAINT.white}
      strokeWidth={3.5}
      strokeLinecap="round"
      fill="none"
    />
    <Leaf x={-15} y={2} rotation={-50} scale={0.45} />
    <Lemon x={16} y={2} scale={0.62} />
    <Tomato x={0} y={0} scale={0.62} />
    <Path d="M-33 6h66l-5 19a6 6 0 0 1-6 4h-44a6 6 0 0 1-6-4Z" fill={PAINT.teal} />
    <Rect x={-38} y={3} width={76} height={6} rx={3} fill={PAINT.white} />
  </Medallion>
);
