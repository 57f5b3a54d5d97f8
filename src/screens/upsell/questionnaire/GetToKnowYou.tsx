/*
 * Lays out a question, the sheet with the meal preview and the footer, and joins them together.
 * The current step and the kind of plan come from the parent, while the answers and
 * recommendations come from the store. Heights measured in the footer and the sheet flow back into
 * the page's spacing, so that neither covers the last answer. "Continue" passes through
 * handleContinue, which can stop at a refused number, and otherwise closes the sheet and tells the
 * parent why it moves on.
 */
import { useEffect, useRef, useState, type ComponentRef } from 'react';
import { View } from 'react-native';

import type { TypedEntry } from '@/components/cart/Counter';
import { reveal, RevealContext } from '@/components/frames/pageScrolling';
import { COLUMN } from '@/components/kit/layout/column';
import { ScrollView } from '@/components/kit/lists/scrolling';
import { styleOf, tailwind } from '@/components/kit/style';
import { MultiBoxPromo } from '@/components/plans/multiBox/MultiBoxPromo';
import { plateAddress } from '@/components/plans/selection/RecommendedMealCard';
import { useAppSelector } from '@/hooks/store';
import { GTKY_PLAN_PAGE_CODE } from '@/state/cms/questionnaireCodes';
import { L1_PLAN_CATEGORIES_CONTENTFUL } from '@/state/upsell/constants';
import type { QuestionnaireProps } from '../types';
import { usePicturesAhead, useQuestionsAhead } from './content/useQuestionsAhead';
import { CurrentQuestion } from './CurrentQuestion';
import { GetToKnowYouContinue } from './footer/GetToKnowYouContinue';
import {
  readyToEatPriceAndServings,
  selectMealKitPriceAndServings,
} from './footer/priceAndServings';
import {
  selectCardsInSight,
  selectChosenCard,
  selectChosenType,
  selectLeadingPlanType,
  selectRecipeCount,
} from '@/state/upsell/recommendations';
import { MealPreviewSheet } from './preview/MealPreviewSheet';
import { useMealPreviewSheet } from './preview/useMealPreviewSheet';
import { useRTESelectedPlan } from './readyToEat/useRTESelectedPlan';

/**
 * The one step at which handleContinue may report a plan type instead of the step.
 */
const { STEP_5 } = GTKY_PLAN_PAGE_CODE;

/** The minimum space below the last answer, so that the footer never hides it. */
const FOOTER_ROOM = 120;

