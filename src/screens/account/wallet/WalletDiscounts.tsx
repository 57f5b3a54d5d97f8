/*
 * Draws the card that tells how far the customer has come through a series of discounts. It keeps
 * no state: the list, the count and the amount come from the parent, and a press on the details
 * goes back there. Comparing the count with the length of the list chooses the title, the
 * description and whether the details can be opened.
 */
import { Image } from 'expo-image';
import { useContext } from 'react';
import { View } from 'react-native';

import { BeetSalad } from '@/components/coupons/BeetSalad';
import { DiscountDetailsBoxList } from '@/components/coupons/DiscountDetailsBoxList';
import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { Card } from '@/components/kit/layout/Card';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { PressableText } from '@/components/kit/text/PressableText';
import { TitleText } from '@/components/kit/text/TitleText';
import translate from '@/i18n';
import { config } from '@/services/config';
import type { PromoBoxDiscounts } from '@/state/coupon/types';

interface Props extends PromoBoxDiscounts {
  /** "20%" */
  amount: string;
  /**
   * Called by the link at the bottom of the card, which is only there while a discount is left.
   */
  onShowDetails: () => void;
}

/**
 * The common beginning of the card's translation keys.
 */
const TEXTS = 'walletScreen.discounts.detailsCard';

/** How much of a discount over several deliveries the customer has used. */
export function WalletDiscounts({ discounts, lastUsedCoupon, amount, onShowDetails }: Props) {
  // A narrow screen gives the picture a third of the row instead of five twelfths, which leaves
  // more room for the text.
  const { isNarrow } = useContext(DeviceInfoContext);
  // The number used, not an index: 1 of 2 leaves one open, 2 of 2 is complete. An empty list with
  // 0 used would count as complete too, so the parent draws the card only when there are
  // discounts.
  const isComplete = lastUsedCoupon === discounts.length;
  // The keys are the placeholders of the translated text: 1 and 2 give "1 out of 2 used".
  const usage = { numUsed: lastUsedCoupon, totalDiscounts: discounts.length };
  return (
    <View testID="wallet__discounts" style={tailwind('mt-6 mb-2')}>
      <TitleText
        text={translate('walletScreen.discounts.title')}
        classes="text-lg"
        role="heading"
      />
      <Card classes="p-0 rounded-md overflow-hidden">
        <View style={tailwind('flex-row border-b border-grey')}>
          <View style={tailwind('flex-1 p-4')}>
            <TitleText
              text={
                isComplete
                  ? translate(`${TEXTS}.titleComplete`)
                  : translate(`${TEXTS}.title`, { amount })
              }
              classes="text-xl"
            />
            <TitleText text={translate(`${TEXTS}.numUsed`, usage)} classes="text-sm mt-1" />
            <BaseText
              text={translate(`${TEXTS}.${isComplete ? 'descriptionCompleted' : 'description'}`)}
              classes="text-grey-dark mt-1"
            />
          </View>
          <View style={tailwind(isNarrow ? 'w-1/3' : 'w-5/12')}>
            <BeetSalad />
            {config.walletPhotoUrl !== '' && (
              <Image
                source={config.walletPhotoUrl}
                accessibilityLabel=""
                accessibilityIgnoresInvertColors
                style={tailwind('absolute inset-0')}
              />
            )}
          </View>
        </View>
        <View style={tailwind('px-2 py-4')}>
          <DiscountDetailsBoxList data={discounts} />
        </View>
        {!isComplete && (
          <PressableText
            text={translate('discountInfo.details')}
            classes="py-3 items-center border-t border-grey"
            textClasses="text-sm text-teal"
            onPress={onShowDetails}
          />
        )}
      </Card>
    </View>
  );
}
