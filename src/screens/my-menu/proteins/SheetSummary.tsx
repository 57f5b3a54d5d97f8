/*
 * Shows the picture, name and subtitle of a meal in one row, with a link to its details under the
 * text. It keeps no state and does not navigate itself: a press goes through onDetailsPress to the
 * sheet that draws it. The picture is requested at 200 by 200, and the name and subtitle are cut
 * off after three and four lines.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { useContext } from 'react';
import { View } from 'react-native';
import { TouchableDebounce } from '@/components/kit/buttons/TouchableDebounce';
import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { getColor, tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { DishPicture } from '@/components/products/picture/DishPicture';
import translate from '@/i18n';
import { ImageHelper } from '@/services/images';
import type { ProductModel } from '@/state/products/model';

interface Props {
  product: ProductModel;
  /**
   * The sheet passes its openDetails here, which has the owner drop the sheet before the page
   * opens.
   */
  onDetailsPress: () => void;
}

/** Which meal the sheet is about, and the way to its page. */
export function SheetSummary({ product: { image, name, subtitle }, onDetailsPress }: Props) {
  // Decides on the subtitle alone; picture, name and link are drawn on every screen.
  const { isShort } = useContext(DeviceInfoContext);
  return (
    <View style={tailwind('flex-row gap-3 pt-3 border-t border-b border-separator')}>
      <DishPicture
        address={ImageHelper.resizeContentfulImage(image, 200, 200, true)}
        classes="w-18 h-18 mb-3 rounded-md"
        signSize={24}
      />
      <View style={tailwind('flex-1')}>
        <TitleText text={name} classes="text-sm" numberOfLines={3} />
        {/* A short screen needs its room for the add button. */}
        {subtitle && !isShort ? (
          <BaseText text={subtitle} classes="text-grey-dark" numberOfLines={4} />
        ) : null}
        <TouchableDebounce
          role="link"
          classes="flex-row items-center self-start min-h-11"
          onPress={onDetailsPress}
        >
          <TitleText
            text={translate('proteinCustomizationModal.cta')}
            classes="text-xs text-teal"
          />
          <ChevronRight size={16} color={getColor('teal')} aria-hidden />
        </TouchableDebounce>
      </View>
    </View>
  );
}
