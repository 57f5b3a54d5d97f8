/** Ways of other services, which the app has to cope with as well. */
export const HABITS = {
  lateReads: 'What the app reads is a second behind its own changes.',
  lateBoxes: 'The same, but for the customer’s record.',
  emptyReplies: 'A reply of which the app reads nothing is empty.',
  lateOrders:
    'A closed week stays listed, and its order “SCHEDULED”, until the evening before the delivery.',
  newerPlaces: 'Addresses are completed by the vendor’s newer interface only.',
} as const;
/**
 * Derived from the keys above, so a new entry there extends the type, the guard and the list of
 * choices together.
 */
export type Habit = keyof typeof HABITS;

/**
 * Looks at own keys only, so an inherited name such as "toString" is no habit.
 */
export const isHabit = (name: string): name is Habit => Object.hasOwn(HABITS, name);

/** "lateReads,lateOrders", or "all". */
export function readHabits(names: string): Habit[] {
  if (names === 'all') return Object.keys(HABITS).filter(isHabit);
  // Names are taken exactly, without trimming: "lateReads, lateOrders" throws at " lateOrders".
  return names.split(',').map((name) => {
    if (!isHabit(name)) {
      throw new Error(
        `There is no habit "${name}". Choose from ${Object.keys(HABITS).join(', ')}.`,
      );
    }
    return name;
  });
}
