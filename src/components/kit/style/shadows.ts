/** Shadows by height above the page. They are one text, so that every platform draws the same. */
export const SHADOWS = {
  none: { boxShadow: 'none' },
  /** A card on the page. */
  card: { boxShadow: '0px 1px 3px rgba(69, 54, 42, 0.12), 0px 1px 1px rgba(69, 54, 42, 0.06)' },
  /** What floats over content: cart button, pressed cards, popovers. */
  raised: { boxShadow: '0px 3px 12px rgba(69, 54, 42, 0.18)' },
  /** The header over the scrolling page. */
  header: { boxShadow: '0px 3px 8px rgba(69, 54, 42, 0.10)' },
  /** Bars at the bottom edge throw their shadow upwards. */
  bottomBar: { boxShadow: '0px -3px 10px rgba(69, 54, 42, 0.12)' },
} as const;
