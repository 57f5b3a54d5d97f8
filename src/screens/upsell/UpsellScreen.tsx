/*
 * Holds together what must outlast a single step: the funnel's state, the drafts of its forms and
 * the scroll position. `useFunnel` decides the place, and everything drawn here follows from it:
 * the header, the background, whether the page scrolls, and the view that `UpsellSteps` picks.
 * Effects tied to the place bring the page back to its top, log the screen view and tell the
 * buttons that the turn has come.
 */
import { useEffect, useRef, type ComponentRef } from 'react';

import { Page } from '@/components/frames/Page';
import { tellOfTurn } from '@/components/kit/buttons/restOfPress';
import type { ScrollView } from '@/components/kit/lists/scrolling';
import { initializeStripe } from '@/components/payment/usePaymentProvider';
import { PurchaseContext } from '@/hooks/plan/purchase';
import { analytics } from '@/services/analytics';
import { quietly } from '@/services/analytics/logAnalytics';
import { UPSELL_STEPS } from '@/state/upsell/steps';
import { FunnelHeader } from './header/FunnelHeader';
import { canGoBack, isAtOrPastDelivery } from './machine/moves';
import { SCREEN_NAMES } from './machine/tables';
import { useFunnel } from './machine/useFunnel';
import type { DeliveryDraft } from './types';
import { UpsellSteps } from './UpsellSteps';
import { useDraft } from './useDraft';
import { usePhonesBack } from './usePhonesBack';
import { useWayOut } from './useWayOut';

/** The sign-up funnel: from the first question to the confirmation of a subscription. */
export function UpsellScreen() {
  const funnel = useFunnel();
  const { place, isGuest } = funnel;
  const { step, signupStep } = place;
  const handleClose = useWayOut(isGuest);
  // The phone's back button gets the same handler as the header's arrow, so both move through the
  // funnel alike.
  usePhonesBack(canGoBack(place), funnel.handleBack);
  // Both drafts live here because `UpsellSteps` unmounts a step's view when the step changes. What
  // was typed there would be lost on the way back.
  const emailDraft = useDraft<string>();
  const formDraft = useDraft<DeliveryDraft>();
  const page = useRef<ComponentRef<typeof ScrollView>>(null);

  useEffect(() => initializeStripe(), []);

  // Runs at the first render and whenever `step` changes, but not between questions of one step:
  // those change `signupStep` alone, and neither scroll the page nor count as a new screen view.
  useEffect(() => {
    page.current?.scrollTo({ y: 0, animated: false });
    const name = SCREEN_NAMES[step];
    void quietly(() =>
      analytics.logEvent('screen_view', { screen_name: name, screen_class: name }),
    );
  }, [step]);

  // Unlike the effect above, this one also follows `signupStep`, since moving to the next question
  // is a turn too.
  useEffect(() => tellOfTurn(), [step, signupStep]);

  // Wait for the layout, because the page has usually just changed.
  const scrollTo = (y = 0) => {
    // `page.current` is read inside the frame's callback, so it is the page as it stands by then.
    // Called without a number, it scrolls to the top.
    requestAnimationFrame(() => page.current?.scrollTo({ y, animated: true }));
  };

  return (
    <Page
      ref={page}
      isFullWidth
      isScrollView={isAtOrPastDelivery(place)}
      classes={step === UPSELL_STEPS.SUBSCRIBED ? '' : 'bg-grey-light'}
      scrollViewContentContainerStyles="pb-5"
      headerVisible
      header={
        <FunnelHeader
          place={place}
          hideSignup={!isGuest}
          onBack={funnel.handleBack}
          onClose={handleClose}
        />
      }
    >
      <PurchaseContext value="signup">
        <UpsellSteps
          funnel={funnel}
          scrollTo={scrollTo}
          emailDraft={emailDraft}
          formDraft={formDraft}
        />
      </PurchaseContext>
    </Page>
  );
}
