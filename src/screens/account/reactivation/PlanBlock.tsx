import { PricesFailure, useHavePricesFailed } from '@/components/plans/selection/PricesFailure';
import { PlanSummaryCard } from '@/components/plans/summary/PlanSummaryCard';
import { SummaryCard } from '@/components/plans/summary/SummaryCard';
import { useAccountNavigation } from '@/hooks/navigation';
import type { SelectedPlan } from '@/state/upsell/types';

export function PlanBlock({ selectedPlan }: { selectedPlan: SelectedPlan }) {
  const openInAccount = useAccountNavigation();
  if (useHavePricesFailed()) {
    return (
      <SummaryCard>
        <PricesFailure />
      </SummaryCard>
    );
  }
  return (
    <PlanSummaryCard
      selectedPlan={selectedPlan}
      onEditPress={() => openInAccount('ReactivationPlanSelection')}
      enableCouponChange
    />
  );
}
