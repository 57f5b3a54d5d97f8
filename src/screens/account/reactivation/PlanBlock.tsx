/*
 * Chooses how the selected plan is summed up: a failure if the prices could not be read, two cards
 * for ready meals, or one card for a kit. Both kinds of plan lead to the same step for editing.
 */
import { PricesFailure, useHavePricesFailed } from '@/components/plans/selection/PricesFailure';
import { HeatEatCard } from './HeatEatCard';
import { PlanSummaryCard } from '@/components/plans/summary/PlanSummaryCard';
import { SummaryCard } from '@/components/plans/summary/SummaryCard';
import { useAccountNavigation } from '@/hooks/navigation';
import { isReadyToEatPlan } from '@/state/upsell/constants';
import type { SelectedPlan } from '@/state/upsell/types';

export function PlanBlock({ selectedPlan }: { selectedPlan: SelectedPlan }) {
  const openInAccount = useAccountNavigation();
  const edit = () => openInAccount('ReactivationPlanSelection');
  if (useHavePricesFailed()) {
    return (
      <SummaryCard>
        <PricesFailure />
      </SummaryCard>
    );
  }
  // For ready meals only the upper card gets the edit handler, and the lower one hides the plan's
  // name, so that neither appears twice.
  return isReadyToEatPlan(selectedPlan.code) ? (
    <>
      <HeatEatCard selectedPlan={selectedPlan} onEditPress={edit} />
      <PlanSummaryCard selectedPlan={selectedPlan} hidePlanName enableCouponChange />
    </>
  ) : (
    <PlanSummaryCard selectedPlan={selectedPlan} onEditPress={edit} enableCouponChange />
  );
}
