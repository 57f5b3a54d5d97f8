/** Every picture is drawn on a square of this size. */
export const SIZE = 600;
export const MIDDLE = SIZE / 2;

/** Where a part of a drawing goes: its middle, its size across and its turn in degrees. */
export type Place = { x: number; y: number; size: number; turn?: number };

export const round = (value: number): number => Math.round(value * 100) / 100;
