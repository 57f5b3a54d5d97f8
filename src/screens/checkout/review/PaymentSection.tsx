import { useIsFocused, useNavigation, type NavigationProp } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent, useRef, useState } from 'react';
import { View } from 'react-native';

import { RevealContext, type PagePart } from '@/components/frames/pageScrolling';
import { Card } from '@/components/kit/layout/Card';
import { LoadFailure } from '@/components/kit/notices/LoadFailure';
import { TextItemSkeleton } from '@/components/kit/placeholders/TextItemSkeleton';
import { tailwind } from '@/components/kit/style';
import { CheckoutPaymentForm } from '../payment/CheckoutPaymentForm';
import { CreditCardStatusProfilePage } from '@/components/payment/CreditCardStatusProfilePage';
import { useAppSelector } from '@/hooks/store';
import { useCurrentUserId } from '@/hooks/user';
import { useRequest } from '@/hooks/useRequest';
import translate from '@/i18n';
import type { RootParams } from '@/navigation/routes';
import { fetchUserCard } from '@/state/payment/actions';
import { InfoViewCard } from './InfoViewCard';
import { ADD_INFO_STEPS, selectStep } from './steps';

/** The card that will be charged or, when nothing else is missing, the form that asks for one. */
export function PaymentSection() {
  const navigation = useNavigation<NavigationProp<RootParams>>();
  const lacksOnlyCard = useAppSelector(selectStep) === ADD_INFO_STEPS.PAYMENT;
  const last4digits = useAppSelector((state) => state.paymentReducer.paymentInfo?.last4digits);
  const { hasNoCard, hasFailed, read } = useCardCheck(lacksOnlyCard);

  // It stays while the new card arrives in the store, to hear the answer to its own save.
  if (hasNoCard) return <FirstCardForm onSaved={() => navigation.goBack()} />;
  if (lacksOnlyCard) {
    return (
      <Card classes="py-4">
        {hasFailed ? (
          <LoadFailure title={translate('checkoutScreen.cardNotLoaded')} onRetry={read} />
        ) : (
          // As high as the card's title and number, so that the bill below stays where it is.
          <View style={tailwind('justify-center h-13')}>
            <TextItemSkeleton />
          </View>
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
      {/* The page below promises that the order will be placed. */}
      <CreditCardStatusProfilePage classes="mt-3" />
    </InfoViewCard>
  );
}

/** A card that we could not read is not a missing one: only the service can say that there is none. */
function useCardCheck(lacksCard: boolean) {
  const isFocused = useIsFocused();
  const isNeeded = lacksCard && isFocused;
  const userId = useCurrentUserId();
  const isKnown = useAppSelector((state) => state.paymentReducer.knownAt !== undefined);
  const { send, error, clearError } = useRequest();
  const [hasNoCard, setHasNoCard] = useState(false);
  // The pages that open from here can save a card, and the provider serves one card field at a time.
  if (hasNoCard && !isFocused) setHasNoCard(false);
  // A repeat has found out meanwhile.
  if (isNeeded && error && isKnown) {
    clearError();
    setHasNoCard(true);
  }
  const read = async () => {
    const answer = userId ? await send(fetchUserCard(userId)) : undefined;
    if (answer?.ok) setHasNoCard(!answer.state.paymentReducer.paymentInfo?.last4digits);
  };
  const check = useEffectEvent(read);
  useEffect(() => {
    if (isNeeded) void check();
  }, [isNeeded]);
  return { hasNoCard, hasFailed: !!error, read: () => void read() };
}

function FirstCardForm({ onSaved }: { onSaved: () => void }) {
  const reveal = useContext(RevealContext);
  const form = useRef<PagePart>(null);
  const show = useEffectEvent(() => form.current && reveal(form.current));
  useEffect(() => void show(), []);
  return (
    <View ref={form} collapsable={false}>
      <Card classes="py-4">
        <CheckoutPaymentForm
          buttonText={translate('buttons.save')}
          showCancelButton={false}
          handleSubmit={onSaved}
        />
      </Card>
    </View>
  );
}
