/*
 * Puts together the page on which a former subscriber checks plan, address, first date and card,
 * and then subscribes again. useReactivation carries out the purchase and reports its progress and
 * failures, while the purchase hooks supply the plan and the date. What can be edited sits in a
 * Fieldset that follows the busy state; the messages about failures come between it and the
 * button. The button opens only when the price, the coupon and the card are settled.
 */
import { View } from 'react-native';

import { PurchasePolicyLink } from '@/components/content/links/ExternalLink';
import { PageCheckContext } from '@/components/coupons/entry/useCheckBeforeBuying';
import { Button } from '@/components/kit/buttons/Button';
import { Fieldset } from '@/components/kit/inputs/Fieldset';
import { Alert, TYPES } from '@/components/kit/notices/Alert';
import { ChangeShield } from '@/components/kit/overlays/ChangeShield';
import { Loading } from '@/components/kit/overlays/Loading';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { MultiBoxPromo } from '@/components/plans/multiBox/MultiBoxPromo';
import { AlreadySubscribed } from '@/components/plans/subscribing/AlreadySubscribed';
import { CardOnFile } from '@/components/plans/subscribing/CardOnFile';
import { CouponDropped } from '@/components/plans/subscribing/CouponDropped';
import { OwnPlanGone } from '@/components/plans/subscribing/OwnPlanGone';
import { PaymentError } from '@/components/payment/PaymentError';
import { useCardReading } from '@/components/payment/useCardReading';
import { DeliveryInformation } from '@/components/plans/summary/DeliveryInformation';
import { SummaryCard } from '@/components/plans/summary/SummaryCard';
import { getTranslatedDeliveryDay } from '@/formatting/weekdays';
import { useFirstDate, useSelectedPlan } from '@/hooks/plan/purchase';
import { useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import { STATES } from '@/state/contract';
import { selectIsCouponAwaited } from '@/state/coupon/selectors';
import { isFlexSubscriber } from '@/state/delivery/subscriber';
import { weekdayOf } from '@/state/upsell/firstDate';
import { ChangeFailure } from '../deliveryDay/ChangeFailure';
import { CardStatusAlert } from './CardStatusAlert';
import { DayNotServed } from './DayNotServed';
import { PlanBlock } from './PlanBlock';
import { PlanMeals } from './PlanMeals';
import { Reviews } from './Reviews';
import { useReactivation } from './useReactivation';

/** The summary of the new subscription, and the button that creates it. */
export function ReactivationUpsell() {
  const selectedPlan = useSelectedPlan();
  // Taken from the user record and not from the subscription state, where the success of an
  // earlier request may still stand.
  const isSubscriber = useAppSelector((state) => isFlexSubscriber(state.userReducer.user));
  const reactivation = useReactivation();
  // One reading serves the whole page: it feeds the card's block, holds back the button while
  // pending, and tells ChangeShield of a failure.
  const cardReading = useCardReading();
  // Two different outcomes: a general failure gets the generic alert, while a refusal of the card
  // carries a code that PaymentError puts into words.
  const { hasCreationFailed, cardRefusal } = reactivation;
  // A real date wins over the wished weekday. If FRIDAY was wished and the first date is Monday,
  // May 10, the page says Monday; with no date on offer it says Friday, and DayNotServed explains.
  const { date, weekday } = useFirstDate();
  // Otherwise a quick press would miss the discount for returning customers.
  const isCouponAwaited = useAppSelector(selectIsCouponAwaited);
  // Show the price before anybody buys.
  const isPriced = !!selectedPlan.plan?.id && selectedPlan.state === STATES.SUCCESS;

  // They have subscribed elsewhere while the tab kept this page open.
  if (isSubscriber && !reactivation.isBusy) return <AlreadySubscribed />;
  // Each hook runs above the early return, so their order stays the same when the customer turns
  // out to be a subscriber. That return waits for isBusy to end, because a purchase made here can
  // itself change the user record. Below, the spinner covers a purchase, an awaited coupon and a
  // pending card, but not a missing price, which only disables the button. ChangeShield gets both
  // flags as one text, such as "false true", so a change in either one alters it.
  return (
    <PageCheckContext value={reactivation.pageCheck}>
      <MultiBoxPromo testID="multi-box-promo" localPlan={selectedPlan} />
      <View style={tailwind('gap-3 mt-3 px-4')}>
        <Fieldset isSaving={reactivation.isBusy} classes="gap-3">
          <OwnPlanGone />
          <PlanBlock selectedPlan={selectedPlan} />
          <DeliveryInformation
            disableSubmitButton
            formattedDeliveryDay={getTranslatedDeliveryDay(date ? weekdayOf(date) : weekday)}
            showSubmitErrorBanner={hasCreationFailed}
            handleAddressEdit={reactivation.editAddress}
          />
          <DayNotServed />
          <SummaryCard>
            <CardOnFile
              reading={cardReading}
              textClasses="text-sm"
              classes="-mt-2"
              onEditPress={reactivation.editCard}
            />
          </SummaryCard>
        </Fieldset>
        {reactivation.hasPreparationFailed && <ChangeFailure />}
        <CouponDropped coupon={reactivation.droppedCoupon} />
        {hasCreationFailed && (
          <Alert
            type={TYPES.ERROR}
            title={translate('error.genericPayment.title')}
            desc={translate('error.genericPayment.description')}
          />
        )}
        {/* The link to change the card is just above. */}
        {!!cardRefusal && <PaymentError code={cardRefusal} scrollsIntoView={false} />}
        <CardStatusAlert />
        <View style={tailwind('flex-row mt-2')}>
          <Loading
            isLoading={reactivation.isBusy || isCouponAwaited || cardReading.isPending}
            classes="rounded-full"
            loaderSize="small"
          >
            <Button
              testID="reactivate-button"
              isFullLength
              isDisabled={!isPriced || isCouponAwaited || cardReading.isPending}
              onPress={reactivation.reactivate}
            >
              {translate('buttons.reactivate')}
            </Button>
          </Loading>
        </View>
        <BaseText
          classes="text-center"
          text={[
            translate('upsellScreen.payment.delivery.purchasePolicySubscribe'),
            <PurchasePolicyLink key="policy" classes="text-xs text-teal underline" />,
          ]}
        />
      </View>
      <PlanMeals planCode={selectedPlan.code} />
      <Reviews />
      {/* The page below moves up when the card replaces an error. Nobody buys at a price that came during a
      double press. */}
      <ChangeShield subject="" state={`${cardReading.hasFailed} ${isPriced && !isCouponAwaited}`} />
    </PageCheckContext>
  );
}
