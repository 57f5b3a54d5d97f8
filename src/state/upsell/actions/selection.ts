import type { ActionOf } from '../../contract';
import type { SelectedPlan } from '../types';

declare module '../../contract' {
  interface Actions {
    'upsell/UPSELL_PLAN_SELECT_PLAN': { code: string };
    'upsell/UPSELL_PLAN_SELECT_RECIPE': { quantity: number };
    'upsell/UPSELL_PLAN_SELECT_SERVING': { quantity: number };
    'upsell/UPSELL_PLAN_UPDATE_SELECTED_PLAN': {
      selectedPlan: SelectedPlan | null;
      /** It is a recommended card of the questionnaire: its first size becomes the plan. */
      isGetToKnowYou: boolean;
      /** The customer has chosen it. Else it is what the app suggests, or what they have. */
      isChosen?: boolean;
    };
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

export const setSelectedPlan = (
  selectedPlan: SelectedPlan | null = {},
  isGetToKnowYou = false,
  isChosen = false,
): ActionOf<'upsell/UPSELL_PLAN_UPDATE_SELECTED_PLAN'> => ({
  type: 'upsell/UPSELL_PLAN_UPDATE_SELECTED_PLAN',
  selectedPlan,
  isGetToKnowYou,
  isChosen,
});
