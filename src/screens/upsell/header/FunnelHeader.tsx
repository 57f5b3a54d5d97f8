/*
 * Lays out the bar above the funnel from the current `Place` and reports presses through its
 * callbacks. `canGoBack` decides whether there is a back button, and the final step loses both the
 * progress and the shadow. Nothing is stored here, so the header follows `place` directly.
 */
import { View } from 'react-native';

import { ModalCloseButton } from '@/components/kit/buttons/ModalCloseButton';
import { useReadFirst } from '@/components/kit/focus/useReadFirst';
import { SheetBackButton } from '@/components/kit/sheets/SheetBackButton';
import { SHADOWS, tailwind } from '@/components/kit/style';
import { UPSELL_STEPS } from '@/state/upsell/steps';
import { canGoBack, type Place } from '../machine/moves';
import { UpsellStepsIndicator } from './UpsellStepsIndicator';

interface Props {
  place: Place;
  hideSignup: boolean;
  onBack: () => void;
  onClose: () => void;
}

/** The header of every step, with "Back", "Close" and the progress. */
export function FunnelHeader({ place, hideSignup, onBack, onClose }: Props) {
  const isDone = place.step === UPSELL_STEPS.SUBSCRIBED;
  const progress = useReadFirst(place.step);
  // The `View` around the back button stays even when it is empty. With `justify-between`, a lone
  // close button would slide to the left edge.
  return (
    <View style={[tailwind('bg-white z-10'), !isDone && SHADOWS.header]}>
      <View style={tailwind('flex-row items-center justify-between h-11 px-4')}>
        <View>{canGoBack(place) && <SheetBackButton onBackButtonPress={onBack} />}</View>
        <ModalCloseButton onPress={onClose} />
      </View>
      {!isDone && (
        <UpsellStepsIndicator
          // In the first step, screen readers read the heading of the question instead.
          ref={place.step === UPSELL_STEPS.MY_PLAN ? undefined : progress}
          currentStep={place.step}
          currentSignupStep={place.signupStep}
          hideSignup={hideSignup}
          classes="pb-2"
        />
      )}
    </View>
  );
}
