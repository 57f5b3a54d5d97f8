import { create, plugin } from 'twrnc';

import { PALETTE, TEXT_SHADES } from './palette';
import { SHADOWS } from './shadows';
import { FONT_SIZES, LINE_HEIGHTS, WEIGHT_FACES } from './typeScale';

const inPixels = (steps: Record<string, number>) =>
  Object.fromEntries(Object.entries(steps).map(([name, size]) => [name, `${size}px`]));

/** What utility classes mean here. Built once; `tailwind` is the way to use it. */
export const classSheet = create({
  theme: {
    colors: PALETTE,
    fontSize: inPixels(FONT_SIZES),
    lineHeight: inPixels(LINE_HEIGHTS),
    fontFamily: WEIGHT_FACES,
    borderRadius: inPixels({
      none: 0,
      sm: 4,
      DEFAULT: 6,
      md: 10,
      lg: 14,
      xl: 18,
      '2xl': 22,
      '3xl': 28,
      full: 9999,
    }),
    borderWidth: inPixels({ DEFAULT: 1, 0: 0, 1: 1, 2: 2, 4: 4 }),
    extend: {
      textColor: TEXT_SHADES,
      width: { half: '50%' },
      maxHeight: { 150: '600px' },
    },
  },
  plugins: [
    plugin(({ addUtilities }) => {
      addUtilities({
        'shadow-sm': SHADOWS.card,
        shadow: SHADOWS.card,
        'shadow-md': SHADOWS.raised,
        'shadow-lg': SHADOWS.raised,
        'shadow-none': SHADOWS.none,
        // Texts break long words by themselves; the name exists for content written for the web.
        'break-words': {},
        ...spacedChildren(),
      });
    }),
  ],
});

/** `space-y-2` and its like, as gaps between children. */
function spacedChildren() {
  const steps = [1, 2, 3, 4, 5, 6, 8];
  return Object.fromEntries(
    steps.flatMap((step) => [
      [`space-y-${step}`, { rowGap: step * 4 }],
      [`space-x-${step}`, { columnGap: step * 4 }],
    ]),
  );
}
