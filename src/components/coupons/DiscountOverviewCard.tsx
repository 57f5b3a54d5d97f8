/*
 * Draws one week's discount as a pressable tile with a button below it. It keeps no state of its
 * own: the tile asks the parent for the details, and the button runs the parent's action for the
 * week. Whether the week is skipped decides the pill, the sentence at the foot of the tile and the
 * button's label.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import Wallet from 'lucide-react-native/icons/wallet';
import { useContext } from 'react';
import { View } from 'react-native';

import { ButtontWithLoader } from '@/components/kit/buttons/ButtontWithLoader';
import { Pill } from '@/components/kit/buttons/Pill';
import { PressableDebounce } from '@/components/kit/buttons/PressableDebounce';
import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { getColor, tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import translate from '@/i18n';
import { BeetSalad } from './BeetSalad';

interface Props {
  /**
   * Already formatted, with its percent sign: "30%" goes into the translation as the amount and
   * comes out as "30% off".
   */
  couponValue: string;
  /** "Up to $60" */
  couponCap?: string;
  /**
   * A skipped week has its discount "available", not yet "applied", and the button offers to
   * unskip it.
   */
  isSkipped: boolean;
  /** A skip or unskip of the week is under way. */
  isBusy: boolean;
  onShowDetails: () => void;
  /**
   * Called under both button labels, so the handler has to find out itself whether the week must
   * be unskipped first.
   */
  onSelectMeals: () => void;
}

/** The discount of one week. */
export function DiscountOverviewCard({
  couponValue,
  couponCap,
  isSkipped,
  isBusy,
  onShowDetails,
  onSelectMeals,
}: Props) {
  // On a narrow screen the picture gives way to the text: in a tile 300 wide it takes 100 and
  // leaves 200, where it would otherwise take 125 and leave 175.
  const { isNarrow } = useContext(DeviceInfoContext);
  // The last part of two translation keys. A new word here needs an entry under both
  // discountInfo.pillText and discountInfo.discount.
  const standing = isSkipped ? 'available' : 'applied';
  return (
    <View style={tailwind('px-2')}>
      <View style={tailwind('flex-row items-center gap-2')}>
        <Wallet size={24} color={getColor('black')} />
        <TitleText text={translate('discountInfo.title')} classes="text-xl" role="heading" />
      </View>
      <BaseText text={translate('discountInfo.thisWeek')} classes="text-sm text-grey-dark mt-1" />
      <PressableDebounce
        testID="upsell-tile"
        onPress={onShowDetails}
        style={tailwind('flex-row mt-2 mb-4 border border-grey rounded-md overflow-hidden')}
      >
        <View style={tailwind('flex-1 p-3')}>
          <Pill
            text={translate(`discountInfo.pillText.${standing}`)}
            pillClasses={isSkipped ? 'bg-teal' : 'bg-orange-medium'}
            textClasses="text-white font-bold"
          />
          <TitleText
            text={translate('discountInfo.discountDetails.percentOff', { amount: couponValue })}
            classes="text-xl mt-2"
          />
          <BaseText text={translate('discountInfo.onMeals')} classes="text-sm" />
          {!!couponCap && <BaseText text={couponCap} classes="text-sm" />}
          <View style={tailwind('flex-row items-center mt-auto pt-3')}>
            <BaseText
              text={translate(`discountInfo.discount.${standing}`)}
              classes="flex-1 text-teal"
            />
            <ChevronRight size={20} color={getColor('teal')} />
          </View>
        </View>
        <View style={tailwind(`min-h-44 ${isNarrow ? 'w-1/3' : 'w-5/12'}`)}>
          <BeetSalad />
        </View>
      </PressableDebounce>
      <ButtontWithLoader testID="discount-info__action" isLoading={isBusy} onPress={onSelectMeals}>
        {translate(isSkipped ? 'discountInfo.unskipButton' : 'discountInfo.selectMeals')}
      </ButtontWithLoader>
    </View>
  );
}
