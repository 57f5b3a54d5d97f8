import { View } from 'react-native';

import { ModalCloseButton } from '@/components/kit/buttons/ModalCloseButton';
import { SheetBackButton } from '@/components/kit/sheets/SheetBackButton';
import { SHADOWS, tailwind } from '@/components/kit/style';
import { UPSELL_STEPS } from '@/state/upsell/steps';
import { canGoBack, type Place } from '../machine/moves';
import { StepStart } from './StepStart';
import { UpsellStepsIndicator } from './UpsellStepsIndicator';

interface Props {
  place: Place;
  hideSignup: boolean;
  onBack: () => void;
  onClose: () => void;
}

/** Stays above every step: the ways back and out, and how far the visitor has come. */
export function FunnelHeader({ place, hideSignup, onBack, onClose }: Props) {
  const isDone = place.step === UPSELL_STEPS.SUBSCRIBED;
  return (
    <View style={[tailwind('bg-white z-10'), !isDone && SHADOWS.header]}>
      <View style={tailwind('flex-row items-center justify-between h-11 px-4')}>
        <View>{canGoBack(place) && <SheetBackButton onBackButtonPress={onBack} />}</View>
        <ModalCloseButton onPress={onClose} />
      </View>
      {!isDone && (
        <UpsellStepsIndicator
          currentStep={place.step}
          currentSignupStep={place.signupStep}
          hideSignup={hideSignup}
          classes="pb-2"
        />
      )}
      <StepStart key={`${place.step} ${place.signupStep}`} />
    </View>
  );
}
