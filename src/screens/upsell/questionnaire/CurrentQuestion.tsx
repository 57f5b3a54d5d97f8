/*
 * Picks the component for the current step of the questionnaire. The step code is looked at first,
 * then the kind of plan, which matters for steps 1 to 5 only. Answers do not pass through here:
 * the component just hands on the callbacks and the ref that a step needs.
 */
import type { RefObject } from 'react';

import type { TypedEntry } from '@/components/cart/Counter';
import { GTKY_PLAN_PAGE_CODE } from '@/state/cms/questionnaireCodes';
import { L1_PLAN_CATEGORIES_CONTENTFUL } from '@/state/upsell/constants';
import type { QuestionnaireProps } from '../types';
import { GetToKnowYouStepZero } from './GetToKnowYouStepZero';
import { GetToKnowYouStepFive } from './mealKit/GetToKnowYouStepFive';
import { GetToKnowYouStepFour } from './mealKit/GetToKnowYouStepFour';
import { GetToKnowYouStepSix } from './mealKit/GetToKnowYouStepSix';
import {
  GetToKnowYouStepOne,
  GetToKnowYouStepThree,
  GetToKnowYouStepTwo,
} from './mealKit/preferenceSteps';
import { GetToKnowYouRTEStepFive } from './readyToEat/GetToKnowYouRTEStepFive';
import { GetToKnowYouRTEStepOne } from './readyToEat/GetToKnowYouRTEStepOne';
import {
  GetToKnowYouRTEStepFour,
  GetToKnowYouRTEStepThree,
  GetToKnowYouRTEStepTwo,
} from './readyToEat/householdSteps';

/**
 * These codes serve both as the cases of the switch and as the pageCode of the meal-kit steps.
 */
const { STEP_0, STEP_1, STEP_2, STEP_3, STEP_4, STEP_5, STEP_6 } = GTKY_PLAN_PAGE_CODE;

interface Props extends Pick<
  QuestionnaireProps,
  'currentStep' | 'parentPlan' | 'setParentPlan' | 'reloadRecommendedPlans'
> {
  /**
   * Reaches step 1 of both kinds of plan and step 5 of the meal kits.
   */
  openBottomSheet: () => void;
  /** Set while the question about the number of ready meals is open. */
  typedMeals: RefObject<TypedEntry | null>;
}

/** The view of a step: between the first and the last, each kind of plan has its own. */
export function CurrentQuestion({
  currentStep,
  parentPlan,
  setParentPlan,
  reloadRecommendedPlans,
  openBottomSheet,
  typedMeals,
}: Props) {
  // Any value other than READY_TO_EAT leads to the meal-kit questions.
  const isHeatAndEat = parentPlan === L1_PLAN_CATEGORIES_CONTENTFUL.READY_TO_EAT;
  switch (currentStep) {
    // The kind of plan is chosen here, so this step is the same for both and is given the setter.
    case STEP_0:
      return <GetToKnowYouStepZero parentPlan={parentPlan} setParentPlan={setParentPlan} />;
    case STEP_1:
      if (isHeatAndEat) return <GetToKnowYouRTEStepOne openBottomSheet={openBottomSheet} />;
      return <GetToKnowYouStepOne pageCode={STEP_1} openBottomSheet={openBottomSheet} />;
    case STEP_2:
      if (isHeatAndEat) return <GetToKnowYouRTEStepTwo />;
      return <GetToKnowYouStepTwo pageCode={STEP_2} />;
    case STEP_3:
      if (isHeatAndEat) return <GetToKnowYouRTEStepThree />;
      return <GetToKnowYouStepThree pageCode={STEP_3} />;
    case STEP_4:
      if (isHeatAndEat) return <GetToKnowYouRTEStepFour />;
      return <GetToKnowYouStepFour pageCode={STEP_4} />;
    case STEP_5:
      // The ref goes to this step alone, so that the page's "Continue" can ask whether the typed
      // number is refused.
      if (isHeatAndEat) return <GetToKnowYouRTEStepFive typedMeals={typedMeals} />;
      return (
        <GetToKnowYouStepFive
          pageCode={STEP_5}
          openBottomSheet={openBottomSheet}
          reloadRecommendedPlans={reloadRecommendedPlans}
        />
      );
    // Both kinds of plan end here, so there is no check of the kind.
    case STEP_6:
      return <GetToKnowYouStepSix reloadRecommendedPlans={reloadRecommendedPlans} />;
    // An unknown step leaves the space between promotion and footer empty instead of failing.
    default:
      return null;
  }
}
