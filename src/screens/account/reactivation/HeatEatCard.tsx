/*
 * Sums up a ready-to-eat plan: a header with the link to edit, a picture, the name, a description
 * and the number of meals a week. PlanBlock puts it above the card with the prices.
 */
import { View } from 'react-native';

import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { NewBadge } from '@/components/kit/text/NewBadge';
import { TitleText } from '@/components/kit/text/TitleText';
import translate from '@/i18n';
import type { SelectedPlan } from '@/state/upsell/types';
import { QuickAndEasy } from '@/components/plans/summary/pictures';
import { SummaryCard, type SummaryCardProps } from '@/components/plans/summary/SummaryCard';
import { SummaryHeader } from '@/components/plans/summary/SummaryHeader';

/**
 * What SummaryCard accepts can be passed as well and goes to it unchanged. The two props for the
 * link are taken out first and go to the header instead.
 */
interface Props extends SummaryCardProps {
  /**
   * Its `plan` may still be missing; the card is then drawn without the number of meals.
   */
  selectedPlan: SelectedPlan;
  onEditPress?: () => void;
  /** Of the link to edit. */
  textClasses?: string;
}

/** The summary of a ready-to-eat plan, without prices. */
export function HeatEatCard({ selectedPlan, onEditPress, textClasses, ...card }: Props) {
  // The check below turns this into a boolean, because a bare 0 would be rendered as text outside
  // a Text element, which React Native doesn't allow.
  const numberOfRecipes = selectedPlan.plan?.numberOfRecipes;
  return (
    <SummaryCard {...card}>
      <SummaryHeader
        title={translate('upsellScreen.plan.summary.title')}
        editText={translate('paymentForm.edit')}
        onEditPress={onEditPress}
        textClasses={textClasses}
      />
      <View style={tailwind('flex-row items-center gap-4')}>
        <QuickAndEasy size={80} />
        <View style={tailwind('flex-1 gap-1')}>
          <View style={tailwind('flex-row items-center')}>
            <TitleText
              text={translate('upsellScreen.plan.categories.heatneat.title')}
              classes="text-base flex-shrink"
            />
            <NewBadge style={tailwind('self-center')} />
          </View>
          <BaseText
            text={translate('upsellScreen.plan.categories.heatneat.description')}
            classes="text-sm text-grey-dark"
          />
          {!!numberOfRecipes && (
            <BaseText
              text={translate('flexSubscriptionDetails.subscription.card.value.mealsPerWeek', {
                numberOfRecipes,
              })}
              classes="text-sm"
            />
          )}
        </View>
      </View>
    </SummaryCard>
  );
}
