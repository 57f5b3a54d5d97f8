/*
 * Draws the bag for a box without lines, and adds a title and a subtitle for same-day and next-day
 * deliveries. The delivery type is part of the translation key, so each of the two types needs its
 * own texts.
 */
import { View } from 'react-native';

import { EmptyBag } from '@/components/kit/drawings/EmptyBag';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { useIsShopNow, useSelectedDeliveryType } from '@/hooks/delivery';
import translate from '@/i18n';

const TEXTS = 'cartScreen.emptyCart';

/** A weekly box gets the picture alone: the page's header says what is missing. */
export function EmptyCart() {
  const type = useSelectedDeliveryType();
  // Changes only the title, and only for same-day delivery; the subtitle stays that of the type.
  const isShopNow = useIsShopNow();
  return (
    <View testID="cart__empty" style={tailwind('items-center pb-6')}>
      <EmptyBag />
      {(type === 'sameDay' || type === 'nextDay') && (
        <>
          <TitleText
            text={translate(
              type === 'sameDay' && isShopNow
                ? `${TEXTS}.cloudSameDaySummaryTitle`
                : `${TEXTS}.${type}SummaryTitle`,
            )}
            classes="text-sm text-center mt-2"
          />
          <BaseText
            text={translate(`${TEXTS}.${type}SummarySubTitle`)}
            classes="text-sm text-center"
            numberOfLines={10}
          />
        </>
      )}
    </View>
  );
}
