/** The first week of a date. An empty date, which is what an unreadable one becomes, has none. */
export const findWeek = <Week extends { deliveryDate: string }>(
  weeks: readonly Week[] | undefined,
  date: string | undefined,
): Week | undefined => (date ? weeks?.find((week) => week.deliveryDate === date) : undefined);

/** Also for a week whose date goes on with a time of day. */
export const isWeekOf = (week: { deliveryDate: string }, date: string | undefined): boolean =>
  !!date && week.deliveryDate.includes(date);
