/*
 * Confirms that a plan was taken up again, with the day of the first delivery and the address in
 * one sentence. Two selectors turn the store into finished texts, and the screen draws nothing
 * unless both have content. From there the customer can edit the delivery, or press the shop
 * button, which sets the reactivated flag to false.
 */
import { useNavigation, type NavigationProp } from '@react-navigation/native';
import { View } from 'react-native';

import { Button } from '@/components/kit/buttons/Button';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { PressableText } from '@/components/kit/text/PressableText';
import { TitleText } from '@/components/kit/text/TitleText';
import { tWithComponent } from '@/components/kit/text/tWithComponent';
import { getNextDeliveryDayDescription } from '@/formatting/weekdays';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import type { RootParams } from '@/navigation/routes';
import type { RootState } from '@/state/contract';
import { setOneClickReactivated } from '@/state/upsell/actions';
import { capitalizeFirstLetter, formatAddress, withUnit } from '@/state/user/address';

/**
 * The line breaks of the formatted address become spaces, because it stands inside a sentence.
 * Being a text, the result compares by value, so an unrelated change in the store does not redraw
 * the screen.
 */
const selectAddressLine = ({ userReducer: { address } }: RootState): string =>
  formatAddress(
    withUnit(address?.street, address?.unit),
    address?.city,
    address?.provinceCode,
    address?.postalCode,
  ).replaceAll('\n', ' ');

/**
 * Takes the weekday and the date separately, each from the customer's current choice first and
 * from older data second.
 */
function selectFirstDelivery({ userReducer, upsellReducer }: RootState): string {
  // The empty text lets toLowerCase run when no past subscription is known.
  const formerDay = upsellReducer.pastSubscriptionInfo?.delivery_day ?? '';
  // An empty deliveryDay falls through as well, which ?? would not allow. The former day is
  // lowered before its first letter is raised, so "MONDAY" becomes "Monday".
  const weekday = userReducer.deliveryDay || capitalizeFirstLetter(formerDay.toLowerCase());
  // Stays undefined when neither date is known.
  const from = userReducer.deliveryDate || userReducer.user?.earliest_delivery_date;
  return getNextDeliveryDayDescription(weekday, from, true, false);
}

/** Says when and where the first box of a plan that was taken up again arrives. */
export function OneClickSuccessScreen() {
  const navigation = useNavigation<NavigationProp<RootParams>>();
  const dispatch = useAppDispatch();
  const userAddress = useAppSelector(selectAddressLine);
  const firstDelivery = useAppSelector(selectFirstDelivery);
  // Half a sentence would mislead, so both texts are required. The return has to follow the hooks,
  // which must run in the same order on every render.
  if (!userAddress || !firstDelivery) return null;
  return (
    <View style={tailwind('gap-3 p-4 bg-white rounded-md shadow-sm')}>
      <TitleText
        role="heading"
        text={translate('upsellScreen.confirmationPage.title')}
        classes="text-2xl text-center"
      />
      <BaseText
        text={tWithComponent(
          translate('upsellScreen.confirmationPage.reactivationSubtitle', { userAddress }),
          [<TitleText key="date" text={firstDelivery} />],
        )}
        classes="text-base text-center"
      />
      <PressableText
        text={translate('reactivation.editAddress')}
        numberOfLines={2}
        classes="min-h-11 justify-center"
        textClasses="text-sm text-teal text-center"
        onPress={() => navigation.navigate('EditDelivery')}
      />
      <Button
        testID="one-click-reactivation-shop-now"
        variant="SECONDARY"
        isFullLength
        onPress={() => dispatch(setOneClickReactivated(false))}
      >
        {translate('buttons.shopNow')}
      </Button>
    </View>
  );
}
