import { useIsFocused, useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { useState } from 'react';

import { KnownCustomer } from '@/components/content/KnownCustomer';
import { SecondaryPage } from '@/components/frames/SecondaryPage';
import { LoadFailure } from '@/components/kit/notices/LoadFailure';
import { Busy } from '@/components/kit/placeholders/Busy';
import { TextItemSkeleton } from '@/components/kit/placeholders/TextItemSkeleton';
import { ExistingPaymentDetails } from './ExistingPaymentDetails';
import { PaymentCard } from './PaymentCard';
import { PaymentEntry } from './PaymentEntry';
import { SecuredPayments } from '@/components/payment/SecuredPayments';
import { useCardReading } from '@/components/payment/useCardReading';
import { ChangeNeedsCard } from '@/components/payment/ChangeNeedsCard';
import { usePendingProfileUpdate } from '@/components/payment/usePendingProfileUpdate';
import { WaitingChange } from '@/components/payment/WaitingChange';
import { usePaymentAvailability } from '@/components/payment/wallet/usePaymentAvailability';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import { closing } from '@/navigation/closing';
import type { AccountStackParams } from '@/navigation/routes';
import { toast } from '@/services/toast';
import type { RootState } from '@/state/contract';
import { setPendingProfileUpdate } from '@/state/payment/actions';

type Params = NonNullable<AccountStackParams['UserPayment']>;

/** Tells one card from another; empty while there is none. */
function selectCardOnFile({ paymentReducer: { paymentInfo } }: RootState): string {
  const { last4digits, expiryInfo } = paymentInfo ?? {};
  return last4digits ? `${last4digits} ${expiryInfo?.exp_month}/${expiryInfo?.exp_year}` : '';
}

/** Shows the card on file and replaces it. A new address or phone number is confirmed here too. */
export function UserPaymentScreen() {
  const { params } = useRoute<RouteProp<AccountStackParams, 'UserPayment'>>();
  // Over the checkout it is a page of the root stack.
  const hasTabs = !!useNavigation().getParent();
  // The tab may have kept this page open: whoever leads here again begins afresh.
  const [visit, setVisit] = useState({ params, count: 0 });
  if (visit.params !== params) setVisit({ params, count: visit.count + 1 });
  return (
    <SecondaryPage
      title={translate('userPaymentScreen.title')}
      testID="user-payment-screen"
      hasTabs={hasTabs}
    >
      <KnownCustomer height={160}>
        <UserPayment key={visit.count} {...params} />
      </KnownCustomer>
    </SecondaryPage>
  );
}

function UserPayment({
  directToEditScreen = false,
  isAddressValidation = false,
  isReactivation = false,
  onClosed,
}: Params) {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const wallet = usePaymentAvailability();
  const card = useAppSelector(selectCardOnFile);
  const hasCard = card !== '';
  const { isPending, hasFailed, read } = useCardReading();
  const isChangeWaiting = !!usePendingProfileUpdate();
  const [isEditing, setEditing] = useState(directToEditScreen || isChangeWaiting);

  // Another page has saved one meanwhile: a refusal that still stood here would read as that card's.
  const isFocused = useIsFocused();
  const [knownCard, setKnownCard] = useState(card);
  if (card !== knownCard) {
    setKnownCard(card);
    if (knownCard && !isFocused && !isAddressValidation) setEditing(false);
  }

  const close = () => {
    setEditing(false);
    // A move may have opened the question about the delivery day over this page.
    if (isAddressValidation || isReactivation) navigation.dispatch(closing('UserPayment'));
    onClosed?.();
  };
  const cancel = () => {
    // Whoever comes from the form of the address takes the change back. A reminder of it stays.
    if (isChangeWaiting && onClosed) {
      dispatch(setPendingProfileUpdate());
      toast.show({ type: 'info', text: translate('paymentForm.changeCancelled') });
    }
    close();
  };

  if (!isEditing && hasFailed) return <LoadFailure onRetry={read} />;

  return (
    <PaymentCard
      title={translate('userPaymentScreen.card.title')}
      showCCExpiry
      headingButtonText={translate(hasCard ? 'buttons.edit' : 'buttons.add')}
      headingButtonVisible={!isEditing && !isPending}
      onHeadingButtonPress={() => setEditing(true)}
    >
      {isEditing ? (
        <>
          <WaitingChange />
          <PaymentEntry
            wallet={wallet}
            isReactivation={isReactivation}
            onSaved={close}
            onCancel={cancel}
          />
        </>
      ) : (
        <>
          <ChangeNeedsCard classes="mb-3" />
          <SecuredPayments {...wallet} tooltipEnabled={false} />
          {isPending ? (
            <Busy>
              <TextItemSkeleton marginTop={16} />
            </Busy>
          ) : (
            <ExistingPaymentDetails />
          )}
        </>
      )}
    </PaymentCard>
  );
}
