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

/** Stays above every step: the ways back and out, and how far the visitor has come. */
export function FunnelHeader({ place, hideSignup, onBack, onClose }: Props) {
  const isDone = place.step === UPSELL_STEPS.SUBSCRIBED;
  const progress = useReadFirst(place.step);
  return (
    <View style={[tailwind('bg-white z-10'), !isDone && SHADOWS.header]}>
      <View style={tailwind('flex-row items-center justify-between h-11 px-4')}>
        <View>{canGoBack(place) && <SheetBackButton onBackButtonPress={onBack} />}</View>
        <ModalCloseButton onPress={onClose} />
      </View>
      {!isDone && (
        <UpsellStepsIndicator
          // Each question of the first step has a heading, which is read in its place.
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
