import type { ActionOf } from '../../contract';
import type { Purchase } from '../choices';
import type { ParentPlan } from '../constants';
import type { SelectedPlan } from '../types';

declare module '../../contract' {
  interface Actions {
    'upsell/UPSELL_PLAN_SELECT_PLAN': { code: string };
    'upsell/UPSELL_PLAN_SELECT_RECIPE': { quantity: number };
    'upsell/UPSELL_PLAN_SELECT_SERVING': { quantity: number };
    'upsell/UPSELL_PLAN_UPDATE_SELECTED_PLAN': {
      selectedPlan: SelectedPlan | null;
      /** It is a recommended card of the sign-up, whose first size is the plan. */
      isGetToKnowYou: boolean;
    };
    'upsell/SET_PARENT_PLAN': { parentPlan: ParentPlan };
    'upsell/SET_FIRST_DATE': { purchase: Purchase; firstDate?: string };
    'upsell/FIRST_DATE_LOST': { purchase: Purchase; lostDate?: string };
    'upsell/SET_TYPED_CODE': { purchase: Purchase; typedCode?: string };
  }
}

/** @public */
export const selectPlan = (code: string): ActionOf<'upsell/UPSELL_PLAN_SELECT_PLAN'> => ({
  type: 'upsell/UPSELL_PLAN_SELECT_PLAN',
  code,
});

/** @public */
export const selectRecipe = (quantity: number): ActionOf<'upsell/UPSELL_PLAN_SELECT_RECIPE'> => ({
  type: 'upsell/UPSELL_PLAN_SELECT_RECIPE',
  quantity,
});

/** @public */
export const selectServing = (quantity: number): ActionOf<'upsell/UPSELL_PLAN_SELECT_SERVING'> => ({
  type: 'upsell/UPSELL_PLAN_SELECT_SERVING',
  quantity,
});

/** A plan was pressed: on a card of the sign-up, or else by a former subscriber. */
export const setSelectedPlan = (
  selectedPlan: SelectedPlan | null = {},
  { isGetToKnowYou = false }: { isGetToKnowYou?: boolean } = {},
): ActionOf<'upsell/UPSELL_PLAN_UPDATE_SELECTED_PLAN'> => ({
  type: 'upsell/UPSELL_PLAN_UPDATE_SELECTED_PLAN',
  selectedPlan,
  isGetToKnowYou,
});

/** Meal kits or ready meals, in the sign-up. */
export const setParentPlan = (parentPlan: ParentPlan): ActionOf<'upsell/SET_PARENT_PLAN'> => ({
  type: 'upsell/SET_PARENT_PLAN',
  parentPlan,
});

/** The date of the first delivery was pressed in a calendar. */
export const setFirstDate = (
  purchase: Purchase,
  firstDate?: string,
): ActionOf<'upsell/SET_FIRST_DATE'> => ({ type: 'upsell/SET_FIRST_DATE', purchase, firstDate });

/** The customer went on with a date that is no longer available. */
export const loseFirstDate = (
  purchase: Purchase,
  lostDate?: string,
): ActionOf<'upsell/FIRST_DATE_LOST'> => ({ type: 'upsell/FIRST_DATE_LOST', purchase, lostDate });

/** A promo code was typed, but not checked yet. */
export const setTypedCode = (
  purchase: Purchase,
  typedCode?: string,
): ActionOf<'upsell/SET_TYPED_CODE'> => ({ type: 'upsell/SET_TYPED_CODE', purchase, typedCode });
