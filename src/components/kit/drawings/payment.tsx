/*
 * Draws the marks of payment methods as small SVG pictures. Card and Wallet are the frames: each
 * sets the coordinates, works out the height from the width and gives the picture its accessible
 * name, while the exported marks pass in only their shapes. The warning card stands apart: it is
 * square, takes its colour from the app's style and is hidden from screen readers, so its meaning
 * has to be told elsewhere.
 */
import type { ReactNode } from 'react';
import Svg, { Circle, G, Path, Rect } from 'react-native-svg';

import { getColor } from '../style';

interface Props {
  /**
   * The height follows in the frame's own ratio: a card 60 wide is 39 high, a wallet 100 wide is
   * 48 high. Left out or undefined, the default of the frame applies.
   */
  width?: number;
}

/** A card, 40 × 26, with the mark of the company behind it. */
const Card = ({
  name,
  ground,
  width = 40,
  children,
}: Props & { name: string; ground: string; children: ReactNode }) => (
  <Svg width={width} height={(width * 26) / 40} viewBox="0 0 40 26" role="img" aria-label={name}>
    <Rect x={0.5} y={0.5} width={39} height={25} rx={4} fill={ground} stroke="#D9D5D0" />
    {children}
  </Svg>
);

/**
 * The letters are outlines, so no font is needed. The last triangle runs against the direction of
 * the letter around it, which under the default nonzero fill rule leaves a hole there.
 */
export const CardVisa = (props: Props) => (
  <Card {...props} name="Visa" ground="#FFFFFF">
    <Path
      fill="#1A1F71"
      d="M7.5 8.1 8.5 15.2 12 8.1H14.9L9.8 18H6.3L4.6 8.1ZM18.1 8.1 16.4 18H13.6L15.4 8.1ZM17.8 15.3Q17.8 15.2 17.9 14.9H20.8Q20.7 15.4 21 15.7Q21.2 15.9 21.7 15.9Q22.1 15.9 22.3 15.8Q22.6 15.6 22.6 15.2Q22.6 14.8 22.2 14.6Q21.9 14.3 21.1 14Q20.3 13.7 19.8 13.4Q19.2 13.1 18.9 12.5Q18.5 12 18.5 11.2Q18.5 10.2 19 9.5Q19.5 8.7 20.4 8.4Q21.3 8 22.5 8Q23.5 8 24.3 8.3Q25.1 8.6 25.6 9.2Q26 9.9 26 10.7Q26 10.9 26 11H23.1Q23.1 11 23.1 10.8Q23.1 10.5 22.9 10.3Q22.7 10.1 22.3 10.1Q21.9 10.1 21.7 10.3Q21.5 10.5 21.5 10.8Q21.5 11.2 21.8 11.5Q22.2 11.7 22.9 12.1Q23.7 12.5 24.3 12.8Q24.8 13.1 25.2 13.7Q25.5 14.2 25.5 15Q25.5 15.9 25.1 16.6Q24.6 17.3 23.7 17.7Q22.8 18.1 21.6 18.1Q19.9 18.1 18.9 17.4Q17.8 16.7 17.8 15.3ZM32.5 16.4H29L28.2 18H25.3L30.7 8.1H33.8L35.7 18H32.8ZM32.2 14.3 31.7 11.1 30.1 14.3Z"
    />
  </Card>
);

/**
 * The centres are 9 apart with a radius of 7.5, so the circles cross at x 20, 6 above and below
 * the middle: y 7 and 19. The last path joins those two points with arcs of the same radius, and
 * has to be worked out again if a circle moves or grows.
 */
export const CardMaster = (props: Props) => (
  <Card {...props} name="Mastercard" ground="#FFFFFF">
    <Circle cx={15.5} cy={13} r={7.5} fill="#EB001B" />
    <Circle cx={24.5} cy={13} r={7.5} fill="#F79E1B" />
    <Path d="M20 7a7.5 7.5 0 0 1 0 12 7.5 7.5 0 0 1 0-12Z" fill="#FF5F00" />
  </Card>
);

/**
 * The drawing shows only a short form in four letters; the full name reaches a screen reader
 * through the label.
 */
export const CardAmex = (props: Props) => (
  <Card {...props} name="American Express" ground="#016FD0">
    <Path
      fill="#FFFFFF"
      d="M9.7 15.6H7L6.6 16.9H4.3L7.1 9.1H9.6L12.4 16.9H10.1ZM9.2 14 8.3 11.5 7.5 14ZM21.9 9.1V16.9H19.7V12.6L18.3 16.9H16.5L15 12.6V16.9H12.8V9.1H15.4L17.4 14.2L19.3 9.1ZM25 10.9V12.1H27.4V13.8H25V15.2H27.8V16.9H22.8V9.1H27.8V10.9ZM33.4 16.9 31.9 14.7 30.6 16.9H28.1L30.7 12.9L28.1 9.1H30.6L32.1 11.3L33.3 9.1H35.8L33.3 13.1L35.9 16.9Z"
    />
  </Card>
);

