import { addDays, cutOffOf, dayOf, weekdayOf, type Day, type Weekday } from '../../calendar.ts';
import type { Story, WeekStory } from '../../scenarios/story.ts';
import { records, type World } from '../../world.ts';

const opening = records((world) => ({ day: dayOf(world.now()) }));

/** The day that a scenario's stories count from: the first on which anybody asked about them. */
export const openingDay = (world: World): Day => opening(world).day;

export function deliveryDayIn(world: World, { deliveryDay = 'TUESDAY' }: Story): Weekday {
  if (deliveryDay !== 'tomorrow') return deliveryDay;
  const tomorrow = weekdayOf(addDays(openingDay(world), 1));
  // No truck leaves on a Saturday, so on a Friday the box comes today.
  return tomorrow === 'SATURDAY' ? 'FRIDAY' : tomorrow;
}

/** The earliest delivery on a weekday that can still be changed on the given day. */
export function firstOpenDay(weekday: Weekday, today: Day): Day {
  let day = today;
  while (weekdayOf(day) !== weekday || cutOffOf(day) < today) day = addDays(day, 1);
  return day;
}

export const weeklyFrom = (first: Day, count: number): Day[] =>
  Array.from({ length: count }, (_, weeks) => addDays(first, 7 * weeks));

/** The delivery that was the next one to change when the story began. */
export const firstDayIn = (world: World, story: Story): Day =>
  firstOpenDay(deliveryDayIn(world, story), openingDay(world));

/** The weeks that a story tells of, each with its delivery day. */
export const weeksIn = (world: World, story: Story): (WeekStory & { day: Day })[] =>
  (story.firstWeeks ?? []).map((week, ahead) => ({
    ...week,
    day: addDays(firstDayIn(world, story), 7 * ahead),
  }));
