/*
 * Shows a notice about a dropped coupon above whatever the current offer calls for: a retry, a way
 * back to the plans, or the price card. The notice stands outside `Prices`, so it stays in view
 * whichever of the three is shown.
 */
import { LoadFailure } from '@/components/kit/notices/LoadFailure';
import { CouponDropped, type DroppedCoupon } from '@/components/plans/subscribing/CouponDropped';
import { Detour } from '@/components/plans/subscribing/Detour';
import { PlanSummaryBanner } from './PlanSummaryBanner';
import { PlanSummaryCard } from '@/components/plans/summary/PlanSummaryCard';
import { useAppSelector, useAppStore } from '@/hooks/store';
import translate from '@/i18n';
import { keepPricesCurrent } from '@/state/upsell/keepPricesCurrent';
import { selectSignupPlan } from '@/state/upsell/signupPlan';
import { Section } from '../Section';
import { selectOffer } from './offer';

interface Props {
  droppedCoupon?: DroppedCoupon;
  chooseAnotherPlan: () => void;
}

/** The price of the first box, and why it has changed. */
export function PriceSummary({ droppedCoupon, chooseAnotherPlan }: Props) {
  return (
    <>
      <CouponDropped coupon={droppedCoupon} />
      <Prices chooseAnotherPlan={chooseAnotherPlan} />
    </>
  );
}

/**
 * Shares `Props` with its parent but is given no `droppedCoupon`, since the notice is drawn above
 * it.
 */
function Prices({ chooseAnotherPlan }: Props) {
  const store = useAppStore();
  const selectedPlan = useAppSelector(selectSignupPlan);
  const offer = useAppSelector(selectOffer);
  if (offer === 'failed') {
    return (
      <Section>
        <LoadFailure
          title={translate('signUpSteps.pricesFailed')}
          onRetry={() => keepPricesCurrent(store)}
        />
      </Section>
    );
  }
  // Loading again would not help here, as the plan itself can't be bought, so the customer is led
  // to another one.
  if (offer === 'notSold') {
    return (
      <Section>
        <Detour
          title={translate('signUpSteps.planNotSold.title')}
          button={translate('signUpSteps.planNotSold.button')}
          onPress={chooseAnotherPlan}
        />
      </Section>
    );
  }
  // Both `priced` and `pricing` get here. While prices load the card stays in place, and the step
  // holds back the purchase instead.
  return (
    <PlanSummaryCard
      enableCouponChange
      selectedPlan={selectedPlan}
      headerImage={<PlanSummaryBanner />}
    />
  );
}
