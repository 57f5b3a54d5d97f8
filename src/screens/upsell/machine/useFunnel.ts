import { useNavigation, type NavigationProp } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { useAppSelector, useAppStore } from '@/hooks/store';
import { useIsMounted } from '@/hooks/useIsMounted';
import type { RootParams } from '@/navigation/routes';
import { GTKY_PLAN_PAGE_CODE } from '@/state/cms/questionnaireCodes';
import type { RootState } from '@/state/contract';
import { setValidForHeatEat } from '@/state/delivery/actions';
import {
  setCurrentStep,
  setParentPlan as pressParentPlan,
  setSelectedPlan,
  updateNumberOfRecipes,
} from '@/state/upsell/actions';
import { L1_PLAN_CATEGORIES_CONTENTFUL, type ParentPlan } from '@/state/upsell/constants';
import { selectParentPlan, selectSignupPlan } from '@/state/upsell/signupPlan';
import { UPSELL_STEPS, type UpsellStep } from '@/state/upsell/steps';
import type { RecommendedCard } from '@/state/upsell/types';
import { usePreviewDate, useReloadPreviewProducts } from '../preview/usePreviewProducts';
import { selectIsReadyToEatConfirmed } from '../readyToEatArea';
import type { SignupStep, StepParams } from '../types';
import { useDraft } from '../useDraft';
import { chooseParentPlan } from './chooseParentPlan';
import {
  nextQuestion,
  questionAhead,
  questionOf,
  stepAhead,
  stepBack,
  toQuestion,
  type Place,
  type Visitor,
} from './moves';
import {
  requestOnContinue,
  requestRecommendedPlans,
  resetFunnel,
  selectAreRecommendationsOutdated,
} from './requests';

const { MY_PLAN, CREATE_ACCOUNT } = UPSELL_STEPS;
const { STEP_0, STEP_5, STEP_6 } = GTKY_PLAN_PAGE_CODE;
const { READY_TO_COOK, READY_TO_EAT } = L1_PLAN_CATEGORIES_CONTENTFUL;

const selectStep = (state: RootState) => state.upsellReducer.currentStep ?? MY_PLAN;
/** On the first start we don't know yet who the visitor is. Customers are remembered. */
const selectIsGuest = (state: RootState) => state.userReducer.isAnonymous !== false;

const visitorIn = (state: RootState): Visitor => ({ isGuest: selectIsGuest(state) });

export type Funnel = ReturnType<typeof useFunnel>;

