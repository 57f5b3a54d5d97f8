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
/** At a first start nobody knows yet who is there. Customers are remembered. */
const selectIsGuest = (state: RootState) => state.userReducer.isAnonymous !== false;

const visitorIn = (state: RootState): Visitor => ({ isGuest: selectIsGuest(state) });

export type Funnel = ReturnType<typeof useFunnel>;

/** Where the visitor stands, and every way to move on or back. The funnel resets when it ends. */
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

  // A session that has ended took the answers with it. A guest whose sign-in comes late had none.
  const isCustomer = useAppSelector((state) => state.userReducer.isAnonymous === false);
  const [wasCustomer, setWasCustomer] = useState(isCustomer);
  if (wasCustomer !== isCustomer) {
    setWasCustomer(isCustomer);
    if (!isCustomer) setSignupStep(STEP_0);
  }

  const visitor = () => visitorIn(store.getState());

  const setParentPlan = (kind: ParentPlan) => chooseParentPlan(store, kind);

  /** Steps report after their requests: by then the visitor may be elsewhere. */
  const isStillHere = () => isMounted() && selectStep(store.getState()) === step;

  const moveTo = (next: Pick<Place, 'step' | 'signupStep' | 'params'>) => {
    if (!isStillHere()) return;
    setSignupStep(next.signupStep);
    setParams(next.params);
    // Also from one question to the next: what could not be read before is asked for again then.
    store.dispatch(setCurrentStep(next.step));
  };

  const goToNext = () => moveTo(stepAhead(place, visitor()));

  const goToStep = (next: UpsellStep, nextParams?: StepParams) => {
    // Steps send back for a plan that is sold at the address. In place of ready-to-eat that is a meal kit.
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
   * Who goes on wants it, and nothing that comes later puts another in its place. An earlier choice stays, also
   * where the answers don't suit it for now.
   */
  const chooseWhatIsInSight = ([card]: readonly RecommendedCard[]) => {
    const question = questionOf(place);
    const { choices, selectedOptions } = store.getState().upsellReducer;
    if (question === STEP_0) store.dispatch(pressParentPlan(parentPlan));
    if (question === STEP_6 && card && choices.signup.plans.length === 0) {
      store.dispatch(setSelectedPlan(card, { isGetToKnowYou: true }));
    }
    if (question === STEP_5 && selectedOptions.numberOfRecipes.length === 0) {
      const { numberOfRecipes } = selectSignupPlan(store.getState()).plan ?? {};
      if (numberOfRecipes) store.dispatch(updateNumberOfRecipes([String(numberOfRecipes)]));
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
      // Should it turn out to be refused, there has to be a way to enter another.
      postalCodeDraft.keep(undefined);
      return;
    }
    moveTo(questionAhead(place, visitor(), value));
  };

  const handleBack = () => {
    // The payment step has to be there to hear what becomes of it.
    if (store.getState().upsellReducer.isSubscribing) return;
    moveTo(stepBack(place, visitor()));
  };

  // However the guest became a customer: by signing up, or by logging in on another screen.
  const leaveAccountStep = useEffectEvent(goToNext);
  useEffect(() => {
    if (step === CREATE_ACCOUNT && !isGuest) leaveAccountStep();
  }, [step, isGuest]);

  // The date or the kind of plan can change without a "Continue".
  const previewDate = usePreviewDate();
  const isAsking = step === MY_PLAN && signupStep !== STEP_0;
  const catchUpOnPreview = useEffectEvent(reloadPreviewProducts);
  useEffect(() => {
    if (isAsking) catchUpOnPreview();
  }, [isAsking, previewDate, parentPlan]);

  // A card that is chosen brings its prices along, as far as the payment step.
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
