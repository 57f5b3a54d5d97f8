/*
 * Draws the dialog for the one week that the route params name, and hands its facts and callbacks
 * to `DeliveryChoices`. On opening it fetches the cart of the week, provided that an id for it is
 * found. A skip goes out through `useSkipping`, and the dialog closes without waiting for the
 * answer.
 */
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { useEffect } from 'react';
import { View } from 'react-native';
import { ModalPage } from '@/components/frames/ModalPage';
import { useDialog } from '@/components/kit/overlays/useDialog';
import { useWhyNot } from '@/components/weeks/CannotBeModified';
import { useFacility, useGetNewDeliveryDate, useSkipping, useWeekChange } from '@/hooks/delivery';
import { useShowUserCreditBanner } from '@/hooks/delivery/carts';
import { useAccountNavigation } from '@/hooks/navigation';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useCloseScreen } from '@/hooks/useCloseScreen';
import translate from '@/i18n';
import type { RootParams } from '@/navigation/routes';
import { fetchCart } from '@/state/cart/actions';
import { selectWeek } from '@/state/delivery/selectors';
import { DeliveryChoices } from './DeliveryChoices';

/** "Manage your delivery": what else could be changed about a week, and the way to skip it. */
export function SkipWeekModal() {
  const navigation = useNavigation();
  const close = useCloseScreen();
  const openInAccount = useAccountNavigation();
  const { params } = useRoute<RouteProp<RootParams, 'SkipWeekModal'>>();
  // `deliveryDate` names the week in lookups and requests, while `arrivalDate` is only shown. For
  // a box moved from May 6 to May 7 the dialog says May 7 and skips 2024-05-06.
  const { deliveryDate, handleOverlayNavigation } = params;
  const dispatch = useAppDispatch();
  const changeWeek = useSkipping();
  // The id in the params goes first; a missing or empty one gives way to the id on the week. With
  // neither, the effect below fetches nothing.
  const cartId = useAppSelector((state) => params.cartId || selectWeek(state, deliveryDate)?.id);
  const facility = useFacility();
  const arrivalDate = useGetNewDeliveryDate(deliveryDate);
  const { cartStoreCredit } = useShowUserCreditBanner(deliveryDate);
  // A week that offers "unskip" or no change is not skippable either, and then the reason goes
  // down to the choices.
  const isSkippable = useWeekChange(deliveryDate) === 'skip';
  const whyNot = useWhyNot(deliveryDate);

  useEffect(() => {
    if (cartId) dispatch(fetchCart({ cartId, deliveryDate, facility }));
  }, [cartId, deliveryDate, dispatch, facility]);

  const dialog = useDialog({ isModal: true, close });

  const skip = () => {
    // A press that lands when the dialog is no longer in front must not skip again, nor close a
    // second screen.
    if (!navigation.isFocused()) return;
    changeWeek('skip', deliveryDate);
    close();
  };

  return (
    <View {...dialog} style={DIALOG}>
      <ModalPage scrollEnabled headingText={translate('skipWeek.title')} onClose={close}>
        <DeliveryChoices
          date={arrivalDate}
          credit={cartStoreCredit}
          whyNotSkipped={isSkippable ? undefined : whyNot}
          onUseCredit={close}
          onChange={handleOverlayNavigation}
          onChat={() => openInAccount('Support')}
          onSkip={skip}
        />
      </ModalPage>
    </View>
  );
}

/** It takes the focus only for the keyboard's sake, and shows no ring: the controls in it do. */
const DIALOG = { flex: 1, outlineWidth: 0 };
