import type { ImageStyle, TextStyle } from 'react-native';

import { PALETTE, TEXT_SHADES } from './palette';
import { SHADOWS } from './shadows';
import { FONT_SIZES, LETTER_SPACINGS, LINE_HEIGHTS, WEIGHT_FACES } from './typeScale';

/** Fits every drawn element: views, texts and pictures. */
export type ClassStyle = TextStyle & ImageStyle;

/** What each name means. It begins with those that stand alone; the others join on their first use. */
const names = new Map<string, ClassStyle>([
  ['', {}],
  ['flex', { display: 'flex' }],
  ['hidden', { display: 'none' }],
  ['flex-1', { flexGrow: 1, flexShrink: 1, flexBasis: '0%' }],
  ['flex-row', { flexDirection: 'row' }],
  ['flex-row-reverse', { flexDirection: 'row-reverse' }],
  ['flex-col', { flexDirection: 'column' }],
  ['flex-wrap', { flexWrap: 'wrap' }],
  ['absolute', { position: 'absolute' }],
  ['relative', { position: 'relative' }],
  ['overflow-hidden', { overflow: 'hidden' }],
  ['underline', { textDecorationLine: 'underline' }],
  ['line-through', { textDecorationLine: 'line-through' }],
  ['no-underline', { textDecorationLine: 'none' }],
  ['uppercase', { textTransform: 'uppercase' }],
  ['lowercase', { textTransform: 'lowercase' }],
  ['capitalize', { textTransform: 'capitalize' }],
  ['italic', { fontStyle: 'italic' }],
]);

/** The style of one name. A misspelt one is an error while we develop, and nothing in a release. */
export function styleOfName(name: string): ClassStyle {
  const known = names.get(name);
  if (known) return known;
  const style = composed(name);
  names.set(name, style);
  return style;
}

/** "-mt-4" is the family "mt" at its step "-4", "border-t" the family "border-t" without a step. */
function composed(name: string): ClassStyle {
  const [, minus = '', positive = ''] = /^(-?)(.*)$/.exec(name) ?? [];
  for (let end = positive.length; end > 0; end = positive.lastIndexOf('-', end - 1)) {
    for (const [scale, ...properties] of rules.get(positive.slice(0, end)) ?? []) {
      const value = scale(minus + positive.slice(end + 1));
      if (value !== undefined) return Object.fromEntries(properties.map((each) => [each, value]));
    }
  }
  if (__DEV__) throw new Error(`No style is called "${name}"`);
  return {};
}

/** Gives what a step stands for. The step of "rounded", which has none, is an empty text. */
type Scale = (step: string) => string | number | undefined;

function listed(values: Readonly<Record<string, string | number>>): Scale {
  const steps = new Map(Object.entries(values));
  return (step) => steps.get(step);
}

const inStepsOf =
  (size: number): Scale =>
  (step) =>
    /^-?[\d.]+$/.test(step) ? Number(step) * size : undefined;

const points = inStepsOf(1);
const space = inStepsOf(4);
const LENGTHS = listed({ px: 1, auto: 'auto', full: '100%', half: '50%' });
/** Steps of 4 points, a word, or a part of the parent: "11/12". */
const length: Scale = (step) => {
  const [, part, whole] = /^(\d+)\/(\d+)$/.exec(step) ?? [];
  return whole ? `${(100 * Number(part)) / Number(whole)}%` : (space(step) ?? LENGTHS(step));
};
/** "border" is one point wide, and "flex-grow" takes one share. */
const oneOrMore: Scale = (step) => (step === '' ? 1 : points(step));
const place = listed({
  start: 'flex-start',
  center: 'center',
  end: 'flex-end',
  between: 'space-between',
  around: 'space-around',
  evenly: 'space-evenly',
  stretch: 'stretch',
  baseline: 'baseline',
});
const corner = listed({
  none: 0,
  sm: 4,
  '': 6,
  md: 10,
  lg: 14,
  xl: 18,
  '2xl': 22,
  '3xl': 28,
  full: 9999,
});

type Property = keyof ClassStyle;

