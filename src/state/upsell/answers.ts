/** What the visitor answered in the sign-up questionnaire: option codes, a list for each question. */
export interface SelectedOptions {
  meal_preferences: readonly string[];
  dietary_prefs: readonly string[];
  goals: readonly string[];
  numberOfServings: readonly string[];
  /** The count itself, as text. For ready-to-eat: meals a week. */
  numberOfRecipes: readonly string[];
  /**
   * The number that was pressed, while `numberOfRecipes` is the one that the plan comes with instead. It counts
   * again as soon as another answer changes.
   */
  missedRecipes: readonly string[];
  numberOfMealsPerDay: readonly string[];
  numberOfDaysPerWeek: readonly string[];
}

export const NO_ANSWERS: SelectedOptions = {
  meal_preferences: [],
  dietary_prefs: [],
  goals: [],
  numberOfServings: [],
  numberOfRecipes: [],
  missedRecipes: [],
  numberOfMealsPerDay: [],
  numberOfDaysPerWeek: [],
};

type Counts = Readonly<Partial<Record<string, number>>>;

// People × meals a day × days a week make the meals of a ready-to-eat plan.
export const HNE_PEOPLE_MAPPING: Counts = {
  hne_people_one: 1,
  hne_people_two: 2,
  hne_people_three: 3,
  hne_people_four: 4,
};

/** "All meals" are four a day, not three. */
export const HNE_MEAL_MAPPING: Counts = { just_one_meal: 1, both_meals: 2, all_meals: 4 };

export const HNE_DAYS_PER_WEEK_MAPPING: Counts = {
  one_two_days: 2,
  three_days: 3,
  five_days: 5,
  seven_days: 7,
};

/** Ready meals a week. */
export const FEWEST_MEALS = 6;
export const MOST_MEALS = 36;

export const withinBounds = (count: number): number =>
  Math.min(Math.max(count, FEWEST_MEALS), MOST_MEALS);

/** If two are equally near, the first. */
export const nearestCount = (offered: readonly number[], wanted: number): number | undefined =>
  [...offered].sort((one, other) => Math.abs(one - wanted) - Math.abs(other - wanted))[0];

/** How many ready meals a week the answers add up to. Undefined while one of the three is missing. */
export function weeklyMealCount({
  numberOfServings: [people = ''],
  numberOfMealsPerDay: [meals = ''],
  numberOfDaysPerWeek: [days = ''],
}: Pick<SelectedOptions, 'numberOfServings' | 'numberOfMealsPerDay' | 'numberOfDaysPerWeek'>):
  number | undefined {
  const count =
    (HNE_PEOPLE_MAPPING[people] ?? 0) *
    (HNE_MEAL_MAPPING[meals] ?? 0) *
    (HNE_DAYS_PER_WEEK_MAPPING[days] ?? 0);
  return count > 0 ? withinBounds(count) : undefined;
}
