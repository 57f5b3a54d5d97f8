export type Plan = {
  id: number;
  code: string;
  plan_tag: string;
  number_of_portions: number;
  number_of_recipes: number;
};

type Family = {
  /** Of a portion, in cents. */
  price: number;
  /** The sizes that it comes in. */
  portions: number[];
  recipes: number[];
  /** How much each answer about meal kits speaks for it. */
  leaning: Record<string, number> | undefined;
};

const upTo = (first: number, last: number) =>
  Array.from({ length: last - first + 1 }, (_, ahead) => first + ahead);

/** Whoever adds a family fills in its row. The type check then asks for its plan card and its shelf. */
const FAMILIES = {
  classic: {
    price: 1199,
    portions: [2, 4],
    recipes: [2, 3, 4, 5],
    leaning: { comfort_food: 3, world_flavours: 3, learn_to_cook: 3 },
  },
  vegetarian: {
    price: 1149,
    portions: [2, 4],
    recipes: [2, 3, 4],
    // No other answer outweighs that somebody eats no meat.
    leaning: { vegetarian: 20, pescatarian: 20 },
  },
  zipora: {
    price: 1249,
    portions: [2, 4],
    recipes: [2, 3, 4],
    // The app ticks these by itself, so whatever else somebody presses weighs more than both.
    leaning: { quick_meals: 1, save_time: 1 },
  },
  lumora: {
    price: 1299,
    portions: [2, 4],
    recipes: [2, 3, 4],
    leaning: { light_meals: 3, low_carb: 3, high_protein: 3, eat_better: 3 },
  },
  family: {
    price: 999,
    portions: [4],
    recipes: [2, 3, 4, 5],
    leaning: { family_meals: 4, comfort_food: 1 },
  },
  value: {
    price: 899,
    portions: [2, 4],
    recipes: [3, 4, 5],
    leaning: { simple_meals: 4, spend_less: 4, waste_less: 3 },
  },
  heatneat: { price: 1299, portions: [1], recipes: upTo(6, 36), leaning: undefined },
} satisfies Record<string, Family>;

export type FamilyCode = keyof typeof FAMILIES;

export const families = Object.entries<Family>(FAMILIES).map(([code, family]) => ({
  code,
  ...family,
}));

export const readyToEatProvinces = ['QC', 'ON'];

/** Meal kits go wherever we deliver. */
export const isSoldIn = (family: string, provinceCode: string): boolean =>
  family !== 'heatneat' || readyToEatProvinces.includes(provinceCode);

/** A tag such as "family_4_3" names the family, the portions and the recipes of a week. */
export const plans: Plan[] = families
  .flatMap(({ code, portions, recipes }) =>
    portions.flatMap((people) => recipes.map((dishes) => ({ code, people, dishes }))),
  )
  .map(({ code, people, dishes }, place) => ({
    id: 101 + place,
    code,
    plan_tag: `${code}_${people}_${dishes}`,
    number_of_portions: people,
    number_of_recipes: dishes,
  }));
