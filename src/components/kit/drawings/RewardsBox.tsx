/*
 * Composes the shared meal box into two pictures, alone or held by two hands. The hands are
 * painted after the box, so that their fingers lie over its sides. The second hand is the first
 * one mirrored: scale(-1 1) and then a shift by 200 turn x 20 into 180.
 */
import { Ellipse, G, Path } from 'react-native-svg';

import { MealBox, PAINT, Scene } from './food';

interface Props {
  /**
   * Left out, it falls to the default of Scene, 200.
   */
  width?: number;
}

/** A full box. */
export const VessimoRewardsBoxNoHands = ({ width }: Props) => (
  <Scene width={width}>
    <Ellipse cx={100} cy={148} rx={58} ry={6} fill={PAINT.tealLight} />
    <MealBox x={100} y={148} scale={0.78} />
  </Scene>
);

/** Holds the left side of the box. */
const Hand = ({ skin, sleeve }: { skin: string; sleeve: string }) => (
  <G strokeLinecap="round" fill="none">
    <Path d="M20 150 40 120" stroke={skin} strokeWidth={17} />
    <Path d="M44 109h13M44 117h16M44 125h15M43 133h11" stroke={skin} strokeWidth={7.4} />
    <Path d="M4 174 18 153" stroke={sleeve} strokeWidth={23} strokeLinecap="butt" />
  </G>
);

/** A full box that goes from friend to friend. */
export const VessimoRewardsBox = ({ width }: Props) => (
  <Scene width={width}>
    <MealBox x={100} y={142} scale={0.78} />
    <Hand skin="#9A6544" sleeve={PAINT.teal} />
    <G transform="translate(200 0) scale(-1 1)">
      <Hand skin="#F8D8C3" sleeve={PAINT.tomato} />
    </G>
  </Scene>
);
