/**
 * The app's one look. Poppins, generous white, food in front, teal for what can be pressed.
 *
 * Style with classes: `tailwind('flex-row items-center px-4 py-2 bg-white rounded-md')`. A component
 * puts its own classes first, the caller's after them and a caller's style last: the later wins.
 * `styleOf(classes, styles)` lays a caller's style over classes. All names are in `classSheet.ts`.
 *
 * - Spacing: steps of 4 points (`p-4` is 16). Pages have `px-4`, cards stand `mt-3` apart.
 * - Texts: `text-xs` 13, `sm` 14, `md` 15, `base` 16, `lg` 18, `xl` 20, `2xl` 24, `3xl` 28, `4xl` 34.
 *   Draw them with `BaseText` and `TitleText`. `font-bold` and `font-normal` choose the face.
 * - Colours by job: `text-black` to read, `text-grey-dark` for the second line, `teal` to press,
 *   `bg-grey-light` the page, `bg-white` the card, `red-500` for errors, `red-50` their ground,
 *   `bg-golden-light` for notices. All pairs are in `palette.ts`.
 * - Corners: `rounded-sm` fields, `rounded-md` cards, `rounded-xl` sheets, `rounded-full` pills.
 * - Shadows: `shadow-sm` for cards, `shadow-lg` for what floats.
 */
export { FACES, MAX_ZOOM_ALLOWED } from './typeScale';
export { PALETTE, type ColorName } from './palette';
export { SHADOWS } from './shadows';
export type { ClassStyle } from './classSheet';
export { getColor, tailwind } from './tailwind';
export { styleOf } from './styleOf';
export { useHasUnevenGrowth } from './textGrowth';
export { UnevenGrowthContext, useTextStyle } from './textStyle';
