import { View } from 'react-native';

import { ButtonWithLogAnalyticsOnPress } from '@/components/kit/buttons/Button';
import { NO_SLOP } from '@/components/kit/buttons/noSlop';
import { LoadFailure } from '@/components/kit/notices/LoadFailure';
import { BusyOverlay } from '@/components/kit/overlays/BusyOverlay';
import { tailwind } from '@/components/kit/style';
import { useAccountNavigation } from '@/hooks/navigation';
import translate from '@/i18n';
import { CardFields } from './entry/CardFields';
import { useCardSave } from './entry/useCardSave';
import { KeptWhileHidden } from './KeptWhileHidden';
import { initializeStripe, usePaymentProvider } from './usePaymentProvider';

export interface StripeCardProps {
  buttonText?: string;
  paymentButtonDisabled?: boolean;
  isReactivation?: boolean;
  /** Beside a wallet the form is one of two options, and open only while `isAccordionExpanded`. */
  noNativePaySupport?: boolean;
  isAccordionExpanded?: boolean;
  /** The phone hasn't said yet whether it has a wallet. */
  isWalletAwaited?: boolean;
  /**
   * Called once, when the typed card is on file. A reactivation then leads on by itself. `hasChange`: a new
   * address or phone number had waited for the card.
   */
  onPaymentSuccess?: (hasChange: boolean) => void;
  /** Cancel was pressed. */
  onClose?: () => void;
  showCancelButton?: boolean;
  classes?: string;
}

/** The form in which a card is typed. It starts the payment provider itself. */
export function StripeCard({
  buttonText = '',
  paymentButtonDisabled = false,
  isReactivation = false,
  noNativePaySupport = true,
  isAccordionExpanded = false,
  isWalletAwaited = false,
  onPaymentSuccess,
  onClose,
  showCancelButton = false,
  classes = '',
}: StripeCardProps) {
  const provider = usePaymentProvider();
  const openInAccount = useAccountNavigation();
  const cardSave = useCardSave(isReactivation, ({ leadsOn, hasChange }) => {
    onPaymentSuccess?.(hasChange);
    if (leadsOn) openInAccount('ReactivationSuccess');
  });
  const isBusy = cardSave.isSaving || paymentButtonDisabled;
  const isOpen = isAccordionExpanded || noNativePaySupport;

  return (
    <View style={tailwind(classes)}>
      {provider === 'failed' && (
        <LoadFailure title={translate('paymentForm.providerFailed')} onRetry={initializeStripe} />
      )}
      {(provider === 'idle' ||
        provider === 'starting' ||
        (provider === 'ready' && isWalletAwaited)) && (
        // As high as the fields and their button, so that what stands below stays in its place.
        <View style={tailwind(`${isOpen ? 'h-77' : 'h-40'} mt-2`)}>
          <BusyOverlay />
        </View>
      )}
      <KeptWhileHidden isShown={provider === 'ready' && isOpen}>
        <CardFields
          cardSave={cardSave}
          buttonText={buttonText}
          isDisabled={paymentButtonDisabled}
          isReactivation={isReactivation}
        />
      </KeptWhileHidden>
      {onClose && showCancelButton && (
        <ButtonWithLogAnalyticsOnPress
          testID="cancel-payment-info"
          variant="SECONDARY"
          isFullLength
          isDisabled={isBusy}
          buttonClasses="mt-3"
          hitSlop={NO_SLOP}
          onPress={() => onClose()}
        >
          {translate('buttons.cancel')}
        </ButtonWithLogAnalyticsOnPress>
      )}
    </View>
  );
}
