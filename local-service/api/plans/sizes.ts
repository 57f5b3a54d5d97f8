export type Plan = {
  id: number;
  code: string;
  plan_tag: string;
  number_of_portions: number;
  number_of_recipes: number;
};

type Family = { code: string; price: number; portions: number[]; recipes: number[] };

const upTo = (first: number, last: number) =>
  Array.from({ length: last - first + 1 }, (_, ahead) => first + ahead);

/** Each family with the price of a portion in cents and the sizes it comes in. */
export const families: Family[] = [
  { code: 'classic', price: 1199, portions: [2, 4], recipes: [2, 3, 4, 5] },
  { code: 'vegetarian', price: 1149, portions: [2, 4], recipes: [2, 3, 4] },
  { code: 'zipora', price: 1249, portions: [2, 4], recipes: [2, 3, 4] },
  { code: 'lumora', price: 1299, portions: [2, 4], recipes: [2, 3, 4] },
  { code: 'family', price: 999, portions: [4], recipes: [2, 3, 4, 5] },
  { code: 'value', price: 899, portions: [2, 4], recipes: [3, 4, 5] },
  { code: 'heatneat', price: 1299, portions: [1], recipes: upTo(6, 36) },
];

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
