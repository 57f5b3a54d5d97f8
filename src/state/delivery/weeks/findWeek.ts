/** The week of a date. An unreadable date becomes an empty text, and has no week. */
export const findWeek = <Week extends { deliveryDate: string }>(
  weeks: readonly Week[] | undefined,
  date: string | undefined,
): Week | undefined => (date ? weeks?.find((week) => week.deliveryDate === date) : undefined);

/** The week's date may be followed by a time. */
export const isWeekOf = (week: { deliveryDate: string }, date: string | undefined): boolean =>
  !!date && week.deliveryDate.includes(date);
