/*
 * Draws one pressable card for an offer, with the picture first and the words and call to action
 * beside it. The promotion's values are filled into the title and the description before they are
 * drawn. Each of them drops out by itself while one of its values is missing, and the rest of the
 * card stays.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { useContext } from 'react';
import { useWindowDimensions, View } from 'react-native';

import { TouchableDebounce } from '@/components/kit/buttons/TouchableDebounce';
import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { getColor, tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import type { UpsellTile } from '@/services/content';
import { ContentPicture } from './ContentPicture';
import { replaceVars } from './replaceVars';
import { usePromotionValues } from './usePromotionValues';

interface Props {
  tile: Partial<UpsellTile>;
  onPress: () => void;
  classes?: string;
  testID?: string;
}

/** On a tablet the picture does not grow with the card any more. */
const WIDEST = 480;

/** An offer of the content service: a picture, and beside it what there is to gain. */
export function OfferTile({ tile, onPress, classes = '', testID }: Props) {
  const values = usePromotionValues();
  const { isNarrow } = useContext(DeviceInfoContext);
  // A window 390 wide gives a picture about 177 wide and at least 195 high. A window 1024 wide
  // counts as 480, which gives about 218 and 240. On a narrow device maxWidth may cut the width
  // further, to a third of the card.
  const side = Math.min(useWindowDimensions().width, WIDEST);
  // An offer without a single field draws nothing. The check comes after the hooks, because React
  // needs the same hooks to run on each render.
  if (Object.keys(tile).length === 0) return null;
  const title = replaceVars(tile.title, values);
  const description = replaceVars(tile.description, values);
  return (
    <TouchableDebounce
      testID={testID}
      opacity={0.8}
      onPress={onPress}
      classes={`flex-row bg-white rounded-md shadow-sm ${classes}`}
    >
      <ContentPicture
        picture={{ url: tile.image?.url }}
        classes="rounded-l-md"
        // It grows with the card when the words beside it need more room.
        styles={{ width: side / 2.2, maxWidth: isNarrow ? '33%' : '45%', minHeight: side / 2 }}
      />
      <View style={tailwind('flex-1 gap-1 p-4')}>
        {!!title && <TitleText text={title} classes="text-lg" />}
        {!!description && <BaseText text={description} classes="text-grey-dark" />}
        {!!tile.ctaText && (
          <View style={tailwind('flex-row items-center justify-between mt-auto pt-2')}>
            <TitleText text={tile.ctaText} classes="text-sm text-teal flex-shrink" />
            <ChevronRight size={18} color={getColor('teal')} />
          </View>
        )}
      </View>
    </TouchableDebounce>
  );
}