/** The questionnaire: one question at a time, from the kind of plan to the plan itself. */
export function GetToKnowYou({
  currentStep,
  parentPlan,
  setParentPlan,
  goToNext,
  reloadRecommendedPlans,
  reloadPreviewProducts,
  showMultiBoxPromo = false,
}: QuestionnaireProps) {
  const isHeatAndEat = parentPlan === L1_PLAN_CATEGORIES_CONTENTFUL.READY_TO_EAT;
  // Both sources of the price are read whatever the kind of plan, because hooks must run in the
  // same order in each render. The choice between them follows below.
  const readyMeals = useRTESelectedPlan(parentPlan);
  useQuestionsAhead(currentStep, parentPlan);
  const answers = useAppSelector(({ upsellReducer }) => upsellReducer.selectedOptions);
  // Zero or no count reaches the footer as an empty list, the same as an unanswered question.
  const recipeCount = useAppSelector(selectRecipeCount);
  const leadingType = useAppSelector(selectLeadingPlanType);
  const hasChosen = !!useAppSelector(selectChosenType);
  const chosenCard = useAppSelector(selectChosenCard);
  // The cards depend on the chosen type, so a new choice also changes which pictures are loaded
  // ahead.
  const cards = useAppSelector((state) => selectCardsInSight(state, selectChosenType(state)));
  // The mapped array is new in each render. That is harmless, because the hook compares the joined
  // addresses and not the array.
  usePicturesAhead(cards.map(({ secondaryImage }) => plateAddress(secondaryImage?.url)));
  const ofKit = useAppSelector(selectMealKitPriceAndServings);
  const priceAndServings = isHeatAndEat ? readyToEatPriceAndServings(readyMeals) : ofKit;

  const { sheet, index, openBottomSheet, dismiss, forceClose } = useMealPreviewSheet(currentStep);
  // Zero until the footer reports its layout. Until then the full FOOTER_ROOM is padding.
  const [footerHeight, setFooterHeight] = useState(0);
  const [peekHeight, setPeekHeight] = useState(0);
  // The footer's height is already the list's bottom margin, so only the rest of the 120 is added
  // as padding. With a footer of 80 and no peeking sheet that is max(40, 16) = 40; a sheet that
  // peeks out by 100 raises it to max(40, 116) = 116.
  const paddingBottom = Math.max(FOOTER_ROOM - footerHeight, peekHeight + 16);

  const page = useRef<ComponentRef<typeof ScrollView>>(null);
  // The same ScrollView stays mounted for all steps, so without this a new question would open at
  // the scroll position of the previous one. The jump is not animated, as the content has changed
  // anyway.
  useEffect(() => {
    page.current?.scrollTo({ y: 0, animated: false });
  }, [currentStep]);

  // Stays null unless a step fills it, and then handleContinue has nothing to check.
  const typedMeals = useRef<TypedEntry>(null);

  function handleContinue() {
    // Must come first: a refused number keeps the visitor on the question, with the sheet left as
    // it is.
    if (typedMeals.current?.isRefused()) return;
    dismiss();
    // Visitors who have chosen a plan before see the list again, even if the answers suggest a single plan.
    const reason = currentStep === STEP_5 && !hasChosen ? leadingType : currentStep;
    // At step 5 without a chosen type the reason is the leading plan type; in all other cases it
    // is the step's own code. The card goes along as a list of one, or not at all if none is
    // chosen.
    goToNext(reason, chosenCard && [chosenCard]);
  }

  return (
    <View style={tailwind('flex-1 bg-grey-light')}>
      <ScrollView
        ref={page}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        automaticallyAdjustKeyboardInsets
        // Android scrolls a field just into the area, which must not lie behind the footer.
        style={{ marginBottom: footerHeight }}
        contentContainerStyle={[COLUMN, styleOf('flex-grow', { paddingBottom })]}
      >
        <RevealContext value={(part) => reveal(page.current, part)}>
          {showMultiBoxPromo && (
            <MultiBoxPromo
              testID="get-to-know-you-multibox-promo"
              showGetToKnowYou
              showMultibox={!isHeatAndEat}
            />
          )}
          <View style={tailwind('flex-grow px-4 pt-5')}>
            <CurrentQuestion
              currentStep={currentStep}
              parentPlan={parentPlan}
              setParentPlan={setParentPlan}
              openBottomSheet={openBottomSheet}
              typedMeals={typedMeals}
              reloadRecommendedPlans={reloadRecommendedPlans}
            />
          </View>
        </RevealContext>
      </ScrollView>
      <MealPreviewSheet
        ref={sheet}
        isHeatAndEat={isHeatAndEat}
        index={index}
        clearance={footerHeight}
        onPeek={setPeekHeight}
        onDismiss={forceClose}
        onRetry={reloadPreviewProducts}
      />
      <GetToKnowYouContinue
        currentStep={currentStep}
        isHeatAndEat={isHeatAndEat}
        selectedMealPreferences={answers.meal_preferences}
        selectedDietaryPrefs={answers.dietary_prefs}
        selectedGoals={answers.goals}
        selectedServings={answers.numberOfServings}
        selectedRecipes={recipeCount ? [String(recipeCount)] : []}
        selectedPlanPriceAndServings={priceAndServings}
        handleContinue={handleContinue}
        onLayout={({ nativeEvent }) => setFooterHeight(nativeEvent.layout.height)}
      />
    </View>
  );
}