/** The current step, and the functions that lead forwards and back. The funnel resets when it closes. */
export function useFunnel() {
  const store = useAppStore();
  const navigation = useNavigation<NavigationProp<RootParams>>();
  const isMounted = useIsMounted();
  const step = useAppSelector(selectStep);
  const isGuest = useAppSelector(selectIsGuest);
  const [signupStep, setSignupStep] = useState<SignupStep>(STEP_0);
  const parentPlan = useAppSelector(selectParentPlan);
  const [params, setParams] = useState<StepParams>();
  const postalCodeDraft = useDraft<string>();
  const place: Place = { step, signupStep, parentPlan, params };
  const reloadPreviewProducts = useReloadPreviewProducts(parentPlan);

  // When a session ends, its answers are gone, so start again. A late guest sign-in loses no answers.
  const isCustomer = useAppSelector((state) => state.userReducer.isAnonymous === false);
  const [wasCustomer, setWasCustomer] = useState(isCustomer);
  if (wasCustomer !== isCustomer) {
    setWasCustomer(isCustomer);
    if (!isCustomer) setSignupStep(STEP_0);
  }

  const visitor = () => visitorIn(store.getState());

  const setParentPlan = (kind: ParentPlan) => chooseParentPlan(store, kind);

  /** The steps call back after their requests, and the visitor may have moved on by then. */
  const isStillHere = () => isMounted() && selectStep(store.getState()) === step;

  const moveTo = (next: Pick<Place, 'step' | 'signupStep' | 'params'>) => {
    if (!isStillHere()) return;
    setSignupStep(next.signupStep);
    setParams(next.params);
    // Also between two questions, because this repeats requests that have failed.
    store.dispatch(setCurrentStep(next.step));
  };

  const goToNext = () => moveTo(stepAhead(place, visitor()));

  const goToStep = (next: UpsellStep, nextParams?: StepParams) => {
    // The payment step leads back if the plan isn't sold at the address. For ready-to-eat, offer meal kits.
    const isOtherKindNeeded = next === MY_PLAN && parentPlan === READY_TO_EAT;
    if (isOtherKindNeeded) {
      store.dispatch(setValidForHeatEat(false));
      setParentPlan(READY_TO_COOK);
    }
    moveTo({
      step: next,
      signupStep: isOtherKindNeeded ? STEP_0 : signupStep,
      params: nextParams,
    });
  };

  /**
   * "Continue" chooses what is selected on the page, so that later answers from the service can't replace it.
   * A plan that was chosen earlier stays, even if it doesn't suit the current answers.
   */
  const chooseWhatIsInSight = ([card]: readonly RecommendedCard[]) => {
    const question = questionOf(place);
    const { choices, selectedOptions } = store.getState().upsellReducer;
    if (question === STEP_0) store.dispatch(pressParentPlan(parentPlan));
    if (question === STEP_6 && card && choices.signup.plans.length === 0) {
      store.dispatch(setSelectedPlan(card, { isGetToKnowYou: true }));
    }
    if (question === STEP_5) {
      const { numberOfRecipes } = selectSignupPlan(store.getState()).plan ?? {};
      const isStored = selectedOptions.numberOfRecipes[0] === String(numberOfRecipes);
      if (numberOfRecipes && !isStored) {
        store.dispatch(updateNumberOfRecipes([String(numberOfRecipes)], { isOfPlan: true }));
      }
    }
  };

  const goToNextGetToKnowYou = (value?: string, plans: readonly RecommendedCard[] = []) => {
    chooseWhatIsInSight(plans);
    requestOnContinue(store, place);
    reloadPreviewProducts();
    if (parentPlan === READY_TO_EAT && !selectIsReadyToEatConfirmed(store.getState())) {
      navigation.navigate('DeliveryConfirmation', {
        nextStep: nextQuestion(place),
        postalCode: postalCodeDraft.read(),
        keepPostalCode: postalCodeDraft.keep,
        setCurrentSignupStep: (next) => moveTo(toQuestion(place, next, visitor())),
        setParentPlan,
      });
      // If this postal code is refused, the visitor must be able to enter another.
      postalCodeDraft.keep(undefined);
      return;
    }
    moveTo(questionAhead(place, visitor(), value));
  };

  const handleBack = () => {
    // The payment step has to stay open until its request is answered.
    if (store.getState().upsellReducer.isSubscribing) return;
    moveTo(stepBack(place, visitor()));
  };

  // The guest has become a customer, by signing up here or by logging in on another screen.
  const leaveAccountStep = useEffectEvent(goToNext);
  useEffect(() => {
    if (step === CREATE_ACCOUNT && !isGuest) leaveAccountStep();
  }, [step, isGuest]);

  // The date or the kind of plan can also change without "Continue".
  const previewDate = usePreviewDate();
  const isAsking = step === MY_PLAN && signupStep !== STEP_0;
  const catchUpOnPreview = useEffectEvent(reloadPreviewProducts);
  useEffect(() => {
    if (isAsking) catchUpOnPreview();
  }, [isAsking, previewDate, parentPlan]);

  // The prices on the chosen card are used until the payment step, so keep them up to date.
  const areOutdated = useAppSelector(selectAreRecommendationsOutdated);
  const showsCards =
    step === MY_PLAN &&
    parentPlan === READY_TO_COOK &&
    (signupStep === STEP_5 || signupStep === STEP_6);
  useEffect(() => {
    if (showsCards && areOutdated) requestRecommendedPlans(store);
  }, [store, showsCards, areOutdated]);

  useEffect(() => () => resetFunnel(store), [store]);

  return {
    place,
    isGuest,
    setParentPlan,
    goToNext,
    goToStep,
    goToNextGetToKnowYou,
    handleBack,
    reloadPreviewProducts,
    reloadRecommendedPlans: () => requestRecommendedPlans(store),
  };
}
