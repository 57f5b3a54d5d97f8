/*
 * Runs a small dialogue in one overlay: enter a postal code, see whether it is served, then
 * confirm it, choose other plans or join a waitlist. `section` picks the view from two states, the
 * waitlist's stage and the availability that `useAvailability` reports for the code. The results
 * leave through callbacks in the route's params, which change the funnel underneath before the
 * overlay closes. Joining the waitlist is the one path that stays open after its request, to show
 * the outcome.
 */
import { useRoute, type RouteProp } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { KeyboardAvoidingView, ScrollView } from 'react-native';

import { isValidPostalCode } from '@/components/address/validation';
import { OverlayContentContainer } from '@/components/kit/overlays/OverlayContentContainer';
import { tailwind } from '@/components/kit/style';
import { useAppStore } from '@/hooks/store';
import { useCloseScreen } from '@/hooks/useCloseScreen';
import { useRequest } from '@/hooks/useRequest';
import { getLanguageCode } from '@/i18n/language';
import type { RootParams } from '@/navigation/routes';
import { GTKY_PLAN_PAGE_CODE } from '@/state/cms/questionnaireCodes';
import { L1_PLAN_CATEGORIES_CONTENTFUL } from '@/state/upsell/constants';
import { clearJoinWaitlist, joinWaitlist } from '@/state/user/actions';
import { offerCampaignCode } from '../machine/requests';
import { InvalidPostalCodeSection } from './InvalidPostalCodeSection';
import { OnTheListSection } from './OnTheListSection';
import { POSTAL_CODE_LENGTH, PostalCodeInputSection } from './PostalCodeInputSection';
import { useAvailability } from './useAvailability';
import { WaitlistConfirmationSection } from './WaitlistConfirmationSection';

const { READY_TO_COOK } = L1_PLAN_CATEGORIES_CONTENTFUL;

/** Asks for the postal code. If ready-to-eat meals aren't sold there, it offers meal kits and a waitlist. */
export function DeliveryConfirmationOverlay() {
  const store = useAppStore();
  const close = useCloseScreen();
  const { params = {} } = useRoute<RouteProp<RootParams, 'DeliveryConfirmation'>>();
  // Each of these may be missing, as the overlay can also be opened without params; hence the
  // optional calls below.
  const { nextStep, setCurrentSignupStep, setParentPlan, keepPostalCode } = params;
  // The param is only the starting value. From then on the field's own text counts.
  const [postalCode, setPostalCode] = useState(params.postalCode ?? '');
  // Moves forward only, from closed to open to joined; nothing here sets it back.
  const [waitlist, setWaitlist] = useState<'closed' | 'open' | 'joined'>('closed');
  // An incomplete or malformed code is passed as undefined, so only a valid one is looked up.
  const { availability, checkAgain } = useAvailability(
    isValidPostalCode(postalCode) ? postalCode : undefined,
  );
  // Tracks the waitlist request: pending and error feed the form while it is open.
  const lead = useRequest();

  // Does its work on unmount alone, whichever way the overlay is left, so the next visit doesn't
  // begin with this one's waitlist answer.
  useEffect(() => () => store.dispatch(clearJoinWaitlist()), [store]);

  // The code is handed over before the step changes, so the next step can already count on it.
  // Without a `nextStep` the code is kept and the funnel stays where it is.
  const confirm = () => {
    keepPostalCode?.(postalCode);
    if (nextStep) setCurrentSignupStep?.(nextStep);
    close();
  };

  // The parent plan is switched first, because the campaign code and the questions that follow
  // belong to that plan. The postal code isn't handed over on this path.
  const viewPlans = () => {
    setParentPlan?.(READY_TO_COOK);
    offerCampaignCode(store, READY_TO_COOK);
    // Meal kits have their own questions, so start from the first.
    setCurrentSignupStep?.(GTKY_PLAN_PAGE_CODE.STEP_1);
    close();
  };

  const openWaitlist = () => setWaitlist('open');

  const join = async (email: string) => {
    // The first three characters of a Canadian postal code name its area: "H2X1Y4" gives "H2X".
    // The field has already taken out the spaces, so the cut can't fall on one.
    const fsa = postalCode.slice(0, 3);
    const answer = await lead.send(joinWaitlist({ email, fsa, language: getLanguageCode() }));
    // Any other answer leaves the form open, where the customer can try again.
    if (answer?.ok) setWaitlist('joined');
  };

  // The order matters: the waitlist's stage is asked first, because the code usually remains
  // unavailable while the customer joins. With the availability first, the form would never show
  // for such a code.
  const section = () => {
    if (waitlist === 'joined') return <OnTheListSection onClose={close} />;
    if (waitlist === 'open') {
      return (
        <WaitlistConfirmationSection
          isJoining={lead.isPending}
          hasFailed={!!lead.error}
          onJoin={(email) => void join(email)}
          onClose={close}
        />
      );
    }
    // Only a definite "unavailable" leads here. Other states stay with the input, which gets
    // `availability` to show them.
    if (availability === 'unavailable') {
      return <InvalidPostalCodeSection onViewPlans={viewPlans} onJoinWaitlist={openWaitlist} />;
    }
    return (
      <PostalCodeInputSection
        postalCode={postalCode}
        availability={availability}
        // Cut here, because the field would also count the space in a pasted "H2X 1Y4".
        onChange={(text) => setPostalCode(text.replace(/\s/g, '').slice(0, POSTAL_CODE_LENGTH))}
        onConfirm={confirm}
        onRetry={checkAgain}
        onJoinWaitlist={openWaitlist}
      />
    );
  };

  return (
    <KeyboardAvoidingView behavior="padding" style={tailwind('flex-1')}>
      <OverlayContentContainer
        showDarkOverlay
        onOverlayClose={close}
        containerTestID="delivery-confirmation"
        containerStyles="px-4"
        classes="px-0 pt-10 pb-0 max-h-11/12"
      >
        <ScrollView
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={tailwind('px-6 pb-6')}
        >
          {section()}
        </ScrollView>
      </OverlayContentContainer>
    </KeyboardAvoidingView>
  );
}
