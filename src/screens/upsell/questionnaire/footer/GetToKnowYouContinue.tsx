/*
 * Draws the bar with the "Continue" button and decides what stands beside it. The facts about the
 * step and its answers go to footerRule, which returns the kind of note and whether the button is
 * disabled. The price comes from the caller, and the store is asked only whether recommendations
 * are being fetched.
 */
import { useContext } from 'react';
import { ActivityIndicator, View, type LayoutChangeEvent } from 'react-native';

import { ButtonWithLogAnalyticsOnPress } from '@/components/kit/buttons/Button';
import { FloatingButton } from '@/components/kit/buttons/FloatingButton';
import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { getColor, tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { formatCurrency } from '@/formatting/money';
import { useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import { STATES } from '@/state/contract';
import { selectRecommendationState } from '@/state/upsell/recommendations';
import { footerRule, type FooterFacts } from './footerRules';
import type { PriceAndServings } from './priceAndServings';

interface Props extends FooterFacts {
  handleContinue?: () => void;
  /**
   * Lets the page learn the bar's height, which it needs to keep its content clear of it.
   */
  onLayout?: (event: LayoutChangeEvent) => void;
}

/** The bar below every question: "Continue", and beside it a reassurance or the price. */
export function GetToKnowYouContinue({ handleContinue, onLayout, ...facts }: Props) {
  // Selects a boolean, so the bar renders again only when fetching starts or ends, not at other
  // changes of the state.
  const isFetching = useAppSelector(
    (state) => selectRecommendationState(state) === STATES.FETCHING,
  );
  // On narrow screens the button keeps its natural width when something stands beside it, which
  // leaves the rest of the row to the note.
  const { isNarrow } = useContext(DeviceInfoContext);
  const { note, isDisabled } = footerRule(facts);
  const price = facts.selectedPlanPriceAndServings;
  // At most one of the three appears. A price for zero meals shows nothing, and the spinner needs
  // a running fetch as well as a missing price. If none applies, the value is falsy and the button
  // fills the row.
  const beside =
    (note === 'commitment' && <Commitment />) ||
    (note === 'price' && !!price?.totalNumberOfMeals && <Price {...price} />) ||
    (note === 'price' && !price && isFetching && (
      <ActivityIndicator aria-hidden color={getColor('teal')} />
    ));
  return (
    // The page already leaves room for the phone's own bar.
    <FloatingButton classesContainer="bottom-0" classes="p-0">
      <View onLayout={onLayout} style={tailwind('flex-row items-center gap-2 px-4 py-3')}>
        {beside && <View style={tailwind('flex-1')}>{beside}</View>}
        <View style={tailwind(beside && isNarrow ? '' : 'flex-1')}>
          <ButtonWithLogAnalyticsOnPress
            buttonClasses={isNarrow ? 'px-4' : ''}
            testID="get-to-know-you-continue"
            numberOfLines={1}
            isDisabled={isDisabled}
            onPress={() => handleContinue?.()}
          >
            {translate('buttons.continue')}
          </ButtonWithLogAnalyticsOnPress>
        </View>
      </View>
    </FloatingButton>
  );
}

const Commitment = () => (
  <>
    <TitleText text={translate('signupScreen.step_2.noCommitments')} classes="text-xs" />
    <BaseText
      text={translate('signupScreen.step_2.pauseCancelText')}
      classes="text-grey-dark"
      styles={SMALL}
    />
  </>
);

/**
 * Defined below its use, which works because Commitment reads it only when it renders, after the
 * module has been evaluated.
 */
const SMALL = { fontSize: 12 };

function Price(price: PriceAndServings) {
  // Without a regular price the amount is 0, so the text still has a number to format.
  const regular = price.price_per_portion ?? 0;
  // Falls back to the regular price, which makes both equal and so means no discount.
  const discounted = price.discounted_price_per_portion ?? regular;
  // Compared as numbers, since as texts "9.5" would not be less than "10". With 10 and 8 the 10 is
  // struck through and the 8 follows in red; with 10 and 10 only the regular price shows, in bold.
  const hasDiscount = Number(discounted) < Number(regular);
  const regularPrice = formatCurrency({ amount: regular, decimalPlaces: 2 });
  const discountedPrice = formatCurrency({ amount: discounted, decimalPlaces: 2 });
  return (
    <BaseText
      text={
        <>
          {translate('signupScreen.step_5.totalServings', {
            servings: price.totalNumberOfMeals ?? 0,
          })}
          <BaseText
            text={translate('signupScreen.step_5.regularPrice', { regularPrice })}
            numberOfLines={0}
            classes={hasDiscount ? 'line-through text-grey-dark' : 'text-sm font-bold'}
          />
          {hasDiscount && (
            <TitleText
              text={translate('signupScreen.step_5.discountedPrice', { discountedPrice })}
              classes="text-sm text-red-500"
            />
          )}
          {translate('signupScreen.step_5.perServing')}
        </>
      }
    />
  );
}
