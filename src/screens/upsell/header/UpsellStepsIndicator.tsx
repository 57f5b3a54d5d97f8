/*
 * Draws the steps as equal columns, with a circle, a line to the next circle and a label in each.
 * `stepsShown` supplies the columns, `labelSize` finds one font size for their names, and
 * `fillAfter` says how far each line is coloured. If that size falls below the limit, the current
 * step alone is named, in a larger font. Screen readers get the whole row as one image with a
 * single description.
 */
import { useContext, type ComponentRef, type Ref } from 'react';
import { Text, useWindowDimensions, View } from 'react-native';

import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { FACES, getColor, tailwind } from '@/components/kit/style';
import translate from '@/i18n';
import type { UpsellStep } from '@/state/upsell/steps';
import type { SignupStep } from '../types';
import { getProgress, getUpsellStepCompleted, stepsShown } from './progress';
import { StepItem } from './StepItem';

interface Props {
  currentStep: UpsellStep;
  currentSignupStep?: SignupStep;
  hideSignup?: boolean;
  classes?: string;
  ref?: Ref<ComponentRef<typeof View>>;
}

const LABELS = {
  myPlan: 'upsellScreen.steps.step_1.title',
  createAccount: 'upsellScreen.steps.step_2.title',
  delivery: 'upsellScreen.steps.step_3.title',
  payment: 'upsellScreen.steps.step_4.title',
  subscribed: 'upsellScreen.steps.step_5.title',
} as const;

/** The average width of a letter, as a share of the font size. */
const LETTER_WIDTH = 0.62;
const MARGIN = 12;
/**
 * Kept free between two neighbouring labels.
 */
const GAP = 6;
const FULL_SIZE = 11;
/**
 * Below this the names are left out, except for the current one. With `hasActiveZoomText` the
 * limit is `FULL_SIZE` instead.
 */
const SMALLEST_SIZE = 8.5;

/** Browsers can't shrink a text to fit. This is the font size at which the labels don't touch. */
function labelSize(labels: string[], width: number): number {
  // The width of one column. A window of 390 with five steps gives (390 - 24) / 5 = 73.2.
  const share = (width - 2 * MARGIN) / labels.length;
  // Labels are centred in their columns, so between two centres lies half of one and half of the
  // next. The longest pair decides. The last label has no neighbour and counts alone.
  const pairs = labels.map((label, index) => label.length + (labels[index + 1]?.length ?? 0));
  // With a share of 73.2 and a longest pair of 24 letters, 67.2 / 12 / 0.62 gives about 9.0. That
  // is enough to name each step, but not with `hasActiveZoomText`, which asks for 11. A pair of 18
  // gives about 12.0 and is capped at 11.
  return Math.min(FULL_SIZE, (share - GAP) / (Math.max(...pairs) / 2) / LETTER_WIDTH);
}

/** The steps of the funnel as circles on a progress line. */
export function UpsellStepsIndicator({
  currentStep,
  currentSignupStep,
  hideSignup = false,
  classes = '',
  ref,
}: Props) {
  const { width } = useWindowDimensions();
  const { hasActiveZoomText } = useContext(DeviceInfoContext);
  const steps = stepsShown(hideSignup);
  const sharedSize = labelSize(
    steps.map((step) => translate(LABELS[step])),
    width,
  );
  // If all names would be too small to read, only the current one is shown.
  const isEachNamed = sharedSize >= (hasActiveZoomText ? FULL_SIZE : SMALLEST_SIZE);
  // The first line grows with the questions answered, the later ones are either empty or full.
  // `hideSignup` isn't needed for them, because leaving out one step doesn't change the order of
  // the rest.
  const fillAfter = (step: UpsellStep, index: number) => {
    if (index === 0) return getProgress(currentStep, currentSignupStep);
    return getUpsellStepCompleted(currentStep, step) ? 100 : 0;
  };
  // The position counts the steps that are shown, so with the sign-up hidden the later ones are
  // announced one number lower.
  return (
    <View
      ref={ref}
      accessible
      role="img"
      aria-label={translate('upsellScreen.steps.position', {
        number: steps.indexOf(currentStep) + 1,
        total: steps.length,
        name: translate(LABELS[currentStep]),
      })}
      style={[{ paddingHorizontal: MARGIN }, tailwind(`flex-row ${classes}`)]}
    >
      {steps.map((step, index) => (
        <View key={step} style={tailwind('flex-1 items-center')}>
          {index < steps.length - 1 && <Line fill={fillAfter(step, index)} />}
          <StepItem stepName={step} currentStep={currentStep} hideSignup={hideSignup} />
          {(isEachNamed || step === currentStep) && (
            <Text
              numberOfLines={1}
              adjustsFontSizeToFit
              minimumFontScale={0.5}
              allowFontScaling={false}
              style={[
                LABEL,
                isEachNamed ? { fontSize: sharedSize } : hasActiveZoomText ? LARGE_ONE : ONLY_ONE,
                step === currentStep && CURRENT_LABEL,
              ]}
            >
              {translate(LABELS[step])}
            </Text>
          )}
        </View>
      ))}
    </View>
  );
}

/** The line from this circle to the next. */
const Line = ({ fill }: { fill: number }) => (
  <View style={LINE}>
    <View style={tailwind('mx-4 h-0.5 bg-grey')}>
      <View style={[tailwind('h-full bg-teal'), { width: `${fill}%` }]} />
    </View>
  </View>
);

/**
 * Starts at the middle of its own column and ends at the middle of the next. The 32-point circle
 * has its centre at 16, where a 2-point line placed at 15 is centred too. The side margins of 16
 * keep the line clear of both circles.
 */
const LINE = { position: 'absolute', top: 15, left: '50%', width: '100%' } as const;
const LABEL = {
  // The last label is long, and the one before it is short.
  width: '130%',
  maxWidth: '130%',
  marginTop: 4,
  lineHeight: 16,
  textAlign: 'center',
  fontFamily: FACES.regular,
  color: getColor('grey-dark'),
} as const;
/**
 * May be wider than `LABEL` allows, since no neighbouring name is drawn in this case.
 */
const ONLY_ONE = { fontSize: 12, width: '170%', maxWidth: '170%' } as const;
const LARGE_ONE = { ...ONLY_ONE, fontSize: 15, lineHeight: 20 };
/**
 * Comes last in the style list, so its font and colour replace those of `LABEL`.
 */
const CURRENT_LABEL = { fontFamily: FACES.bold, color: getColor('black') };
