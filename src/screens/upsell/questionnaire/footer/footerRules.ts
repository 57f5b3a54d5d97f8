/*
 * Works out how the footer looks at the current step: whether its button is disabled and which
 * note stands beside it. One table holds the rules for heat-and-eat, another those for other
 * plans; both are keyed by the same step codes, and the current step picks one entry. The result
 * depends on the facts alone.
 */
import { GTKY_PLAN_PAGE_CODE } from '@/state/cms/questionnaireCodes';
import type { PriceAndServings } from './priceAndServings';

const { STEP_1, STEP_2, STEP_3, STEP_4, STEP_5, STEP_6 } = GTKY_PLAN_PAGE_CODE;

export interface FooterFacts {
  currentStep: string;
  isHeatAndEat?: boolean;
  selectedMealPreferences?: readonly string[];
  selectedDietaryPrefs?: readonly string[];
  selectedGoals?: readonly string[];
  selectedServings?: readonly string[];
  selectedRecipes?: readonly string[];
  selectedPlanPriceAndServings?: PriceAndServings;
}

interface FooterRule {
  /** What is shown beside the button. */
  note?: 'commitment' | 'price';
  isDisabled?: boolean;
}

/**
 * A missing answer counts as an empty one, so undefined and [] both leave the question open.
 */
const isOpen = (answer: readonly string[] = []) => answer.length === 0;

export function footerRule(facts: FooterFacts): FooterRule {
  // True without a plan, without a total and for a total of 0; 2 portions of 3 recipes make 6, so
  // false.
  const hasNoPlan = !facts.selectedPlanPriceAndServings?.totalNumberOfMeals;
  const rules: Partial<Record<string, FooterRule>> = facts.isHeatAndEat
    ? {
        [STEP_1]: { isDisabled: isOpen(facts.selectedGoals) },
        [STEP_2]: { note: 'commitment' },
        [STEP_3]: { note: 'commitment' },
        [STEP_4]: { note: 'price' },
        [STEP_5]: { isDisabled: hasNoPlan },
        [STEP_6]: { isDisabled: hasNoPlan },
      }
    : {
        [STEP_1]: { isDisabled: isOpen(facts.selectedMealPreferences) },
        [STEP_2]: { note: 'commitment', isDisabled: isOpen(facts.selectedDietaryPrefs) },
        [STEP_3]: { note: 'commitment', isDisabled: isOpen(facts.selectedGoals) },
        [STEP_4]: { note: 'commitment', isDisabled: isOpen(facts.selectedServings) },
        [STEP_5]: { note: 'price', isDisabled: isOpen(facts.selectedRecipes) || hasNoPlan },
        [STEP_6]: { isDisabled: hasNoPlan },
      };
  // A step with no entry gets an empty rule: no note, and isDisabled left undefined.
  return rules[facts.currentStep] ?? {};
}
