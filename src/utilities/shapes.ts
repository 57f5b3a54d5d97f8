import { isRecord } from './records';

/**
 * Says what a value from outside has to be like. Name only what is read and can't be done without:
 * more fields never matter.
 *
 *     expects: shape.record({ id: shape.id, carts: shape.optional(shape.listOf(aCart)) })
 */
export type Shape = (value: unknown) => boolean;

const text: Shape = (value) => typeof value === 'string';
const filledText: Shape = (value) => typeof value === 'string' && value.trim() !== '';
const number: Shape = (value) => Number.isFinite(value);
const flag: Shape = (value) => typeof value === 'boolean';
const absent: Shape = (value) => value === undefined || value === null;
/** For a reply of which nothing is read. */
const anything: Shape = () => true;

const either =
  (...shapes: Shape[]): Shape =>
  (value) =>
    shapes.some((fits) => fits(value));

/** May be absent or null. */
const optional =
  (fits: Shape): Shape =>
  (value) =>
    value === undefined || value === null || fits(value);

const listOf =
  (fits: Shape = anything): Shape =>
  (value) =>
    Array.isArray(value) && value.every(fits);

/** The service writes a table without entries as an empty list. */
export const isTable = (value: unknown): value is Readonly<Record<string, unknown>> =>
  isRecord(value) || (Array.isArray(value) && value.length === 0);

/** A menu asks this of tens of thousands of records at once, so it makes nothing while it looks. */
function record(fields: Readonly<Record<string, Shape>> = {}): Shape {
  const checks = Object.entries(fields).map(([name, fits]) => ({ name, fits }));
  return (value) => {
    if (!isTable(value)) return false;
    for (let index = 0; index < checks.length; index += 1) {
      const check = checks[index];
      if (check && !check.fits(value[check.name])) return false;
    }
    return true;
  };
}

/** A table under names that we don't know beforehand. It has at least one entry. */
const recordOf =
  (fits: Shape): Shape =>
  (value) =>
    isRecord(value) && Object.keys(value).length > 0 && listOf(fits)(Object.values(value));

const id = either(number, filledText);

/** 12.5 or "12.50". */
const amount: Shape = (value) => number(value) || (filledText(value) && number(Number(value)));

export const shape = {
  absent,
  amount,
  anything,
  either,
  filledText,
  flag,
  id,
  listOf,
  number,
  optional,
  record,
  recordOf,
  text,
};
