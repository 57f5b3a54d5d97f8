import type { Scale } from '@/state/search/scales';

export interface Range {
  from: number;
  to: number;
}

/** The handle that sets this end of the range. */
export type End = keyof Range;

const limit = (value: number, min: number, max: number) => Math.min(max, Math.max(min, value));

/** The nearest step of the scale, halves upwards. */
export const clampValue = (value: number, { min, max, step }: Scale): number =>
  Number.isFinite(value) ? limit(Math.round(value / step) * step, min, max) : min;

/** Two values from anywhere as a range that the slider can show. */
export function computeRange(a: number, b: number, scale: Scale): Range {
  const from = clampValue(Math.min(a, b), scale);
  const to = clampValue(Math.max(a, b), scale);
  if (to - from >= scale.minRange) return { from, to };
  const lower = limit(a < b ? from : to - scale.minRange, scale.min, scale.max - scale.minRange);
  return { from: lower, to: lower + scale.minRange };
}

/** How far a handle can go: to the end of the scale, and up to the other handle. */
export const reachOf = (range: Range, end: End, { min, max, minRange }: Scale): Range =>
  end === 'from'
    ? { from: min, to: range.to - minRange }
    : { from: range.from + minRange, to: max };

export function moveEnd(range: Range, end: End, value: number, scale: Scale): Range {
  const reach = reachOf(range, end, scale);
  return { ...range, [end]: limit(clampValue(value, scale), reach.from, reach.to) };
}

export const positionFromValue = (value: number, { min, max }: Scale, width: number): number =>
  ((value - min) / (max - min)) * width;

/** The step of the scale that is nearest to a place on the track. */
export const valueFromPosition = (position: number, scale: Scale, width: number): number =>
  clampValue(scale.min + (position / width) * (scale.max - scale.min), scale);
