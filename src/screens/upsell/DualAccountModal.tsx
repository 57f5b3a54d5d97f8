/*
 * Shows the price of the first delivery and finalizes the sign-up once the customer accepts it.
 * Both the amount and the coupon are read from the sign-up state, so the modal needs no props.
 * `firstDeliveryAmount` does the sum in whole cents and hands dollars to `formatMoney`. The button
 * sends `fetchFinalizeSignup` through `useRequest`.
 */
import { View } from 'react-native';

import { ModalPage } from '@/components/frames/ModalPage';
import { ButtonWithLogAnalyticsOnPress } from '@/components/kit/buttons/Button';
import { VXLogo } from '@/components/kit/drawings/VXLogo';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { DefaultCard } from '@/components/plans/selection/DefaultCard';
import {
  calculateFees,
  convertToCents,
  formatMoney,
  prepareCurrencyFromCart,
} from '@/formatting/money';
import { useAppSelector } from '@/hooks/store';
import { useRequest } from '@/hooks/useRequest';
import translate from '@/i18n';
import { fetchFinalizeSignup } from '@/state/signup/actions';
import type { SignupState } from '@/state/signup/reducer';

/**
 * Outside the component, so the card gets the same object on each render.
 */
const SHADOW = { boxShadow: '0px 3px 1px rgba(0, 0, 0, 0.04)' };

/** For a customer who already had an account: asks whether they accept the full price of the first box. */
export function DualAccountModal() {
  // The sign-up state wraps the coupon: the outer `coupon` also carries the prices that
  // `firstDeliveryAmount` reads, and the request takes the inner one.
  const coupon = useAppSelector((state) => state.signupReducer.coupon?.coupon);
  const amount = useAppSelector((state) => firstDeliveryAmount(state.signupReducer));
  const { send } = useRequest();
  return (
    <ModalPage
      scrollEnabled
      bottomViewStyles={{ height: 0 }}
      scrollViewContentContainerStyles="pb-2"
      pageClasses=""
    >
      <View style={tailwind('flex-grow gap-5')}>
        <View style={tailwind('items-center')}>
          <VXLogo />
        </View>
        <TitleText
          role="heading"
          text={translate('signupScreen.dualAccount.accountAlreadyExistsHeading')}
          classes="text-xl text-center"
          numberOfLines={9}
        />
        <BaseText
          text={translate('signupScreen.dualAccount.accountAlreadyExists')}
          classes="text-base text-center"
        />
        <DefaultCard classes="my-2 p-5" shadowProps={SHADOW}>
          <TitleText text={formatMoney(amount)} classes="text-3xl text-center" />
        </DefaultCard>
      </View>
      <ButtonWithLogAnalyticsOnPress
        testID="dual-account-continue"
        isFullLength
        onPress={() => void send(fetchFinalizeSignup(coupon))}
      >
        {translate('buttons.continue')}
      </ButtonWithLogAnalyticsOnPress>
    </ModalPage>
  );
}

/** In dollars. */
export function firstDeliveryAmount({ coupon, selectedPlan }: SignupState): number {
  // The plan price is already in cents, while the plan total and both fees are in dollars and must
  // be converted. With `||`, a plan price of 0 falls back to `totalCost` just as a missing one
  // does; `??` would keep the 0. So a price of 0 and a total of 19.99 give 19.99, and a price of
  // 2500 with fees of 5.99 and 1 gives 3199 cents, or 31.99.
  const cents = calculateFees(coupon?.planPrice || convertToCents(selectedPlan?.totalCost), {
    deliveryFeeCents: convertToCents(coupon?.deliveryFee?.price),
    serviceFeeCents: convertToCents(coupon?.serviceFeePrice),
  });
  // 19.99 * 100 is 1998.999…
  return prepareCurrencyFromCart(Math.round(cents));
}
