/*
 * Decides what a customer can do with one delivery week. The hooks read the user, the cart and the
 * state of the week, and then a chain of early returns picks the outcome: nothing without a user
 * id, a notice for a week that is over, an unskip button for a week without a box. A week that
 * passes these checks gets two buttons, one opening the edit modal and one dispatching the date to
 * the store.
 */
import { useNavigation, type NavigationProp } from '@react-navigation/native';
import { useContext } from 'react';
import { View } from 'react-native';
import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { tailwind } from '@/components/kit/style';
import { ShopNowButton } from './ShopNowButton';
import { SkipButton } from '@/components/weeks/buttons/SkipButton';
import { UnskipButton } from '@/components/weeks/buttons/UnskipButton';
import { CannotBeModified } from '@/components/weeks/CannotBeModified';
import { useSkipping, useUserDeliveryDates, useWeekState } from '@/hooks/delivery';
import { useAccountNavigation } from '@/hooks/navigation';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import { hasLongTexts } from '@/i18n/language';
import type { RootParams } from '@/navigation/routes';
import { SCREENS } from '@/navigation/screens';
import { selectCartIdByDeliveryDate } from '@/state/cart/selectors';
import { setDeliveryDate } from '@/state/delivery/actions';
import { isOver, isWithoutBox } from '@/state/delivery/weekState';

interface Props {
  deliveryDate: string;
  /** The date as the card shows it. */
  title: string;
}

/** The buttons at the foot of a week's card. */
export function WeekActions({ deliveryDate, title }: Props) {
  const dispatch = useAppDispatch();
  const changeWeek = useSkipping();
  const navigation = useNavigation<NavigationProp<RootParams>>();
  const openInAccount = useAccountNavigation();
  const { hasActiveZoomText } = useContext(DeviceInfoContext);
  const userId = useAppSelector((state) => state.userReducer.user?.id);
  const cartId = useAppSelector((state) => selectCartIdByDeliveryDate(state, deliveryDate));
  const userDeliveryDates = useUserDeliveryDates();
  const weekState = useWeekState(deliveryDate);
  // Must stay below the hooks, which React needs in the same order on each render. It also narrows
  // the user id to a defined value for the modal's parameters.
  if (!userId) return null;

  // Tested before the missing box, so a week that is both over and without a box offers no unskip.
  if (isOver(weekState)) return <CannotBeModified deliveryDate={deliveryDate} />;
  if (isWithoutBox(weekState)) {
    const unskip = () => changeWeek('unskip', deliveryDate);
    return <UnskipButton week={deliveryDate} date={title} onPress={unskip} />;
  }

  const edit = () =>
    navigation.navigate('SkipWeekModal', {
      deliveryDate,
      cartId,
      userId,
      userDeliveryDates,
      handleOverlayNavigation: () => openInAccount('EditFlexSubscription'),
    });
  // Both must hold: enlarged text in a language with short texts still fits side by side. Stacking
  // uses column-reverse, so the shop button, second in the tree, comes out on top.
  const isStacked = hasActiveZoomText && hasLongTexts;
  const share = isStacked ? '' : 'flex-1';
  return (
    <View style={[tailwind('gap-3'), { flexDirection: isStacked ? 'column-reverse' : 'row' }]}>
      <SkipButton
        week={deliveryDate}
        buttonText={translate('skipWeek.editDelivery')}
        accessibilityLabel={`${translate('skipWeek.editDelivery')} ${title}`}
        isFullLength={false}
        classes={share}
        onPress={edit}
      />
      <ShopNowButton
        date={title}
        classes={share}
        onPress={() => dispatch(setDeliveryDate(deliveryDate, SCREENS.delivery))}
      />
    </View>
  );
}
