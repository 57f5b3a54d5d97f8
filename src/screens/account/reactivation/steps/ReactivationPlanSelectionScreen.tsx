/*
 * Lets a former subscriber pick a ready-to-eat plan or a meal kit and writes the choice to the
 * store on "Update". UseSelectedPlan supplies the selection and its setter, and usePlanChoice
 * combines these with the customer's own and earlier plans. The page draws from that one choice
 * object, and update reads it again when the button is pressed. "Cancel" closes the page without
 * calling update.
 */
import { View } from 'react-native';

import { ModalPage } from '@/components/frames/ModalPage';
import { tailwind } from '@/components/kit/style';
import { L1ProductCards } from '@/components/plans/selection/L1ProductCards';
import { PricesFailure, useHavePricesFailed } from '@/components/plans/selection/PricesFailure';
import { UseSelectedPlan, type SelectedPlanProps } from '../../planChoice/UseSelectedPlan';
import { MealsDetailsFooter } from '@/components/plans/summary/MealsDetailsFooter';
import { PlanSummaryCard } from '@/components/plans/summary/PlanSummaryCard';
import { PurchaseContext } from '@/hooks/plan/purchase';
import { useAppSelector, useAppStore } from '@/hooks/store';
import { useCloseScreen } from '@/hooks/useCloseScreen';
import translate from '@/i18n';
import { STATES } from '@/state/contract';
import { setSelectedPlan } from '@/state/upsell/actions';
import { selectPlan } from '@/state/upsell/catalogue/sizes';
import { isReadyToEatPlan, L1_PLAN_CATEGORIES, PLAN_SOURCES } from '@/state/upsell/constants';
import { selectOwnPlan, selectWantedPlans } from '@/state/upsell/ownPlan';
import { CancelOrConfirm } from '../../planChoice/CancelOrConfirm';
import { MealCounter } from '../../planChoice/MealCounter';
import { MealKitChoices } from '../../planChoice/MealKitChoices';
import { usePlanChoice } from '../../planChoice/usePlanChoice';
import { WeeklyTotal } from '../../planChoice/WeeklyTotal';

/** Chooses the plan of the new subscription. */
export const ReactivationPlanSelectionScreen = UseSelectedPlan(PlanStep, selectOwnPlan);

/**
 * Must stay a function declaration. UseSelectedPlan(PlanStep, …) above runs while the module
 * loads, and only hoisting makes PlanStep available there; a const arrow function would throw.
 */
function PlanStep(selection: SelectedPlanProps) {
  const close = useCloseScreen();
  const store = useAppStore();
  const offered = useAppSelector(selectOwnPlan);
  const havePricesFailed = useHavePricesFailed();
  const earlierPlans = useAppSelector(selectWantedPlans);
  const choice = usePlanChoice({ selection, ownPlan: offered.plan, earlierPlans });
  const { localPlan } = selection;

  const update = () => {
    // For ready-to-eat meals the code is fixed, because localPlan may still hold a meal kit. Its
    // own code counts only when a kit is being chosen.
    const code = choice.isReadyToEat ? L1_PLAN_CATEGORIES.HEATNEAT : localPlan.code;
    const planTag = choice.plan?.planTag;
    // isRefused is called last, so it runs only once there is a code and a plan tag. On this
    // return nothing is stored and the page stays open.
    if (!code || !planTag || choice.isRefused()) return;
    void selection.setPlanFromCode(code, planTag);
    // Read from the store at the time of the press, so that the plan is looked up in the current
    // catalogue and not in the one from the last render.
    const { plans } = store.getState().upsellReducer;
    // If nothing was changed, keep their earlier choice, which may only be unavailable at this address.
    if (planTag !== offered.plan?.planTag) {
      // With plan tag A on offer, choosing B stores B, while confirming A skips this dispatch. The
      // page closes in both cases.
      store.dispatch(setSelectedPlan(selectPlan(plans, code, planTag)));
    }
    close();
  };

  // If the prices failed, the message replaces the choices but "Cancel" stays, so the customer can
  // leave. The summary card is hidden while localPlan is still ready-to-eat, as it would show that
  // plan under the meal kit choices. Confirming needs a successfully loaded offer, a plan and a
  // valid count.
  return (
    <ModalPage testID="reactivation-plan-screen" scrollEnabled hasTabs>
      <View style={tailwind('gap-6')}>
        {havePricesFailed ? (
          <PricesFailure />
        ) : (
          <>
            {choice.isReadyToEatOffered && (
              <L1ProductCards selectedCode={choice.kind} onPress={choice.chooseKind} />
            )}
            {choice.isReadyToEat ? (
              <>
                <MealCounter choice={choice} />
                <WeeklyTotal plan={choice.plan} />
              </>
            ) : (
              <>
                <MealKitChoices
                  choice={choice}
                  source={PLAN_SOURCES.reactivation}
                  currentPlan={offered}
                />
                {!isReadyToEatPlan(localPlan.code) && (
                  <PurchaseContext value="reactivation">
                    <PlanSummaryCard selectedPlan={localPlan} enableCouponChange />
                  </PurchaseContext>
                )}
              </>
            )}
          </>
        )}
        <CancelOrConfirm
          testID="reactivation-plan"
          confirmText={translate('buttons.update')}
          canConfirm={offered.state === STATES.SUCCESS && !!choice.plan && !choice.isCountInvalid}
          onCancel={close}
          onConfirm={update}
        />
        <MealsDetailsFooter />
      </View>
    </ModalPage>
  );
}
