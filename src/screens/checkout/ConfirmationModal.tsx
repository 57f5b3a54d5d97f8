/*
 * Shows a celebration with the time or the day of the order, and on dismissal refreshes the
 * customer and clears the checkout state. The day comes from the route parameters, the delivery
 * window and the postal code from the user state. The close control and the "continue" button
 * share one `dismiss`, so both ways out have the same effects.
 */
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { View } from 'react-native';

import { ButtonWithLogAnalyticsOnPress } from '@/components/kit/buttons/Button';
import { Celebration } from '@/components/kit/drawings/Celebration';
import { OverlayContentContainer } from '@/components/kit/overlays/OverlayContentContainer';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { getUserFriendlyDate } from '@/formatting/dates';
import { useIsShopNow } from '@/hooks/delivery';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import type { RootParams } from '@/navigation/routes';
import { resetCheckout } from '@/state/checkout/actions';
import { getHoursAndMinutes } from '@/state/delivery/getHoursAndMinutes';
import { fetchUser } from '@/state/user/actions';

/** Says for when an order is confirmed. */
export function ConfirmationModal() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<RootParams, 'ConfirmationModal'>>();
  const minutes = useAppSelector((state) => state.userReducer.user?.delivery_window_minutes);
  const postalCode = useAppSelector((state) => state.userReducer.address?.postalCode);
  // Shop-now orders show a time made from the delivery window; others show the day from the route,
  // so 2099-05-12 ends in "May 12!".
  const when = useIsShopNow()
    ? translate('header.shopNow', { time: getHoursAndMinutes(minutes) })
    : `${getUserFriendlyDate(params?.deliveryDate ?? '')}!`;

  // Without the focus check, a repeated press would send the requests twice and `goBack` could
  // also leave the page beneath.
  const dismiss = () => {
    // A second press while it fades out.
    if (!navigation.isFocused()) return;
    // The postal code goes along as a request parameter; it is undefined when the state holds no
    // address.
    dispatch(fetchUser({ params: { postal_code: postalCode } }));
    dispatch(resetCheckout());
    navigation.goBack();
  };

  return (
    <OverlayContentContainer
      showDarkOverlay
      containerStyles="px-4"
      closeButtonTestID="confirmation-modal__close"
      onOverlayClose={dismiss}
    >
      <View style={tailwind('items-center gap-1 mb-6')}>
        <Celebration width={240} />
        <TitleText
          role="heading"
          text={translate('confirmationModal.title')}
          classes="text-2xl mt-3"
        />
        <BaseText
          text={translate('confirmationModal.detail')}
          classes="text-sm text-center"
          numberOfLines={2}
        />
        <TitleText text={when} classes="text-lg text-center" />
      </View>
      <ButtonWithLogAnalyticsOnPress
        testID="confirmation-modal__continue"
        isFullLength
        onPress={dismiss}
      >
        {translate('confirmationModal.buttonCTA')}
      </ButtonWithLogAnalyticsOnPress>
    </OverlayContentContainer>
  );
}
