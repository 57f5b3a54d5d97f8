/*
 * Pins down how class names turn into React Native styles: what single names give, which of two
 * rival names wins, and how a caller's own style goes over them. The last block checks that the
 * palette's text colours stand out enough from their grounds, with the two helpers at the end
 * working out the contrast.
 */
import { PALETTE, TEXT_SHADES } from './palette';
import { styleOf } from './styleOf';
import { getColor, tailwind } from './tailwind';
import { textStyle } from './textStyle';

describe('tailwind', () => {
  it('lets the later of two names win, across spaces and line breaks', () => {
    expect(tailwind('text-black text-xs\n  text-white')).toEqual({
      color: '#FFFFFF',
      fontSize: 13,
    });
  });

  it('adds nothing for an empty text, and names a misspelt name', () => {
    expect(tailwind('')).toEqual({});
    // A text given to `toThrow` has to occur in the message, so the error must quote the misspelt
    // name itself.
    expect(() => tailwind('p-4 flex-rwo')).toThrow('"flex-rwo"');
  });

  it('gives the same object for the same text, so that nothing draws again for it', () => {
    // `toBe` compares identity; `toEqual` would pass even without the cache in `tailwind`.
    expect(tailwind('p-4 bg-teal')).toBe(tailwind('p-4 bg-teal'));
  });

  // Steps are 4 points each, so `-ml-1.5` gives -6. An opacity of 50 becomes 127.5 of 255, rounded
  // to 128, which is the `80` at the end of the colour.
  it.each([
    ['w-half', { width: '50%' }],
    ['w-2/5', { width: '40%' }],
    ['h-px', { height: 1 }],
    ['max-h-150', { maxHeight: 600 }],
    ['-mx-4', { marginLeft: -16, marginRight: -16 }],
    ['-ml-1.5', { marginLeft: -6 }],
    ['border-t-1 border-separator', { borderTopWidth: 1, borderColor: PALETTE.separator }],
    [
      'text-lg text-teal text-center',
      { fontSize: 18, color: TEXT_SHADES.teal, textAlign: 'center' },
    ],
    ['tracking-widest', { letterSpacing: 1.6 }],
    ['space-y-2', { rowGap: 8 }],
    ['bg-black bg-opacity-50', { backgroundColor: '#33333380' }],
    ['font-extrabold', { fontFamily: 'Poppins-Bold' }],
    ['font-light', { fontFamily: 'Poppins-Regular' }],
    ['no-underline', { textDecorationLine: 'none' }],
  ])('knows %s', (classes, style) => {
    expect(tailwind(classes)).toEqual(style);
  });

  it.each([
    ['pl-2 px-4', 'px-4'],
    ['border-b-2 border-0', 'border-0'],
    ['rounded-t-xl rounded-none', 'rounded-none'],
  ])('lets the last name of %s win on every side', (classes, last) => {
    // Comparing with the last name alone also catches a side left over from the first.
    expect(tailwind(classes)).toEqual(tailwind(last));
  });

  it('gives colours by name, and nothing for an unknown one', () => {
    expect(getColor('teal')).toBe('#00838D');
    // A plain object would find its inherited `constructor` here; the Map behind `getColor` holds
    // only its own entries.
    expect(getColor('constructor')).toBeUndefined();
  });
});

it('lets the caller’s own style win, however it is written', () => {
  // `padding: 0` is spelt out to four sides first and the own style is laid over that, so
  // `paddingLeft: 2` still beats the 0.
  const own = { padding: 0, paddingLeft: 2, marginHorizontal: 1, borderRadius: 3 };
  expect(styleOf('p-4 mx-2 rounded-md', own)).toMatchObject({
    paddingTop: 0,
    paddingLeft: 2,
    marginRight: 1,
    borderTopLeftRadius: 3,
  });
});

describe('textStyle', () => {
  it('puts the caller’s style after the classes and the classes after the face', () => {
    // The line height follows the final size: 20 × 1.3 = 26, not the 20 that `text-sm` alone would
    // get.
    expect(textStyle('Poppins-Regular', 'text-sm font-bold', { fontSize: 20 })).toMatchObject({
      fontFamily: 'Poppins-Bold',
      fontSize: 20,
      lineHeight: 26,
    });
    expect(textStyle('Poppins-Regular', 'text-base leading-4').lineHeight).toBe(20);
  });
});

describe('colours', () => {
  const text = { ...PALETTE, ...TEXT_SHADES };
  it.each([
    ['black', 'grey-light'],
    ['grey-dark', 'grey-light'],
    ['grey-dark', 'grey'],
    ['teal', 'white'],
    ['teal', 'grey-light'],
    ['teal', 'teal-lightest'],
    ['white', 'teal'],
    ['white', 'gray-600'],
    ['white', 'orange-medium'],
    ['white', 'pomegranate'],
    ['white', 'red'],
    ['gray-500', 'white'],
    ['red-500', 'red-50'],
    ['red-dark', 'red-lightest'],
    ['teal-dark', 'yellow'],
    ['teal-dark', 'pink-light'],
    ['seasoned', 'peach'],
    ['seasoned', 'lychee'],
  ] as const)('%s can be read on %s', (name, ground) => {
    // 4.5 is the least contrast that WCAG's level AA asks of normal-sized text.
    expect(contrast(text[name], PALETTE[ground])).toBeGreaterThanOrEqual(4.5);
  });
});

function contrast(one: string, other: string) {
  // Sorting puts the lighter one on top, so the ratio is at least 1 whichever colour comes first.
  const [light = 0, dark = 0] = [luminance(one), luminance(other)].sort((a, b) => b - a);
  return (light + 0.05) / (dark + 0.05);
}

function luminance(hex: string) {
  const [red = 0, green = 0, blue = 0] = [1, 3, 5]
    .map((at) => parseInt(hex.slice(at, at + 2), 16) / 255)
    .map((part) => (part <= 0.04045 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4));
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}