/** The scale that reads a step, and what its value sets. */
type Rule = readonly [Scale, ...Property[]];

/** A rule after the name that stands before its steps. */
type Family = readonly [string, ...Rule];

/** "m", "mx", "mt" …; each side is set by itself, so that the later name always wins. */
const sides = (
  name: string,
  scale: Scale,
  [top, right, bottom, left]: readonly [Property, Property, Property, Property],
): Family[] => [
  [name.replace(/-$/, ''), scale, top, right, bottom, left],
  [`${name}x`, scale, right, left],
  [`${name}y`, scale, top, bottom],
  [`${name}t`, scale, top],
  [`${name}r`, scale, right],
  [`${name}b`, scale, bottom],
  [`${name}l`, scale, left],
];

/** A name can have several scales: "text-lg", "text-teal" and "text-center". */
const FAMILIES: readonly Family[] = [
  ...sides('m', length, ['marginTop', 'marginRight', 'marginBottom', 'marginLeft']),
  ...sides('p', length, ['paddingTop', 'paddingRight', 'paddingBottom', 'paddingLeft']),
  ['w', length, 'width'],
  ['h', length, 'height'],
  ['min-w', length, 'minWidth'],
  ['min-h', length, 'minHeight'],
  ['max-w', length, 'maxWidth'],
  ['max-h', length, 'maxHeight'],

  ['inset', length, 'top', 'right', 'bottom', 'left'],
  ['top', length, 'top'],
  ['right', length, 'right'],
  ['bottom', length, 'bottom'],
  ['left', length, 'left'],
  ['z', points, 'zIndex'],

  ['items', place, 'alignItems'],
  ['self', place, 'alignSelf'],
  ['content', place, 'alignContent'],
  ['justify', place, 'justifyContent'],
  ['flex-grow', oneOrMore, 'flexGrow'],
  ['flex-shrink', oneOrMore, 'flexShrink'],
  ['gap', space, 'rowGap', 'columnGap'],
  ['space-x', space, 'columnGap'],
  ['space-y', space, 'rowGap'],

  ['text', listed(FONT_SIZES), 'fontSize'],
  ['text', listed({ ...PALETTE, ...TEXT_SHADES }), 'color'],
  ['text', listed({ left: 'left', center: 'center', right: 'right' }), 'textAlign'],
  ['font', listed(WEIGHT_FACES), 'fontFamily'],
  ['leading', listed(LINE_HEIGHTS), 'lineHeight'],
  ['tracking', listed(LETTER_SPACINGS), 'letterSpacing'],

  ['bg', listed(PALETTE), 'backgroundColor'],
  // Changes the colour that another name gives: `tailwind` does that.
  ['bg-opacity', points],
  ['opacity', inStepsOf(0.01), 'opacity'],
  [
    'shadow',
    listed({
      none: SHADOWS.none.boxShadow,
      sm: SHADOWS.card.boxShadow,
      '': SHADOWS.card.boxShadow,
      md: SHADOWS.raised.boxShadow,
      lg: SHADOWS.raised.boxShadow,
    }),
    'boxShadow',
  ],
  ['border', listed(PALETTE), 'borderColor'],
  ...sides('border-', oneOrMore, [
    'borderTopWidth',
    'borderRightWidth',
    'borderBottomWidth',
    'borderLeftWidth',
  ]),
  [
    'rounded',
    corner,
    'borderTopLeftRadius',
    'borderTopRightRadius',
    'borderBottomRightRadius',
    'borderBottomLeftRadius',
  ],
  ['rounded-t', corner, 'borderTopLeftRadius', 'borderTopRightRadius'],
  ['rounded-r', corner, 'borderTopRightRadius', 'borderBottomRightRadius'],
  ['rounded-b', corner, 'borderBottomRightRadius', 'borderBottomLeftRadius'],
  ['rounded-l', corner, 'borderTopLeftRadius', 'borderBottomLeftRadius'],
];

const rules = new Map<string, Rule[]>();
for (const [name, ...rule] of FAMILIES) rules.set(name, [...(rules.get(name) ?? []), rule]);