/** A card that needs a look: it expires, or was declined. */
export const CCWarning = ({ width = 24 }: Props) => (
  <Svg width={width} height={width} viewBox="0 0 24 24" fill="none" aria-hidden>
    <G stroke={getColor('red-500')} strokeWidth={2} strokeLinecap="round" strokeLinejoin="round">
      <Path d="M11 19H4a2 2 0 0 1-2-2V6a2 2 0 0 1 2-2h16a2 2 0 0 1 2 2v4M2 9h20" />
      <Path d="M18 14v3.5M18 21h.01" />
    </G>
  </Svg>
);

/** The name after a wallet's own mark. */
const PAY =
  'M5 13.5H3V18H1.2V6.9H5Q6.3 6.9 7.2 7.3Q8.1 7.8 8.5 8.5Q9 9.3 9 10.2Q9 11 8.6 11.8Q8.2 12.5 7.3 13Q6.4 13.5 5 13.5ZM7.1 10.2Q7.1 8.4 5 8.4H3V12H5Q6.1 12 6.6 11.5Q7.1 11.1 7.1 10.2ZM14.3 9Q15.3 9 16.1 9.4Q16.9 9.9 17.3 10.5V9.2H19.2V18H17.3V16.7Q16.9 17.3 16.1 17.7Q15.3 18.1 14.2 18.1Q13.1 18.1 12.2 17.6Q11.2 17 10.7 15.9Q10.1 14.9 10.1 13.6Q10.1 12.2 10.7 11.2Q11.2 10.2 12.2 9.6Q13.1 9 14.3 9ZM14.7 10.6Q14 10.6 13.3 11Q12.7 11.3 12.4 12Q12 12.6 12 13.6Q12 14.5 12.4 15.2Q12.7 15.8 13.4 16.2Q14 16.6 14.7 16.6Q15.4 16.6 16 16.2Q16.6 15.9 17 15.2Q17.3 14.5 17.3 13.6Q17.3 12.7 17 12Q16.6 11.3 16 11Q15.4 10.6 14.7 10.6ZM29.5 9.2 24.1 22.1H22.2L24 17.9L20.5 9.2H22.6L25 15.9L27.6 9.2Z';

/**
 * The shift by 20 puts the shared lettering between about x 21 and 49.5 of the 50, so a mark given
 * as children has to stay to the left of that.
 */
const Wallet = ({ name, width = 50, children }: Props & { name: string; children: ReactNode }) => (
  <Svg width={width} height={(width * 24) / 50} viewBox="0 0 50 24" role="img" aria-label={name}>
    {children}
    <Path d={PAY} fill="#1F1D1C" transform="translate(20 0)" />
  </Svg>
);

/**
 * One path with two closed parts: the body, and the leaf above it between y 5.9 and 2.2. It ends
 * near x 17, clear of the lettering.
 */
export const ApplePay = (props: Props) => (
  <Wallet {...props} name="Apple Pay">
    <Path
      fill="#000000"
      d="M10 7.5c-1.3 0-2.2-.9-3.7-.9C4 6.6 2.4 8.8 2.4 11.7c0 3.7 2.2 8.1 4.4 8.1 1.3 0 1.8-.7 3.1-.7s1.8.7 3.1.7c1.8 0 3.4-2.5 4.2-4.7a4 4 0 0 1-2.4-3.6c0-1.5.8-2.7 2-3.4a4.2 4.2 0 0 0-3.3-1.5C12 6.6 11.3 7.5 10 7.5ZM10.1 5.9C10 4.2 11.3 2.5 13.1 2.2c.2 1.9-1.1 3.6-3 3.7Z"
    />
  </Wallet>
);

/**
 * The arcs share a radius of 6.2 around about 10,12.4, and each begins or ends exactly where its
 * neighbour does, so the colours meet without a gap. The opening at the upper right stays free,
 * and the blue part starts with the bar from the centre.
 */
export const GooglePay = (props: Props) => (
  <Wallet {...props} name="Google Pay">
    <G fill="none" strokeWidth={3}>
      <Path d="M4.5 9.5A6.2 6.2 0 0 1 14.4 8" stroke="#EA4335" />
      <Path d="M4.6 15.1A6.2 6.2 0 0 1 4.5 9.5" stroke="#FBBC05" />
      <Path d="M14.4 16.7A6.2 6.2 0 0 1 4.6 15.1" stroke="#34A853" />
      <Path d="M10 12.4h6.2A6.2 6.2 0 0 1 14.4 16.7" stroke="#4285F4" />
    </G>
  </Wallet>
);
