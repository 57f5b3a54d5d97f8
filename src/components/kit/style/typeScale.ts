/** The largest multiple of its own size at which a text is drawn, whatever the phone asks for. */
export const MAX_ZOOM_ALLOWED = 1.2;

/** The faces by the names that their files carry inside, which an iPhone goes by. */
export const FACES = {
  regular: 'Poppins-Regular',
  link: 'Poppins-Medium',
  bold: 'Poppins-Bold',
} as const;

export const FONT_SIZES = {
  xs: 13,
  sm: 14,
  md: 15,
  base: 16,
  lg: 18,
  xl: 20,
  '2xl': 24,
  '3xl': 28,
  '4xl': 34,
} as const;

/** `leading-` steps. Poppins is tall: each step is some points roomier than its number suggests. */
export const LINE_HEIGHTS = {
  '3': 16,
  '4': 20,
  '5': 22,
  '6': 24,
  '7': 28,
  '8': 32,
  '9': 38,
  '10': 44,
} as const;

/** `tracking-` steps. */
export const LETTER_SPACINGS = { normal: 0, wide: 0.4, wider: 0.8, widest: 1.6 } as const;

/**
 * Weights choose a face, never a `fontWeight`: phones replace a single-face font by the system's own
 * when they are asked for a weight it has not got, and browsers smear a bold face bolder.
 */
export const WEIGHT_FACES = {
  light: FACES.regular,
  normal: FACES.regular,
  medium: FACES.link,
  semibold: FACES.bold,
  bold: FACES.bold,
  extrabold: FACES.bold,
} as const;
