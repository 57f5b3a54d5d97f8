/*
 * Keeps the categories of each delivery date with the state of their request. A read replaces the
 * list, while the pictures arrive on their own through SET_IMAGE and are carried over from the old
 * list to the new one. A change of plan reorders the stored lists without a new request.
 */
import { createReducer, STATES, type Failure, type RequestState } from '../contract';
import { forgetPast } from '../forgetPast';
import { boostUserSelectedPlanCategory } from './normalize';
import type { CategoryModel, SubcategoryModel } from './types';

declare module '../contract' {
  interface RootState {
    categoriesReducer: CategoriesState;
  }
}

export interface CategoriesEntry {
  state: RequestState;
  /** Those of the last success: they stay while they are read again, and when that fails. */
  categories?: readonly CategoryModel[];
  /**
   * Gone as soon as the date is fetched or set again, since both build the entry afresh.
   */
  error?: Failure;
}

/** By delivery date. */
export type CategoriesState = Readonly<Record<string, CategoriesEntry | undefined>>;

/**
 * Decides the picture of every sub-category anew: where pictureOf finds none, null replaces the
 * picture that was there. A caller that wants to keep a picture must return it.
 */
const illustrated = (
  category: CategoryModel,
  pictureOf: (subcategory: SubcategoryModel) => string | null | undefined,
): CategoryModel => ({
  ...category,
  subcategories: category.subcategories.map((subcategory) => ({
    ...subcategory,
    imageSrc: pictureOf(subcategory) ?? null,
  })),
});

/** The pictures come with the products, which are not asked for again while they are fresh. */
const withKnownPictures = (
  categories: readonly CategoryModel[],
  known: readonly CategoryModel[] = [],
): readonly CategoryModel[] =>
  categories.map((category) => {
    // Matched by code and not by position, because a new reply or a change of plan may alter the
    // order. A category that wasn't known before gets null for all its pictures.
    const before = known.find(({ code }) => code === category.code)?.subcategories;
    return illustrated(
      category,
      ({ code }) => before?.find((each) => each.code === code)?.imageSrc,
    );
  });

export const categoriesReducer = createReducer<CategoriesState>(
  {},
  {
    'categories/FETCHING': (state, { deliveryDate }) => ({
      ...state,
      [deliveryDate]: { state: STATES.FETCHING, categories: state[deliveryDate]?.categories },
    }),
    'categories/SET': (state, { deliveryDate, categories }) => ({
      ...state,
      [deliveryDate]: {
        state: STATES.DEFAULT,
        categories: withKnownPictures(categories, state[deliveryDate]?.categories),
      },
    }),
    'categories/ERROR': (state, { deliveryDate, error }) => ({
      ...state,
      [deliveryDate]: { ...state[deliveryDate], state: STATES.ERROR, error },
    }),
    'categories/SET_IMAGE': (state, { deliveryDate, categoryCode, categoryFirstImages }) => {
      const entry = state[deliveryDate];
      // Pictures may come for a date whose categories are not held, for instance after a CLEAR.
      // Returning the same state then avoids an entry without a request state, and a needless
      // change.
      if (!entry?.categories) return state;
      const categories = entry.categories.map((category) =>
        category.code === categoryCode
          ? illustrated(category, ({ code }) => categoryFirstImages[code ?? ''])
          : category,
      );
      // Only the list is exchanged, so a request that is still running keeps its FETCHING state.
      return { ...state, [deliveryDate]: { ...entry, categories } };
    },
    'products/OUTDATED': (state, { plan }) =>
      Object.fromEntries(
        Object.entries(state).map(([date, entry]) => [
          date,
          entry?.categories
            ? { ...entry, categories: boostUserSelectedPlanCategory(entry.categories, plan) }
            : entry,
        ]),
      ),
    'categories/CLEAR': () => ({}),
    'delivery/WEEKS_OVER': forgetPast,
    'login/CLEAR': () => ({}),
  },
);
