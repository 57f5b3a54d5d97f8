/*
 * Draws two links, to the deliveries and to the delivery address, and words both by a single date.
 * `useShownDate` gives that date or an empty string, and the empty string drops the quiet words
 * and puts page names in place of the values. For display the date passes through
 * `useGetNewDeliveryDate` and `useFriendlyDate` until `wordFor` makes the text, while the street
 * is looked up by the date as it was before.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { formatPostalCode } from '@/formatting/postalCodes';
import {
  useGetNewDeliveryDate,
  useIsDeliverySupported,
  useIsShopNow,
  useSelectedDeliveryDate,
  useSelectedDeliveryType,
} from '@/hooks/delivery';
import { useAccountNavigation } from '@/hooks/navigation';
import { useAppSelector } from '@/hooks/store';
import { useFriendlyDate } from '@/hooks/timing/useFriendlyDate';
import { useCurrentUserId, useUserAnonymous } from '@/hooks/user';
import translate from '@/i18n';
import { IS_ANDROID } from '@/services/device/platform';
import { selectBoxStreet } from '@/state/delivery/boxAddresses';
import { DELIVERY_TYPES, type DeliveryType } from '@/state/delivery/deliveryTypes';
import { getHoursAndMinutes } from '@/state/delivery/getHoursAndMinutes';
import { selectNextBoxDate } from '@/state/delivery/weekState';
import { BaseText } from '@/components/kit/text/BaseText';
import { PressableDebounce } from '@/components/kit/buttons/PressableDebounce';
import { tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';

/**
 * The line of the header that says when and where the next box comes. Its two links are a customer's way to
 * those pages: where no box comes, they name the pages alone.
 */
export function DateSelector() {
  const openInAccount = useAccountNavigation();
  const isCustomer = useCurrentUserId() !== undefined;
  const isServed = useIsDeliverySupported();
  const date = useShownDate(isServed);
  const deliveryType = useSelectedDeliveryType();
  const day = useFriendlyDate(useGetNewDeliveryDate(date));
  // With `||` an empty street falls back to the postal code as well, not only a missing one.
  const place = useAppSelector(
    (state) =>
      selectBoxStreet(state, date) || formatPostalCode(state.locationReducer.location?.postal),
  );
  // Only a visitor without a user id, in a served area and without a date, gets no line. Where we
  // do not deliver, a guest has no date either but keeps the two links, and so the way to another
  // address. The return has to stay below the hooks, which must run in the same order on each
  // render.
  if (!date && !isCustomer && isServed) return null;
  return (
    <View style={tailwind('w-full flex-row items-center')}>
      <RenderAddressAndPostal
        label={date && translate('header.deliver')}
        value={
          date ? (
            <DateSelectorText
              testID="date-selector-text"
              deliveryDate={day}
              deliveryType={deliveryType}
            />
          ) : (
            translate('bottomTab.deliveryTabTitle')
          )
        }
        containerClasses={date ? 'mr-1' : 'mr-4'}
        onPress={() => openInAccount('Delivery')}
      />
      <RenderAddressAndPostal
        label={date && translate('header.to')}
        value={date ? place : translate('pageNames.deliveryAddress')}
        containerClasses="flex-shrink justify-end"
        onPress={() => openInAccount('ChangeDeliveryAddress')}
      />
    </View>
  );
}

/** A guest changes here for where the menu is, and sees the week of that menu, if we deliver there. */
function useShownDate(isServed: boolean): string {
  // Both dates are read before the choice, since hooks may not depend on a condition.
  const selectedDate = useSelectedDeliveryDate();
  const nextBoxDate = useAppSelector(selectNextBoxDate) ?? '';
  // Somebody signed in sees the next box, whatever week is selected: with 27 May selected and a
  // box due on 13 May, the line says 13 May.
  if (!useUserAnonymous()) return nextBoxDate;
  return isServed ? selectedDate : '';
}

interface HalfProps {
  /**
   * Empty without a date, as `date && …` passes the empty string on; the quiet word is then not
   * rendered at all.
   */
  label: string;
  value: ReactNode;
  containerClasses?: string;
  onPress: () => void;
}

/** A quiet word and what it leads to. */
function RenderAddressAndPostal({ label, value, containerClasses = '', onPress }: HalfProps) {
  return (
    <PressableDebounce
      testID="date-selector"
      role="link"
      onPress={onPress}
      hitSlop={HIT_SLOP}
      style={tailwind(`flex-row items-center min-h-6 ${containerClasses}`)}
    >
      {label !== '' && (
        <BaseText
          text={label}
          classes={`text-grey-dark mr-1 flex-shrink-0 ${LINE}`}
          numberOfLines={1}
        />
      )}
      <BaseText
        text={value}
        classes={`text-teal font-bold underline flex-shrink ${LINE}`}
        numberOfLines={1}
      />
    </PressableDebounce>
  );
}

interface TextProps {
  /** As it is to be read: "Tue., May. 7". */
  deliveryDate?: string;
  /**
   * An empty string counts as not known, just like a missing type, and leads to the wording with
   * the date.
   */
  deliveryType?: DeliveryType | '';
  testID?: string;
}

/** When the order arrives, in a word. */
function DateSelectorText({ deliveryDate = '', deliveryType = '', testID }: TextProps) {
  const isShopNow = useIsShopNow();
  const deliveryWindow = useAppSelector((state) => state.userReducer.user?.delivery_window_minutes);
  return (
    <TitleText
      testID={testID}
      text={wordFor(deliveryType, deliveryDate, isShopNow, deliveryWindow)}
      classes="text-teal text-xs"
      numberOfLines={1}
    />
  );
}

/**
 * The type is asked first, and the date matters only if it is neither next day nor same day. So
 * `nextDay` gives the fixed word for tomorrow even if `date` is empty, while `weekly` with "Mon.,
 * May. 13" puts that date into the text.
 */
function wordFor(
  deliveryType: DeliveryType | '',
  date: string,
  isShopNow: boolean,
  deliveryWindow: number | undefined,
): string {
  if (deliveryType === DELIVERY_TYPES.NEXT_DAY) return translate('header.shoppingForTomorrow');
  // `isShopNow` and the delivery window count for this type alone.
  if (deliveryType === DELIVERY_TYPES.SAME_DAY) {
    return isShopNow
      ? translate('header.shopNow', { time: getHoursAndMinutes(deliveryWindow) })
      : translate('header.shoppingForToday');
  }
  // While the type is not known yet, the date is.
  return `${translate('header.shoppingForFutureDate')} ${date}`.trim();
}

/**
 * Widens the area that takes a press, as the line itself is low.
 */
const HIT_SLOP = { top: 10, right: 10, bottom: 10, left: 10 };
/**
 * Both texts of a link share it, so that the quiet word and the value keep the same line height on
 * Android.
 */
const LINE = IS_ANDROID ? 'leading-4' : '';
