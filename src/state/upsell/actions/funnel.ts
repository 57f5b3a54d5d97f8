/*
 * Builds the actions for the steps and answers of the plan questionnaire. They are plain objects
 * without a request, so what an answer does to the state is decided by whoever handles the type.
 * Two forms of answer run through the creators: a single code that is toggled, and a list that
 * replaces the answer held before.
 */
import type { ActionOf } from '../../contract';
import type { UpsellStep } from '../steps';

/** One of several answers is given, or taken back. */
type Toggled = { selectedCode: string };
/** The one answer of a question, or none. */
type Replaced = { selectedCode: readonly string[] };

/**
 * The payload types keep the two forms apart: passing a list to a toggling action, or a bare code
 * to a replacing one, does not compile.
 */
declare module '../../contract' {
  interface Actions {
    /** The funnel has closed. */
    'upsell/CLEAR': {};
    'upsell/SET_CURRENT_STEP': { step: UpsellStep };
    'upsell/UPDATE_SELECTED_OPTIONS': Toggled;
    'upsell/UPDATE_DIETARY_PREFS': Toggled;
    'upsell/UPDATE_DIETARY_GOALS': Toggled;
    'upsell/SET_DIETARY_GOALS': { goals: readonly string[] };
    'upsell/UPDATE_NUMBER_OF_SERVINGS': Replaced;
    'upsell/UPDATE_NUMBER_OF_RECIPES': Replaced & {
      /** Not pressed: the visitor went on with the number that the plan comes with. */
      isOfPlan?: boolean;
    };
    'upsell/UPDATE_NUMBER_OF_MEALS_PER_DAY': Replaced;
    'upsell/UPDATE_NUMBER_OF_DAYS_PER_WEEK': Replaced;
    'upsell/CLEAR_SELECTED_PLAN_OPTIONS': {};
  }
}

/**
 * Carries no payload, unlike the answers, and is distinct from `clearSelectedPlanOptions`, which
 * has a type of its own.
 */
export const clear = (): ActionOf<'upsell/CLEAR'> => ({ type: 'upsell/CLEAR' });

export const setCurrentStep = (step: UpsellStep): ActionOf<'upsell/SET_CURRENT_STEP'> => ({
  type: 'upsell/SET_CURRENT_STEP',
  step,
});

export const updateSelectedOptions = (
  selectedCode: string,
): ActionOf<'upsell/UPDATE_SELECTED_OPTIONS'> => ({
  type: 'upsell/UPDATE_SELECTED_OPTIONS',
  selectedCode,
});

export const updateSelectedDietaryPrefs = (
  selectedCode: string,
): ActionOf<'upsell/UPDATE_DIETARY_PREFS'> => ({
  type: 'upsell/UPDATE_DIETARY_PREFS',
  selectedCode,
});

/**
 * Names one goal to switch. To put a whole list in place at once, use `setDietaryGoals`.
 */
export const updateDietaryGoals = (
  selectedCode: string,
): ActionOf<'upsell/UPDATE_DIETARY_GOALS'> => ({
  type: 'upsell/UPDATE_DIETARY_GOALS',
  selectedCode,
});

export const setDietaryGoals = (
  goals: readonly string[],
): ActionOf<'upsell/SET_DIETARY_GOALS'> => ({ type: 'upsell/SET_DIETARY_GOALS', goals });

/**
 * An empty list stands for no answer; a chosen number travels as a code within the list.
 */
export const updateNumberOfServings = (
  selectedCode: readonly string[],
): ActionOf<'upsell/UPDATE_NUMBER_OF_SERVINGS'> => ({
  type: 'upsell/UPDATE_NUMBER_OF_SERVINGS',
  selectedCode,
});

/**
 * Both the options and the flag may be left out. `updateNumberOfRecipes(['3'])` gives `isOfPlan:
 * false`, so a call counts as a press unless it says otherwise.
 */
export const updateNumberOfRecipes = (
  selectedCode: readonly string[],
  { isOfPlan = false }: { isOfPlan?: boolean } = {},
): ActionOf<'upsell/UPDATE_NUMBER_OF_RECIPES'> => ({
  type: 'upsell/UPDATE_NUMBER_OF_RECIPES',
  selectedCode,
  isOfPlan,
});

export const updateNumberOfMealsPerDay = (
  selectedCode: readonly string[],
): ActionOf<'upsell/UPDATE_NUMBER_OF_MEALS_PER_DAY'> => ({
  type: 'upsell/UPDATE_NUMBER_OF_MEALS_PER_DAY',
  selectedCode,
});

export const updateNumberOfDaysPerWeek = (
  selectedCode: readonly string[],
): ActionOf<'upsell/UPDATE_NUMBER_OF_DAYS_PER_WEEK'> => ({
  type: 'upsell/UPDATE_NUMBER_OF_DAYS_PER_WEEK',
  selectedCode,
});

export const clearSelectedPlanOptions = (): ActionOf<'upsell/CLEAR_SELECTED_PLAN_OPTIONS'> => ({
  type: 'upsell/CLEAR_SELECTED_PLAN_OPTIONS',
});
