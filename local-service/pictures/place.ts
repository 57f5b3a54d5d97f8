/** Every picture is drawn on a square of this size. */
export const SIZE = 600;
export const MIDDLE = SIZE / 2;

/** Where a part of a drawing goes: its middle, its size across and its turn in degrees. */
export type Place = { x: number; y: number; size: number; turn?: number };

export const round = (value: number): number => Math.round(value * 100) / 100;

/** A point at an angle, in degrees, and a distance from the middle. */
export const around = (angle: number, distance: number) => ({
  x: MIDDLE + Math.cos((angle * Math.PI) / 180) * distance,
  y: MIDDLE + Math.sin((angle * Math.PI) / 180) * distance,
});

/** Places around the middle, evenly apart. */
export const ring = (
  count: number,
  { from, distance, size }: { from: number; distance: number; size: number },
): Place[] =>
  Array.from({ length: count }, (_, index) => {
    const angle = from + (360 / count) * index;
    return { ...around(angle, distance), size, turn: angle + 90 };
  });
