/*
 * Draws the card with the store credit on the left, the active discount on the right and the shop
 * button below. It holds no state: the two discount props choose between a skeleton, a link and
 * the amount, and the presses go back to the parent.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { ButtonWithLogAnalyticsOnPress } from '@/components/kit/buttons/Button';
import { Card } from '@/components/kit/layout/Card';
import { BoxSkeleton } from '@/components/kit/placeholders/BoxSkeleton';
import { Busy } from '@/components/kit/placeholders/Busy';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { PressableText } from '@/components/kit/text/PressableText';
import { TitleText } from '@/components/kit/text/TitleText';
import { StoreCredit } from '@/components/payment/StoreCredit';
import translate from '@/i18n';

interface Props {
  /**
   * Comes before the discount: while it is true, the skeleton is shown even if an amount is given.
   */
  isDiscountAwaited: boolean;
  /** "20%". Without it, the customer is invited to earn credits. */
  activeDiscount?: string;
  /**
   * Can only be called when nothing is awaited and there is no active discount, because the link
   * isn't drawn otherwise.
   */
  onEarnCredits: () => void;
  onShop: () => void;
}

export function WalletSummary({ isDiscountAwaited, activeDiscount, onEarnCredits, onShop }: Props) {
  // The discount is compared with undefined, so any text is shown as it is, including the parent's
  // dash for an unknown amount. StoreCredit passes its amount to the function inside it.
  return (
    <Card testID="wallet__summary" classes="py-4" classesContainer="mb-3">
      <View style={tailwind('flex-row mb-4')}>
        <Half label={translate('walletScreen.details.credits')}>
          <StoreCredit>
            {(amount) => (
              <TitleText text={translate('walletScreen.credits', { amount })} classes="text-2xl" />
            )}
          </StoreCredit>
        </Half>
        <View style={tailwind('w-px bg-grey mx-2')} />
        <Half label={translate('walletScreen.details.activeDiscount')}>
          {isDiscountAwaited ? (
            <Busy>
              <BoxSkeleton width={64} height={28} />
            </Busy>
          ) : activeDiscount === undefined ? (
            <PressableText
              text={translate('profileScreen.earnCredits')}
              textClasses="text-sm text-teal text-center underline"
              classes="min-h-11 justify-center"
              numberOfLines={2}
              onPress={onEarnCredits}
            />
          ) : (
            <TitleText text={activeDiscount} classes="text-2xl" />
          )}
        </Half>
      </View>
      <ButtonWithLogAnalyticsOnPress isFullLength testID="wallet__shop-now" onPress={onShop}>
        {translate('buttons.shopNow')}
      </ButtonWithLogAnalyticsOnPress>
    </Card>
  );
}

/**
 * Both halves share the width equally. The minimum height is the same as that of the link, so the
 * row doesn't grow when the lower skeleton gives way to it.
 */
const Half = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={tailwind('flex-1 items-center')}>
    <BaseText text={label} classes="text-sm text-grey-dark text-center" />
    <View style={tailwind('min-h-11 justify-center')}>{children}</View>
  </View>
);
