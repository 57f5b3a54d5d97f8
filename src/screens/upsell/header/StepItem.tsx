/*
 * Picks the colours of one circle by comparing its step with the current one, leaving the order of
 * steps to `getUpsellStepCompleted`.
 */
import { View } from 'react-native';

import { tailwind } from '@/components/kit/style';
import type { UpsellStep } from '@/state/upsell/steps';
import { getUpsellStepCompleted } from './progress';

interface Props {
  stepName: UpsellStep;
  currentStep: UpsellStep;
  hideSignup?: boolean;
  classes?: string;
  testID?: string;
}

/** The circle of one step: done, current or still to come. */
export function StepItem({ stepName, currentStep, hideSignup, classes = '', testID }: Props) {
  const ahead = stepName === currentStep ? 'bg-teal-light1 border-2 border-teal' : 'bg-grey';
  // A completed step takes precedence over `ahead`. The current step isn't completed, as its
  // position isn't greater than itself, so it keeps the border.
  const look = getUpsellStepCompleted(currentStep, stepName, hideSignup) ? 'bg-teal-light' : ahead;
  return <View testID={testID} style={tailwind(`w-8 h-8 rounded-full ${look} ${classes}`)} />;
}
