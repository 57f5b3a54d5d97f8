/*
 * Turns the steps that fields are given into points, with a default for a step that is not in the
 * table.
 */
import { textGrowth } from '../../style/textGrowth';

const HEIGHTS = new Map([
  ['8', 32],
  ['10', 40],
  ['12', 48],
  ['16', 64],
  ['20', 80],
]);

/** The height of a step, written "12" or "h-12". */
export const heightOf = (step: string): number => HEIGHTS.get(step.replace(/^h-/, '')) ?? 48;

const TEXT_SIZES = new Map([
  ['xs', 12],
  ['sm', 14],
  ['md', 16],
  ['lg', 18],
  ['xl', 20],
  ['2xl', 24],
]);

/**
 * Numbers grow too: 20 gives 20 × `textGrowth`, "lg" 18 × `textGrowth`, an unknown step 14 ×
 * `textGrowth`.
 */
export const textSizeOf = (size: string | number): number =>
  (typeof size === 'number' ? size : (TEXT_SIZES.get(size) ?? 14)) * textGrowth;

const TOP_MARGINS = new Map([
  ['1', 4],
  ['2', 8],
  ['3', 12],
  ['4', 16],
  ['5', 20],
]);

export const topMarginOf = (step: string): number => TOP_MARGINS.get(step) ?? 8;
