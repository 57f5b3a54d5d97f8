import { useRoute, type RouteProp } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';

import { RevealContext, type PagePart } from '@/components/frames/pageScrolling';
import { SecondaryPage } from '@/components/frames/SecondaryPage';
import { ModalCloseButton } from '@/components/kit/buttons/ModalCloseButton';
import { TitleText } from '@/components/kit/text/TitleText';
import { useOrderTitle } from '@/hooks/delivery/orderTitle';
import { useAppSelector, useAppStore } from '@/hooks/store';
import translate from '@/i18n';
import type { RootParams } from '@/navigation/routes';
import { readSelectedCart } from '@/state/cart/readSelectedCart';
import { resetCheckout } from '@/state/checkout/actions';
import { CheckoutTotals } from './review/CheckoutTotals';
import { DeliverySection } from './review/DeliverySection';
import { PaymentSection } from './review/PaymentSection';
import { ADD_INFO_STEPS, selectStep } from './review/steps';
import { useReviewedWeek } from './review/useReviewedWeek';

/** The review after the cart. Nothing is ordered here: a weekly box goes out at its cut-off. */
export function CheckoutScreen() {
  const store = useAppStore();
  const { params } = useRoute<RouteProp<RootParams, 'Checkout'>>();
  // The title that came with the page names the old day, once a new address has moved the delivery.
  const date = useReviewedWeek();
  const { title } = useOrderTitle(date);
  useEffect(() => {
    store.dispatch(resetCheckout());
    // Another phone or the web site may have changed the box, and its bill is what will be charged.
    readSelectedCart(store);
  }, [store]);
  return (
    <SecondaryPage
      testID="checkout-screen"
      title={date ? title : params?.title}
      headerProps={{ topRowRightButton: <ModalCloseButton /> }}
    >
      <Heading />
      <DeliverySection />
      <PaymentSection />
      <CheckoutTotals />
    </SecondaryPage>
  );
}

/** The page returns to it when the last form has given way to its summary. */
function Heading() {
  const isComplete = useAppSelector(selectStep) === ADD_INFO_STEPS.COMPLETE;
  const reveal = useContext(RevealContext);
  const top = useRef<PagePart>(null);
  const show = useEffectEvent(() => top.current && reveal(top.current));
  useEffect(() => {
    if (isComplete) show();
  }, [isComplete]);
  return (
    <View ref={top} collapsable={false}>
      <TitleText role="heading" text={translate('checkoutScreen.title')} classes="text-2xl mt-2" />
    </View>
  );
}
