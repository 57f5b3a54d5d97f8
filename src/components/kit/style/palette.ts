/**
 * The colours, each with its job. Texts on these grounds pass WCAG AA (4.5 : 1); `tailwind.test.ts`
 * holds them to it.
 *
 * Teal is for what can be pressed. Food brings the other colours, so everything around it is white
 * or a warm grey.
 */
export const PALETTE = {
  transparent: 'transparent',
  white: '#FFFFFF',
  /** The ink of texts: softer than pure black beside pictures. */
  black: '#333333',

  teal: '#00838D',
  'teal-500': '#00838D',
  'teal-dark': '#00636B',
  'teal-darkest': '#0B4652',
  'teal-light': '#7FC4C8',
  'teal-light1': '#CBE8E9',
  'teal-lightest': '#EDF8F8',

  /** Quiet buttons, loading shapes, rules. */
  grey: '#E7E4DF',
  /** Secondary texts, borders of things to choose. */
  'grey-dark': '#5F5B58',
  'grey-darkest': '#45413E',
  'grey-medium': '#B9B5AF',
  /** The page behind the cards. */
  'grey-light': '#F9F8F7',
  'grey-lightest': '#FCFBFA',

  'gray-100': '#F7F5F3',
  'gray-200': '#EAE7E3',
  'gray-300': '#D9D5D0',
  'gray-400': '#CFCBC5',
  'gray-500': '#757170',
  'gray-600': '#6A6663',
  'gray-700': '#54504D',
  'gray-800': '#3D3A38',
  'gray-1000': '#1F1D1C',
  separator: '#E7E4DF',

  red: '#DC2654',
  'red-50': '#FEF2F4',
  'red-500': '#C81E46',
  'red-dark': '#7B152E',
  'red-lightest': '#FDECEF',

  yellow: '#FFE9A8',
  'golden-light': '#FFF4D6',
  'pink-light': '#FDE4EA',
  /** Calls for a look at the cart: white texts stay readable on it. */
  'orange-medium': '#C25100',
  'blue-dark': '#123F5C',
  green: '#2B7A3F',

  /** Grounds of marketing banners and food labels, and the brown written on them. */
  peach: '#FFE0C7',
  lychee: '#FBE6DF',
  pomegranate: '#B3203F',
  seasoned: '#4A2F1B',
} as const;

export type ColorName = keyof typeof PALETTE;

/**
 * Where a colour needs another shade as a text: brand teal is just too light for words on the page's
 * grey, and the quiet button's label must not vanish into the button while it is pressed.
 */
export const TEXT_SHADES = { teal: '#00757E', grey: '#8C8782' };
