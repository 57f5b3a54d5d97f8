/*
 * Confirms the chosen plan in English and French. The ready-to-eat sentence has no
 * numberOfServings: 6 meals read "6 meals per week", where the other adds "for 2 people".
 */
import type { Texts, Translation } from '../catalogueTypes';

const en = {
  selectedPlan:
    'You have selected {{planName}} plan, {{numberOfMeals}} meals for {{numberOfServings}} people per week.',
  selectedReadyToEat: 'You have selected {{planName}} plan, {{numberOfMeals}} meals per week.',
} as const;

const fr: Translation<typeof en> = {
  selectedPlan:
    'Vous avez sélectionné le plan {{planName}}, {{numberOfMeals}} repas pour {{numberOfServings}} personnes par semaine.',
  selectedReadyToEat:
    'Vous avez sélectionné le plan {{planName}}, {{numberOfMeals}} repas par semaine.',
};

export const texts: Texts<typeof en> = { en, fr };
