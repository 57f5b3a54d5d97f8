import { useIsFocused, useNavigation, type NavigationProp } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent, useRef, useState } from 'react';
import { View } from 'react-native';

import { RevealContext, type PagePart } from '@/components/frames/pageScrolling';
import { Card } from '@/components/kit/layout/Card';
import { LoadFailure } from '@/components/kit/notices/LoadFailure';
import { Busy } from '@/components/kit/placeholders/Busy';
import { TextItemSkeleton } from '@/components/kit/placeholders/TextItemSkeleton';
import { tailwind } from '@/components/kit/style';
import { CheckoutPaymentForm } from '../payment/CheckoutPaymentForm';
import { CreditCardStatusProfilePage } from '@/components/payment/CreditCardStatusProfilePage';
import { useCardReading } from '@/components/payment/useCardReading';
import { WaitingChange } from '@/components/payment/WaitingChange';
import { useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import type { RootParams } from '@/navigation/routes';
import { InfoViewCard } from './InfoViewCard';
import { ADD_INFO_STEPS, selectStep } from './steps';

/** The card that will be charged or, when nothing else is missing, the form that asks for one. */
export function PaymentSection() {
  const navigation = useNavigation<NavigationProp<RootParams>>();
  const lacksOnlyCard = useAppSelector(selectStep) === ADD_INFO_STEPS.PAYMENT;
  const last4digits = useAppSelector((state) => state.paymentReducer.paymentInfo?.last4digits);
  const { hasNoCard, hasFailed, read } = useCardReading();

  // It stays while the new card arrives in the store, to hear the answer to its own save. But the pages that
  // open from here can save a card too, and the provider serves one card field at a time.
  const isFocused = useIsFocused();
  const [isAsking, setAsking] = useState(false);
  if (isAsking ? !isFocused : isFocused && lacksOnlyCard && hasNoCard) setAsking(!isAsking);
  if (isAsking) return <FirstCardForm onSaved={() => navigation.goBack()} />;
  if (lacksOnlyCard) {
    return (
      <Card classes="py-4">
        {hasFailed ? (
          <LoadFailure title={translate('paymentForm.cardFailed')} onRetry={read} />
        ) : (
          // As high as the card's title and number, so that the bill below stays where it is.
          <Busy style={tailwind('justify-center h-13')}>
            <TextItemSkeleton />
          </Busy>
        )}
      </Card>
    );
  }
  return (
    <InfoViewCard
      title={translate('checkoutScreen.cards.title_3')}
      description={`**** **** **** ${last4digits}`}
      isCardEnabled={!!last4digits}
      handleEdit={() => navigation.navigate('EditCheckoutPayment')}
    >
      <CreditCardStatusProfilePage classes="mt-3" />
    </InfoViewCard>
  );
}

function FirstCardForm({ onSaved }: { onSaved: () => void }) {
  const reveal = useContext(RevealContext);
  const form = useRef<PagePart>(null);
  const show = useEffectEvent(() => form.current && reveal(form.current));
  useEffect(() => void show(), []);
  return (
    <View ref={form} collapsable={false}>
      <Card classes="py-4">
        <WaitingChange />
        <CheckoutPaymentForm
          buttonText={translate('buttons.save')}
          showCancelButton={false}
          handleSubmit={onSaved}
        />
      </Card>
    </View>
  );
}
