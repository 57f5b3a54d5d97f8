/*
 * Works out what the indicator shows from the order of the steps and questions in the machine's
 * tables. `stepsShown` gives the visible steps, and the completed check compares positions within
 * them.
 */
import { UPSELL_STEPS, type UpsellStep } from '@/state/upsell/steps';
import { SIGNUP_STEP_ORDER, STEP_ORDER } from '../machine/tables';
import type { SignupStep } from '../types';

const { MY_PLAN, CREATE_ACCOUNT } = UPSELL_STEPS;
const PERCENT_PER_QUESTION = 10;

export const stepsShown = (hideSignup: boolean): readonly UpsellStep[] =>
  STEP_ORDER.filter((step) => !hideSignup || step !== CREATE_ACCOUNT);

export function getUpsellStepCompleted(
  currentStep: UpsellStep,
  stepName: UpsellStep,
  hideSignup = false,
): boolean {
  const order = stepsShown(hideSignup);
  return order.indexOf(currentStep) > order.indexOf(stepName);
}

/** How much of the first line is filled, in percent. It grows with the answers. */
export function getProgress(currentStep: UpsellStep, signupStep?: SignupStep): number {
  if (currentStep !== MY_PLAN) return 100;
  // The question on screen isn't answered yet, hence the minus one. Position 3 gives 2 * 10 = 20
  // percent, while positions 0 and 1 both give 0.
  const answered = signupStep ? SIGNUP_STEP_ORDER.indexOf(signupStep) - 1 : 0;
  return Math.max(0, answered) * PERCENT_PER_QUESTION;
}
