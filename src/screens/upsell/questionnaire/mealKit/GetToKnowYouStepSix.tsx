/*
 * Lists the recommended plans as radio cards, the best one first and the others below a divider.
 * The cards, the selection and the notice of a missed plan all come from selectors; a press stores
 * the card, and the selection returns from the store. The type that was chosen on arrival is
 * handed to two of these selectors, so it affects both the list and the notice.
 */
import { Fragment, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Alert, TYPES } from '@/components/kit/notices/Alert';
import { styleOf, tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { RecommendedMealCard } from '@/components/plans/selection/RecommendedMealCard';
import { useAppSelector, useAppStore } from '@/hooks/store';
import translate from '@/i18n';
import { itemsOf } from '@/services/content';
import { setSelectedPlan } from '@/state/upsell/actions';
import { Question } from '../layout/Question';
import { NoRecommendations } from './NoRecommendations';
import {
  selectCardsInSight,
  selectChosenCard,
  selectChosenType,
  selectMissedPlan,
} from '@/state/upsell/recommendations';

/** The plans that suit the answers, the best first. */
export function GetToKnowYouStepSix({
  reloadRecommendedPlans,
}: {
  reloadRecommendedPlans: () => void;
}) {
  // The store itself is needed for getState, which reads the earlier choice once without
  // subscribing to it.
  const { dispatch, getState } = useAppStore();
  // Kept while the page is open, so that the plan they had before stays in the list when they try another.
  const [chosenBefore] = useState(() => selectChosenType(getState()));
  const cards = useAppSelector((state) => selectCardsInSight(state, chosenBefore));
  // Compared with the cards by identity below, so both selectors must give out the same objects;
  // an equal copy would leave every card unselected.
  const selected = useAppSelector(selectChosenCard);
  const missed = useAppSelector((state) => selectMissedPlan(state, chosenBefore));
  // The order of the selector decides which card is marked as recommended. An empty list leaves
  // best undefined.
  const [best] = cards;

  if (!best) return <NoRecommendations onRetry={reloadRecommendedPlans} />;
  return (
    <Question title={translate('signupScreen.step_6.title')}>
      {!!missed && (
        <Alert
          type={TYPES.INFO}
          desc={translate('questionnaire.planMissed', { planName: missed })}
          numberOfLines={0}
        />
      )}
      <View role="radiogroup" style={tailwind('gap-4')}>
        {cards.map((card, place) => {
          // A card shows the price of its first plan. Without a discount the regular price fills
          // both places: $12.00 as the original and $12.00 as the price.
          const pricing = card.plans[0]?.pricing;
          return (
            <Fragment key={card.planId}>
              {place === 1 && <OtherPlansDivider />}
              <RecommendedMealCard
                title={card.planTitle ?? undefined}
                description={card.description ?? undefined}
                imageUrl={card.secondaryImage?.url ?? undefined}
                benefits={itemsOf(card.benefits?.optionsCollection)}
                originalPrice={pricing?.price_per_portion ?? undefined}
                price={
                  pricing?.discounted_price_per_portion ?? pricing?.price_per_portion ?? undefined
                }
                recommended={card === best}
                isSelected={card === selected}
                onPress={() => dispatch(setSelectedPlan(card, { isGetToKnowYou: true }))}
              />
            </Fragment>
          );
        })}
      </View>
    </Question>
  );
}

/**
 * Put before the second card, so a single plan has no divider.
 */
const OtherPlansDivider = () => (
  <View style={tailwind('flex-row items-center gap-3')}>
    <View style={HAIRLINE} />
    <BaseText text={translate('signupScreen.step_6.otherPlans')} classes="text-sm text-grey-dark" />
    <View style={HAIRLINE} />
  </View>
);

/**
 * The height is the thinnest line the device can draw, so it varies with the screen.
 */
const HAIRLINE = styleOf('flex-1 bg-grey-medium', { height: StyleSheet.hairlineWidth });
