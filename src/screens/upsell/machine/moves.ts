/** Pure functions that lead from one place in the funnel to the next. */
import { GTKY_PLAN_PAGE_CODE } from '@/state/cms/questionnaireCodes';
import {
  L1_PLAN_CATEGORIES_CONTENTFUL,
  VEGETARIAN_PLAN_TYPE,
  type ParentPlan,
} from '@/state/upsell/constants';
import { UPSELL_STEPS, type UpsellStep } from '@/state/upsell/steps';
import type { QuestionStep, SignupStep, StepParams } from '../types';
import {
  mapStepToNext,
  mapToNextGetToKnowYou,
  mapToPreviousGetToKnowYou,
  SIGNUP_STEP_ORDER,
  STEP_ORDER,
} from './tables';

const { MY_PLAN, CREATE_ACCOUNT, DELIVERY, PAYMENT, SUBSCRIBED } = UPSELL_STEPS;
const { STEP_0, STEP_1, STEP_5 } = GTKY_PLAN_PAGE_CODE;
const { READY_TO_COOK, READY_TO_EAT } = L1_PLAN_CATEGORIES_CONTENTFUL;

export interface Place {
  step: UpsellStep;
  /** Keeps its last value during the other steps. */
  signupStep: SignupStep;
  parentPlan: ParentPlan;
  /** Cleared when another step opens. */
  params?: StepParams;
}

export interface Visitor {
  isGuest: boolean;
}

/** The page of the questionnaire that is shown, or was shown last. */
export const questionOf = ({ signupStep, parentPlan }: Place): QuestionStep =>
  signupStep === CREATE_ACCOUNT ? mapToPreviousGetToKnowYou[parentPlan][signupStep] : signupStep;

export const nextQuestion = (place: Place): SignupStep =>
  mapToNextGetToKnowYou[place.parentPlan][questionOf(place)];

export const stepAhead = (place: Place, { isGuest }: Visitor): Place => ({
  ...place,
  step: mapStepToNext[isGuest ? 'guest' : 'signedIn'][place.step] ?? place.step,
  params: undefined,
});

/** "createAccount" is not a page of the questionnaire but the step after it. */
export const toQuestion = (place: Place, signupStep: SignupStep, visitor: Visitor): Place =>
  signupStep === CREATE_ACCOUNT
    ? stepAhead({ ...place, step: MY_PLAN, signupStep }, visitor)
    : { ...place, signupStep };

/** After "Continue". A visitor who is recommended the vegetarian plan is not shown the others. */
export function questionAhead(place: Place, visitor: Visitor, topType?: string): Place {
  const next = toQuestion(place, nextQuestion(place), visitor);
  return next.step === MY_PLAN && topType === VEGETARIAN_PLAN_TYPE
    ? stepAhead(next, visitor)
    : next;
}

/** After "Back", in the header or on the phone. The first rule that fits counts. */
export function stepBack(from: Place, { isGuest }: Visitor): Place {
  if (!canGoBack(from)) return from;
  const { params, ...place } = from;
  const { step, signupStep, parentPlan } = place;
  // If the list of plans was skipped on the way here, it is skipped on the way back too.
  const question: Place = {
    ...place,
    step: MY_PLAN,
    signupStep: mapToPreviousGetToKnowYou[parentPlan][signupStep],
  };

  if (params?.redirectToStep) return { ...place, step: params.redirectToStep };
  if (step === MY_PLAN) return question;
  if (step === PAYMENT) return { ...place, step: DELIVERY };
  const hasAccountStep = isGuest && parentPlan === READY_TO_COOK;
  return step === DELIVERY && hasAccountStep ? { ...place, step: CREATE_ACCOUNT } : question;
}

export const canGoBack = ({ step, signupStep }: Place): boolean =>
  signupStep !== STEP_0 && step !== SUBSCRIBED;

export const isAtOrPastDelivery = ({ step }: Place): boolean =>
  STEP_ORDER.indexOf(step) >= STEP_ORDER.indexOf(DELIVERY);

export function showsMultiBoxPromo(place: Place): boolean {
  const from = place.parentPlan === READY_TO_EAT ? STEP_1 : STEP_5;
  return (
    isAtOrPastDelivery(place) ||
    SIGNUP_STEP_ORDER.indexOf(place.signupStep) >= SIGNUP_STEP_ORDER.indexOf(from)
  );
}
