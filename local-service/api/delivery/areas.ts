import { addDays, cutOffOf, dayOf, weekdayOf, type Day, type Weekday } from '../../calendar.ts';

/** Where a postal code lies and how it is served. */
export type Area = {
  provinceCode: string;
  province: string;
  facility: { facility_id: number; facility_label: string; facility_type: string };
  transitDays: number;
  deliveryDays: Weekday[];
};

const montreal = { facility_id: 1, facility_label: 'MTL', facility_type: 'DC' };
const calgary = { facility_id: 2, facility_label: 'CGY', facility_type: 'DC' };

const nearby: Weekday[] = ['SUNDAY', 'MONDAY', 'TUESDAY', 'WEDNESDAY', 'THURSDAY', 'FRIDAY'];
const farther: Weekday[] = ['MONDAY', 'TUESDAY', 'WEDNESDAY', 'THURSDAY'];
const farthest: Weekday[] = ['WEDNESDAY', 'THURSDAY'];

const area = (
  provinceCode: string,
  province: string,
  facility: Area['facility'],
  transitDays: number,
  deliveryDays: Weekday[],
): Area => ({ provinceCode, province, facility, transitDays, deliveryDays });

const quebec = area('QC', 'Quebec', montreal, 1, nearby);
const ontario = area('ON', 'Ontario', montreal, 1, nearby);

/** By the first letter of the postal code. Nothing is delivered in the territories. */
const areas: Record<string, Area> = {
  A: area('NF', 'Newfoundland and Labrador', montreal, 3, farthest),
  B: area('NS', 'Nova Scotia', montreal, 2, farther),
  C: area('PE', 'Prince Edward Island', montreal, 2, farther),
  E: area('NB', 'New Brunswick', montreal, 2, farther),
  G: quebec,
  H: quebec,
  J: quebec,
  K: ontario,
  L: ontario,
  M: ontario,
  N: ontario,
  P: ontario,
  R: area('MB', 'Manitoba', calgary, 2, farther),
  S: area('SK', 'Saskatchewan', calgary, 2, farther),
  T: area('AB', 'Alberta', calgary, 1, nearby),
  V: area('BC', 'British Columbia', calgary, 2, farther),
  X: area('NU', 'Nunavut', calgary, 0, []),
  Y: area('YT', 'Yukon', calgary, 0, []),
};

/** One for each province and territory. */
export const allAreas: Area[] = [...new Set(Object.values(areas))];

export const notServed = 'postal-code-provided-unsupported-for-delivery';

/** Where people are taken to be until they say: Montreal. */
export const defaultPostalCode = 'H4T 0A1';
export const defaultArea = quebec;

const postalCodeForm = /^[A-Z]\d[A-Z]( ?\d[A-Z]\d)?$/i;

/** The area of a postal code or of its first half; none when there is no such code. */
export const areaOf = (postalCode: string): Area | undefined =>
  postalCodeForm.test(postalCode) ? areas[postalCode.charAt(0).toUpperCase()] : undefined;

export const isServed = (area: Area | undefined): area is Area =>
  area !== undefined && area.deliveryDays.length > 0;

/** The days of the coming five weeks on which an area can still get a delivery, earliest first. */
export function openDays({ deliveryDays }: Area, now: Date): Day[] {
  const today = dayOf(now);
  return Array.from({ length: 35 }, (_, ahead) => addDays(today, ahead + 1)).filter(
    (day) => deliveryDays.includes(weekdayOf(day)) && cutOffOf(day) >= today,
  );
}

export const earliestDay = (area: Area, now: Date): Day =>
  openDays(area, now)[0] ?? addDays(dayOf(now), 14);
