/*
 * Draws the logos of the three sign-in providers as vector images, hidden from screen readers
 * because the button around them carries the name.
 */
import Svg, { Circle, G, Path, Rect } from 'react-native-svg';

/**
 * The drawings use a 48 by 48 grid, which the view box scales down to this size.
 */
const SIZE = 28;

/**
 * Four arcs of radius 16, stroked 8 wide, form a ring from 12 to 20 around the centre. The bar
 * spans 20 to 28 in height, so it is centred on 24.
 */
export const GoogleLogo = () => (
  <Svg width={SIZE} height={SIZE} viewBox="0 0 48 48" aria-hidden>
    <G fill="none" strokeWidth={8}>
      <Path d="M9.7 16.7A16 16 0 0 1 35.3 12.7" stroke="#EA4335" />
      <Path d="M10.1 32A16 16 0 0 1 9.7 16.7" stroke="#FBBC05" />
      <Path d="M35.3 35.3A16 16 0 0 1 10.1 32" stroke="#34A853" />
      <Path d="M40 24A16 16 0 0 1 35.3 35.3" stroke="#4285F4" />
    </G>
    <Rect x={24} y={20} width={19.8} height={8} fill="#4285F4" />
  </Svg>
);

/**
 * One stroked path makes the letter: a stem that curves at the top, then a crossbar at height 27.
 */
export const FacebookLogo = () => (
  <Svg width={SIZE} height={SIZE} viewBox="0 0 48 48" aria-hidden>
    <Circle cx={24} cy={24} r={22} fill="#1877F2" />
    <Path d="M26 46V20q0-7 7-7h2M18.5 27H34" fill="none" stroke="#FFFFFF" strokeWidth={6} />
  </Svg>
);

export const AppleLogo = () => (
  <Svg width={SIZE} height={SIZE} viewBox="0 0 48 48" aria-hidden>
    <Path
      fill="#000000"
      d="M24 15c-3 0-5-2-8.5-2C10.5 13 7 18 7 24.5 7 33 12 43 17 43c3 0 4-1.6 7-1.6s4 1.6 7 1.6c4 0 7.7-5.7 9.5-10.7-3.5-1.6-5.5-4.7-5.5-8.2 0-3.3 1.8-6 4.5-7.6-1.9-2.4-4.7-3.5-7.5-3.5-3.5 0-5 2-8 2Z"
    />
    <Path fill="#000000" d="M24.3 11.5C24 7.5 27 3.7 31 3c.5 4.3-2.5 8.1-6.7 8.5Z" />
  </Svg>
);
