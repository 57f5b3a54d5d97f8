/*
 * Draws a row of card marks, optionally with a heading, an expiry warning, wallet marks and an
 * info button that opens a tooltip. The props decide which of these appear, and the only state is
 * whether the tooltip is open. The Visa, Mastercard and Amex marks are there in every case.
 */
import Info from 'lucide-react-native/icons/info';
import { useState } from 'react';
import { View } from 'react-native';

import { NO_SLOP } from '@/components/kit/buttons/noSlop';
import { PressableButton } from '@/components/kit/buttons/PressableButton';
import {
  ApplePay,
  CardAmex,
  CardMaster,
  CardVisa,
  GooglePay,
} from '@/components/kit/drawings/payment';
import { Tooltip } from '@/components/kit/overlays/Tooltip';
import { getColor, tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import translate from '@/i18n';
import { CreditCardStatusProfilePage } from './CreditCardStatusProfilePage';

interface Props {
  containerClasses?: string;
  tooltipContainerClasses?: string;
  tooltipContentClasses?: string;
  /**
   * Off takes away the info button together with its tooltip.
   */
  tooltipEnabled?: boolean;
  /**
   * Shown as the tooltip's description, not as its title.
   */
  tooltipTitle?: string;
  /**
   * Only allows the warning: `CreditCardStatusProfilePage` still draws nothing while the card is
   * neither expired nor about to be.
   */
  showCCExpiry?: boolean;
  /** Beside a wallet, the row then names the option of typing a card. */
  isEditing?: boolean;
  /**
   * Takes away the heading only; the marks stay.
   */
  hideTitle?: boolean;
  isGooglePaySupported?: boolean;
  isApplePaySupported?: boolean;
  /**
   * True unless passed, so a caller that gives only `isApplePaySupported` or
   * `isGooglePaySupported` gets no wallet mark.
   */
  noNativePaySupport?: boolean;
}

/** The marks of what we accept. */
export function SecuredPayments({
  containerClasses = '',
  tooltipContainerClasses = 'px-4 w-64',
  tooltipContentClasses,
  tooltipEnabled = true,
  tooltipTitle = translate('securedPayments.tooltipSupport'),
  showCCExpiry = false,
  isEditing = false,
  hideTitle = false,
  isGooglePaySupported = false,
  isApplePaySupported = false,
  noNativePaySupport = true,
}: Props) {
  const [isTooltipOpen, setTooltipOpen] = useState(false);
  // With `noNativePaySupport` false, `isEditing` chooses between two looks: false gives the marks
  // of the supported wallets, true gives the name of the card option in their place. With it true,
  // neither shows.
  const showsWallet = !noNativePaySupport && !isEditing;
  return (
    <View style={tailwind(containerClasses)}>
      {showCCExpiry && <CreditCardStatusProfilePage />}
      {!hideTitle && (
        <BaseText text={translate('securedPayments.title')} classes="text-sm text-grey-dark mb-1" />
      )}
      <View style={tailwind('flex-row flex-wrap items-center gap-2')}>
        {showsWallet && isApplePaySupported && <ApplePay />}
        {showsWallet && isGooglePaySupported && <GooglePay />}
        {isEditing && !noNativePaySupport && (
          <TitleText text={translate('paymentForm.creditCard')} classes="text-sm" />
        )}
        <View style={tailwind('flex-row gap-2')}>
          <CardVisa />
          <CardMaster />
          <CardAmex />
        </View>
        {tooltipEnabled && (
          <Tooltip
            isVisible={isTooltipOpen}
            placement="top"
            // A title would be cut after three lines.
            description={tooltipTitle}
            tooltipContainerClasses={tooltipContainerClasses}
            tooltipContentClasses={tooltipContentClasses}
            onClose={() => setTooltipOpen(false)}
          >
            <PressableButton
              classes={`p-3 -m-3 ${isTooltipOpen ? 'opacity-0' : ''}`}
              hitSlop={NO_SLOP}
              accessibilityLabel={translate('accessibility.moreInformation')}
              onPress={() => setTooltipOpen(true)}
            >
              <Info size={18} color={getColor('teal')} />
            </PressableButton>
          </Tooltip>
        )}
      </View>
    </View>
  );
}
