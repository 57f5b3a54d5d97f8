import { useIsFocused, useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { KnownCustomer } from '@/components/content/KnownCustomer';
import { SecondaryPage } from '@/components/frames/SecondaryPage';
import { LoadFailure } from '@/components/kit/notices/LoadFailure';
import { TextItemSkeleton } from '@/components/kit/placeholders/TextItemSkeleton';
import { BaseText } from '@/components/kit/text/BaseText';
import { ExistingPaymentDetails } from '@/components/payment/ExistingPaymentDetails';
import { PaymentCard } from '@/components/payment/PaymentCard';
import { PaymentEntry } from '@/components/payment/PaymentEntry';
import { SecuredPayments } from '@/components/payment/SecuredPayments';
import { usePendingProfileUpdate } from '@/components/payment/usePendingProfileUpdate';
import { usePaymentAvailability } from '@/components/payment/wallet/usePaymentAvailability';
import { useAppSelector } from '@/hooks/store';
import { useCurrentUserId } from '@/hooks/user';
import { useRequest } from '@/hooks/useRequest';
import translate from '@/i18n';
import { closing } from '@/navigation/closing';
import type { AccountStackParams } from '@/navigation/routes';
import type { RootState } from '@/state/contract';
import { fetchUserCard } from '@/state/payment/actions';
import { removeLocalStorageDataByUserId } from '@/state/payment/pendingProfileUpdate';
import { formatAddress } from '@/state/user/address';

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
  onCardSaved,
}: Params) {
  const navigation = useNavigation();
  const userId = useCurrentUserId();
  const wallet = usePaymentAvailability();
  const card = useAppSelector(selectCardOnFile);
  const hasCard = card !== '';
  const reading = useRequest();
  const [isAskedFor, setAskedFor] = useState(directToEditScreen);
  const [hasEnded, setEnded] = useState(false);
  // Also one that was left when the app was closed.
  const pending = usePendingProfileUpdate(!hasEnded);
  const isEditing = isAskedFor || !!pending;
  const confirmsChange = isAddressValidation || !!pending;

  // Another page has saved one meanwhile: a refusal that still stood here would read as that card's.
  const isFocused = useIsFocused();
  const [knownCard, setKnownCard] = useState(card);
  if (card !== knownCard) {
    setKnownCard(card);
    if (knownCard && !isFocused && !confirmsChange) setAskedFor(false);
  }

  const read = () => {
    if (userId) void reading.send(fetchUserCard(userId));
  };
  const readIfUnknown = useEffectEvent(() => {
    if (!hasCard) read();
  });
  useEffect(() => readIfUnknown(), [userId]);

  // Who turns back has given the change up: it must not come true with some later card.
  const isSaved = useRef(false);
  const dropChange = () => {
    if (userId && !isSaved.current) void removeLocalStorageDataByUserId(userId);
  };
  const onLeaving = useEffectEvent(dropChange);
  useEffect(() => navigation.addListener('beforeRemove', () => onLeaving()), [navigation]);

  const close = () => {
    dropChange();
    setAskedFor(false);
    setEnded(true);
    // A move may have opened the question about the delivery day over this page.
    if (isAddressValidation || isReactivation) navigation.dispatch(closing('UserPayment'));
  };
  const closeSaved = () => {
    isSaved.current = true;
    close();
    onCardSaved?.();
  };

  if (!isEditing && !hasCard && reading.error) return <LoadFailure onRetry={read} />;
  const isUnknown = !hasCard && reading.isPending;
  const next = pending?.addressFormatted;

  return (
    <PaymentCard
      title={translate('userPaymentScreen.card.title')}
      showCCExpiry
      isAddressValidation={confirmsChange}
      headingButtonText={translate(hasCard ? 'buttons.edit' : 'buttons.add')}
      headingButtonVisible={!isEditing && !isUnknown}
      onHeadingButtonPress={() => setAskedFor(true)}
    >
      {next && !isAddressValidation && (
        <BaseText
          classes="text-sm mb-3"
          text={translate('paymentForm.changeWaits', {
            address: formatAddress(
              next.address_line_1,
              next.city,
              next.province_code,
              next.postal_code,
            ),
          })}
        />
      )}
      {isEditing ? (
        <PaymentEntry
          wallet={wallet}
          isAddressValidation={confirmsChange}
          isReactivation={isReactivation}
          onSaved={closeSaved}
          onClose={close}
        />
      ) : (
        <>
          <SecuredPayments {...wallet} tooltipEnabled={false} />
          {isUnknown ? <TextItemSkeleton marginTop={16} /> : <ExistingPaymentDetails />}
        </>
      )}
    </PaymentCard>
  );
}
