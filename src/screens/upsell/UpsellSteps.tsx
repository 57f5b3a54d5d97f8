/*
 * Chooses one view from `place.step` and hands it the parts of the funnel that it needs. It keeps
 * no state: moves go back through the funnel's functions, which change the place and thereby the
 * view. Since each step has its own component, a change of step unmounts the old view along with
 * its local state; what must survive comes in as a draft.
 */
import { UpsellSubscribedStep } from '@/components/plans/subscribing/UpsellSubscribedStep';
import { UPSELL_STEPS } from '@/state/upsell/steps';
import { questionOf, showsMultiBoxPromo } from './machine/moves';
import type { Funnel } from './machine/useFunnel';
import { GetToKnowYou } from './questionnaire/GetToKnowYou';
import { CreateAccount } from './steps/account/CreateAccount';
import { UpsellDeliveryStep } from './steps/delivery/UpsellDeliveryStep';
import { UpsellPaymentStep } from './steps/payment/UpsellPaymentStep';
import type { DeliveryDraft, Draft } from './types';

interface Props {
  /**
   * The source of both the place and the moves, so a view can't be drawn for another place than
   * the one its buttons start from.
   */
  funnel: Funnel;
  /**
   * Moves the page that surrounds the steps; without `y` it goes to the top.
   */
  scrollTo: (y?: number) => void;
  /**
   * Owned by the screen above, so the address is still there when the customer returns to the
   * account step.
   */
  emailDraft: Draft<string>;
  formDraft: Draft<DeliveryDraft>;
}

/** The view of the current step. */
export function UpsellSteps({ funnel, scrollTo, emailDraft, formDraft }: Props) {
  const { place, goToNext, goToStep } = funnel;
  const { parentPlan, params } = place;
  // Worked out once for the place and passed to each step but the last.
  const showMultiBoxPromo = showsMultiBoxPromo(place);
  switch (place.step) {
    // This step contains several questions. It therefore gets `goToNextGetToKnowYou` in place of
    // the plain `goToNext`, and `questionOf` tells which question to show.
    case UPSELL_STEPS.MY_PLAN:
      return (
        <GetToKnowYou
          currentStep={questionOf(place)}
          parentPlan={parentPlan}
          setParentPlan={funnel.setParentPlan}
          goToNext={funnel.goToNextGetToKnowYou}
          reloadRecommendedPlans={funnel.reloadRecommendedPlans}
          reloadPreviewProducts={funnel.reloadPreviewProducts}
          showMultiBoxPromo={showMultiBoxPromo}
        />
      );
    case UPSELL_STEPS.CREATE_ACCOUNT:
      return (
        <CreateAccount
          goToNext={goToNext}
          parentPlan={parentPlan}
          emailDraft={emailDraft}
          showMultiBoxPromo={showMultiBoxPromo}
        />
      );
    // Delivery and payment also get `goToStep`, for moves other than to the next step, and
    // `scrollTo` for the surrounding page.
    case UPSELL_STEPS.DELIVERY:
      return (
        <UpsellDeliveryStep
          goToNext={goToNext}
          goToStep={goToStep}
          params={params}
          scrollTo={scrollTo}
          formDraft={formDraft}
          showMultiBoxPromo={showMultiBoxPromo}
        />
      );
    case UPSELL_STEPS.PAYMENT:
      return (
        <UpsellPaymentStep
          goToNext={goToNext}
          goToStep={goToStep}
          params={params}
          scrollTo={scrollTo}
          showMultiBoxPromo={showMultiBoxPromo}
        />
      );
    // The end of the funnel: it gets no moves.
    case UPSELL_STEPS.SUBSCRIBED:
      return <UpsellSubscribedStep />;
  }
}
